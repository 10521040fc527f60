/** Counts the seconds spent on an exercise. It stands still while nobody looks at the page. */
export function createClock(now = () => performance.now()) {
  let since: number | undefined;
  /** In milliseconds. */
  const spent = { total: 0, visit: 0, sinceAnswer: 0 };
  const count = () => {
    if (since === undefined) return;
    const passed = now() - since;
    since += passed;
    spent.total += passed;
    spent.visit += passed;
    spent.sinceAnswer += passed;
  };
  const take = (part: 'visit' | 'sinceAnswer') => {
    count();
    const seconds = toSeconds(spent[part]);
    spent[part] = 0;
    return seconds;
  };
  return {
    run(isRunning: boolean) {
      count();
      since = isRunning ? now() : undefined;
    },
    /** The time of all visits so far, as the server knows it. */
    set(totalSeconds: number) {
      count();
      spent.total = totalSeconds * 1000;
    },
    getTotal() {
      count();
      return toSeconds(spent.total);
    },
    /** The seconds of this visit that have not been taken yet. */
    takeVisit: () => take('visit'),
    /** The seconds since this was called last: with each answer, and when its verdict has been read. */
    takeSinceAnswer: () => take('sinceAnswer'),
  };
}
export type ExerciseClock = ReturnType<typeof createClock>;

const toSeconds = (ms: number) => Math.round(ms / 1000);

/** "01:05", "1:02:05" */
export function formatTimer(seconds: number): string {
  const parts = [Math.floor(seconds / 60) % 60, seconds % 60].map((part) => String(part).padStart(2, '0'));
  const hours = Math.floor(seconds / 3600);
  return (hours ? [hours, ...parts] : parts).join(':');
}
