import type { NotificationPreference } from '../records.ts';

/** How much of a channel is switched on, as the key of its text. */
export function describeSelection(preferences: readonly NotificationPreference[]) {
  if (preferences.every(({ enabled }) => enabled)) return 'all_selected';
  return preferences.some(({ enabled }) => enabled) ? 'some_selected' : 'all_deselected';
}
