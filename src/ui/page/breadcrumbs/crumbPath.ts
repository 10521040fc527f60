/*
 * Turns a crumb into the address of its page by its type; a type without a case gives undefined,
 * which the breadcrumbs draw as inactive.
 */
import type { Crumb } from '../../../core/records.ts';
import { encodeText } from '../../../core/text/encodeText.ts';
import { slugify } from '../../../core/text/titles.ts';

/** The page of a crumb; none for a kind that has none. */
export function getCrumbPath({ type, id, name, subject_name }: Crumb): string | undefined {
  switch (type) {
    case 'subject':
      return `/subjects/${id}/${slugify(name)}`;
    case 'subject_topics':
      // The dash fills the segment when the slug is empty: id 5 gives `/subjects/5/-/topics`, not
      // `/subjects/5//topics`.
      return `/subjects/${id}/${slugify(subject_name) || '-'}/topics`;
    case 'subject_exams':
      return `/subjects/${id}/${slugify(subject_name) || '-'}/exams`;
    case 'subject_lessons':
      return `/lessons?subject_name=${encodeText(name ?? '')}`;
    case 'book':
      return `/books/${id}`;
    case 'chapter':
      return `/chapters/${id}`;
    case 'list':
      return `/lists/${id}/${slugify(name)}`;
    case 'lessons':
      return '/lessons';
    case 'quiz':
      return `/quizzes/${id}/${slugify(name)}`;
    case 'qna_question':
      return '/questions/overview';
    case 'forum_subject':
      return `/questions/overview?subject_id=${id}`;
  }
}
