/*
 * Checks the wording of a notification's age in two languages against a fixed clock, at 23:00
 * local time.
 */
import { expect, test } from 'vitest';
import { startTexts, t } from '../../core/translation/translation.ts';
import en from '../../texts/enLocale.json' with { type: 'json' };
import nl from '../../texts/nlLocale.json' with { type: 'json' };
import { formatNotificationDate } from './formatNotificationDate.ts';

/** By the clock of the device: what counts as a day is its own. */
const now = new Date(2026, 2, 10, 23, 0).getTime();

test.each([
  ['nl', nl, ['een paar seconden geleden', '3 uur geleden', '22 uur geleden', 'gisteren', 'eergisteren', '7 maart']],
  ['en', en, ['a few seconds ago', '3 hours ago', '22 hours ago', 'a day ago', '2 days ago', '7 March']],
])(
  'notifications of the next minutes, of this day and of three days before it in %s',
  async (lng, translation, expected) => {
    // The formatter also reads the current language by itself, so the texts must have started
    // before any date is formatted.
    await startTexts({ language: lng, tables: { [lng]: translation } });
    // -0.1 lies in the future and counts as zero. 22.5 is 00:30 of the same day, while 46 is 01:00
    // of the day before.
    const dates = [-0.1, 3, 22.5, 46, 62, 74].map((hours) => new Date(now - hours * 3_600_000).toISOString());
    expect(dates.map((date) => formatNotificationDate(date, t, now))).toEqual(expected);
  },
);
