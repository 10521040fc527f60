import type { Achievement } from './records.ts';

export type ButtonName = 'highlight_btn' | 'see_all_achievements_btn' | 'cancel_btn';
interface Buttons {
  primary?: ButtonName;
  secondary?: ButtonName;
}

/** On a profile, all achievements are in sight already; from anywhere else there is a way to them. */
export function chooseButtons(achievement: Partial<Achievement> & { fromOverview?: boolean }): Buttons {
  const { own_achievement, highlighted, earned_at, fromOverview } = achievement;
  const canHighlight = own_achievement && !highlighted;
  if (fromOverview) return canHighlight && earned_at ? { primary: 'highlight_btn' } : { secondary: 'cancel_btn' };
  return canHighlight
    ? { primary: 'highlight_btn', secondary: 'see_all_achievements_btn' }
    : { primary: 'see_all_achievements_btn' };
}
