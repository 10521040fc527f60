/*
 * Supplies the questions of the overview tab, translated as far as the accordion needs them.
 */
import { TUTORING_MARKETING_URL } from '../../../core/settings.ts';
import type { Translate } from '../../../core/translation/keys.ts';
import type { FaqItem } from '../faq/records.ts';

/**
 * Titles and link texts are translated here, but descriptions stay keys, because `Trans` resolves
 * them later and puts the link inside.
 */
export const getLessonsOverviewFaq = (t: Translate): FaqItem[] => [
  {
    title: t('tutoring.lessons_overview.faq.section_2.title'),
    description: 'tutoring.lessons_overview.faq.section_2.description',
  },
  {
    title: t('tutoring.lessons_overview.faq.section_3.title'),
    description: 'tutoring.lessons_overview.faq.section_3.description',
    link_1: {
      text: t('tutoring.lessons_overview.faq.section_3.link_1'),
      url: TUTORING_MARKETING_URL,
      linkOutside: true,
    },
  },
];
