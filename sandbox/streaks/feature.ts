import { type SandboxApp, userOf, viewerOf, wordFor } from '../server/request.ts';

/** Streaks, freezes and achievements. */
export function mountStreaks(app: SandboxApp) {
  app.get('/api/v3/get_user_data/streak', (c) => {
    const { count = 0, is_active } = userOf(c).streak ?? {};
    return c.json({
      streak_count: count,
      streak_is_active: is_active,
      freezes_count: 1,
      freeze_is_active: false,
      weekdays_played: [1, 0, 1, 0, 0, 0, 0],
      current_weekday: 3,
      hint: wordFor(
        viewerOf(c),
        'Practise on one more day this week to earn a freeze.',
        'Oefen deze week nog een dag en verdien een bevriezer.',
      ),
    });
  });
}
