import { expect, test } from 'vitest';
import { startTexts, t } from '../../core/translation/translation.ts';
import en from '../../texts/enLocale.json' with { type: 'json' };
import nl from '../../texts/nlLocale.json' with { type: 'json' };
import { formatNotificationDate } from './formatNotificationDate.ts';

const now = Date.parse('2026-03-10T12:00:00Z');

test.each([
  ['nl', nl, ['een paar seconden geleden', '3 uur geleden', 'gisteren', 'eergisteren', '06 maart']],
  ['en', en, ['a few seconds ago', '3 hours ago', 'yesterday', 'day before yesterday', '06 March']],
])('notifications of the next minutes, and of 3, 30, 50 and 96 hours ago in %s', async (lng, translation, expected) => {
  await startTexts({ language: lng, tables: { [lng]: translation } });
  const dates = [-0.1, 3, 30, 50, 96].map((hours) => new Date(now - hours * 3_600_000).toISOString());
  expect(dates.map((date) => formatNotificationDate(date, t, now))).toEqual(expected);
});
