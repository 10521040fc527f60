import type { Translate } from '../../../core/translation/keys.ts';
import { localizePath } from '../../../core/translation/languages.ts';

/** The tabs of the community. */
export const getQaTabs = (t: Translate) =>
  [
    { value: 'overview', title: t('q_a.tabs.questions') },
    { value: 'my-questions', title: t('q_a.tabs.my_questions') },
    { value: 'my-answers', title: t('q_a.tabs.my_answers') },
    { value: 'how-it-works', title: t('q_a.tabs.hiw') },
  ].map((tab, index) => ({ ...tab, index, link: localizePath(`/questions/${tab.value}`) }));
