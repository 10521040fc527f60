import type { Translate } from '../../../core/translation/keys.ts';

/** Of a finished test. */
export const getChapterTestResultTabs = (t: Translate) => [
  { title: t('chapter_details.test_results.tabs.to_practice'), value: 'practice', index: 0 },
  { title: t('chapter_details.test_results.tabs.results'), value: 'results', index: 1 },
];
