/*
 * Lists the questions and answers shown below a lesson. Titles and link texts are translated here,
 * while each description is handed on as a translation key. A link opens either a video, by
 * videoId, or a page, by url.
 */
import type { Translate } from '../../../core/translation/keys.ts';
import type { FaqItem } from '../faq/records.ts';

export const getLessonDetailsFaq = (t: Translate): FaqItem[] => [
  {
    title: t('tutoring.lesson_details.faq.section_1.title'),
    description: 'tutoring.lesson_details.faq.section_1.description',
    link_1: { text: t('tutoring.lesson_details.faq.section_1.link_1'), videoId: '928755585' },
  },
  {
    title: t('tutoring.lesson_details.faq.section_3.title'),
    description: 'tutoring.lesson_details.faq.section_3.description',
    link_1: { text: t('tutoring.lesson_details.faq.section_3.link_1'), url: '/lessons' },
  },
  {
    title: t('tutoring.lesson_details.faq.section_4.title'),
    description: 'tutoring.lesson_details.faq.section_4.description',
  },
];
