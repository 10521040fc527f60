/** "mm:ss"; whole hours are left out. */
export function formatMinutesSeconds(seconds?: number | null) {
  const whole = Math.floor(seconds ?? 0);
  return [Math.floor(whole / 60) % 60, whole % 60].map((part) => String(part).padStart(2, '0')).join(':');
}

/** "05:09", "01:02:03" */
export function formatTimeSpent(seconds: number) {
  const hours = Math.floor(seconds / 3600);
  return `${hours ? `${String(hours).padStart(2, '0')}:` : ''}${formatMinutesSeconds(seconds)}`;
}

/** A place in a sound or video: "1:05", "75:00". */
export const formatPlayingTime = (seconds: number) =>
  `${Math.floor(seconds / 60)}:${String(Math.floor(seconds % 60)).padStart(2, '0')}`;

/** An estimate, rounded up to whole minutes. */
export const formatDurationMinutes = (seconds: number) => `±${Math.ceil(seconds / 60)} min`;

export const monthsToHours = (months: number) => months * 730.5;
