/*
 * Works out the profile after a change of the featured achievement, without another request. It
 * builds new objects and leaves its arguments unchanged, as they come from the store.
 */
import type { PublicProfile } from '../../accounts/profile/records.ts';
import type { Achievement, AchievementCategory } from './records.ts';

interface Profile {
  achievements: AchievementCategory[];
  userInfo: PublicProfile;
}

/** The profile as it is once this achievement is the featured one. */
export function markHighlighted(
  { achievements, userInfo }: Profile,
  { id = 0, title = '', image_url }: Partial<Achievement>,
): Profile {
  // The flag is set anew on each achievement: with id 7, number 7 gets true and number 3, featured
  // before, gets false.
  return {
    achievements: achievements.map((category) => ({
      ...category,
      achievements: category.achievements.map((one) => ({ ...one, highlighted: one.id === id })),
    })),
    userInfo: { ...userInfo, highlighted_achievement: { id, title, image_url } },
  };
}
