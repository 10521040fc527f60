/*
 * Builds the streak and achievement replies from a fixed table, the user's account and two pieces
 * of state per world: the featured achievement and the days practised this week. Texts are worded
 * for the viewer, who may be somebody other than the owner of the achievements. The routes that
 * change something write to the same state that the reading routes use, so the next request shows
 * it.
 */
import type { Achievement } from '../../src/streaks/achievements/records.ts';
import { refuse, type SandboxApp, userOf, type Viewer, viewerOf, wordFor } from '../server/request.ts';
import { textFor } from '../server/texts.ts';
import { stateOf } from '../server/world.ts';
import { currentWeekday, daysForFreeze, weekOf } from './practice.ts';

/**
 * Position is identity: an achievement's id is its index plus 1, and `earned` and the featured
 * number refer to it. Inserting a row in the middle would shift them. The last field is the id of
 * the parent, with 0 for none: `On fire` has 2, which is `On a roll`.
 */
const achievements = [
  [
    'Early bird',
    'Vroege vogel',
    'Practise before eight in the morning.',
    'Oefen voor acht uur in de ochtend.',
    '/pictures/achievement-early.svg',
    0,
  ],
  [
    'On a roll',
    'Lekker bezig',
    'Practise three weeks in a row.',
    'Oefen drie weken achter elkaar.',
    '/pictures/achievement-streak.svg',
    0,
  ],
  [
    'On fire',
    'In vuur en vlam',
    'Practise ten weeks in a row.',
    'Oefen tien weken achter elkaar.',
    '/pictures/achievement-streak.svg',
    2,
  ],
  [
    'Helping hand',
    'Helpende hand',
    'Answer the questions of ten others.',
    'Beantwoord de vragen van tien anderen.',
    '/pictures/achievement.svg',
    0,
  ],
  [
    'Loyal friend',
    'Trouwe vriend',
    'Study with somebody for a month.',
    'Leer een maand lang met iemand samen.',
    '/pictures/Badge+Dog+New.svg',
    0,
  ],
] as const;

/** What a user has earned, and which of it is featured. */
const featuredOf = stateOf(() => new Map<number, number>());
/**
 * Keyed by achievement id and the same for every owner. An id that is absent here counts as
 * unearned and is shown at 40 percent.
 */
const earned: Record<number, string> = {
  1: '2026-03-05T07:40:00Z',
  2: '2026-10-18T16:05:00Z',
  5: '2026-11-02T15:00:00Z',
};

export function achievementsOf(viewer: Viewer, ownerId: number): Achievement[] {
  // Until a user features another one, the first achievement is highlighted.
  const featured = featuredOf(viewer.world).get(ownerId) ?? 1;
  return achievements.map(([english, dutch, description, beschrijving, image_url, parent], index) => ({
    id: index + 1,
    title: wordFor(viewer, english, dutch),
    description: wordFor(viewer, description, beschrijving),
    image_url,
    highlighted: featured === index + 1,
    earned_at: earned[index + 1] ?? null,
    progress_percentage: earned[index + 1] ? 100 : 40,
    parent_achievement_id: parent || null,
    own_achievement: viewer.userId === ownerId,
  }));
}

/** Streaks, freezes, achievements and the survey. */
export function mountStreaks(app: SandboxApp) {
  app.get('/api/v3/get_user_data/streak', (c) => {
    const user = userOf(c);
    const viewer = viewerOf(c);
    const { count = 0, is_active } = user.streak ?? {};
    const weekdays_played = weekOf(viewer.world, user);
    // Stops at 0 because both the freeze count and the hint take 0 to mean that this week's freeze
    // is earned; a negative number would count as days still to go.
    const daysLeft = Math.max(0, daysForFreeze - weekdays_played.filter(Boolean).length);
    // The count goes along so that the word for day can agree with it.
    const day = textFor(viewer, 'general.day', { count: daysLeft });
    return c.json({
      streak_count: count,
      streak_is_active: is_active,
      // One from before, and that of this week.
      freezes_count: Number(count > 1) + Number(!daysLeft),
      freeze_is_active: false,
      weekdays_played,
      current_weekday: currentWeekday,
      hint: daysLeft
        ? wordFor(
            viewer,
            `Practise on ${daysLeft} more ${day} this week to earn a freeze.`,
            `Oefen deze week nog ${daysLeft} ${day} en verdien een bevriezer.`,
          )
        : wordFor(viewer, 'You have earned a freeze this week.', 'Je hebt deze week een bevriezer verdiend.'),
    });
  });
  app.get('/api/v3/public/users/:username/achievements', (c) => {
    const owner = c.get('world').accounts.find(({ username }) => username === c.req.param('username'));
    // An unknown username still gets the whole list, as owner 0, whereas the route for a single
    // achievement answers 404.
    const achievements = achievementsOf(viewerOf(c), owner?.id ?? 0);
    const title = wordFor(viewerOf(c), 'Practising', 'Oefenen');
    return c.json({ achievement_categories: [{ title, achievements }] });
  });
  app.get('/api/v3/public/users/:username/achievements/:id', (c) => {
    const owner = c.get('world').accounts.find(({ username }) => username === c.req.param('username'));
    // An id that is no number becomes NaN, equals no id and so ends in the 404 as well.
    const found = owner && achievementsOf(viewerOf(c), owner.id).find(({ id }) => id === Number(c.req.param('id')));
    return found ? c.json(found) : refuse(404, { error: 'There is no such achievement' });
  });
  app.put('/api/v3/users/achievements/:id', (c) => {
    // Holds one number per user, so featuring an achievement replaces the former choice.
    featuredOf(c.get('world')).set(userOf(c).id, Number(c.req.param('id')));
    return c.body(null, 204);
  });
  /** Sets on which days of this week a user has practised: `{ username, week }`. */
  app.post('/sandbox/practised-days', async (c) => {
    const { username, week } = await c.req.json();
    const user = c.get('world').accounts.find((account) => account.username === username);
    // Overwrites the array from `weekOf` in place, as the streak route reads the days through that
    // same call. `week` has to bring seven entries, one per weekday; fewer would leave the array
    // shorter.
    if (user) weekOf(c.get('world'), user).splice(0, 7, ...week);
    return c.body(null, user ? 204 : 404);
  });
  // The id in the path is not read: the survey is settled for whoever is signed in.
  app.put('/api/v3/nps_feedbacks/:id', (c) => {
    // Whoever has answered is not asked again.
    userOf(c).nps_feedback_id = undefined;
    return c.body(null, 204);
  });
}
