/** A badge, as the user has earned it or could earn it. */
export interface Achievement {
  id: number;
  title: string;
  description?: string;
  image_url?: string;
  /** Featured on the profile of its owner. */
  highlighted?: boolean;
  earned_at?: string | null;
  own_achievement?: boolean;
  /** 0 to 100. */
  progress_percentage?: number;
  /** The first of the series that it belongs to. */
  parent_achievement_id?: number | null;
}

export interface AchievementCategory {
  title: string;
  achievements: Achievement[];
}
