import type { Translate } from '../../core/translation/keys.ts';

/** Of a chapter's test. The links replace the last segment of the address. */
export const getTestResultsTabs = (t: Translate) => [
  { title: t('test_results.tabs.answers'), value: 'answers', link: 'answers', index: 0 },
  { title: t('test_results.tabs.results'), value: 'results', link: 'results', index: 1 },
];
