import type { Translate } from '../../core/translation/keys.ts';

const ROUND_OPTIONS = [1, 2, 3, 4].map((rounds) => ({ value: rounds, title: rounds }));

export function buildRoundOptions() {
  return ROUND_OPTIONS;
}

/** Speeds are stored as the text of their milliseconds, and shown in seconds. */
export function buildSpeedOptions(possibleValues: (string | number | boolean)[]) {
  return possibleValues.map((speedMs) => ({ value: String(speedMs), title: String(Number(speedMs) / 1000) }));
}

/** The two sides of a list whose words stand in one language. */
export function getTermDefinitionOptions(t: Translate) {
  return [
    { locale: 'definition', name: t('general.meaning_c') },
    { locale: 'term', name: t('general.understanding') },
  ];
}
