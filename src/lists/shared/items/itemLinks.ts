/*
 * Builds the paths that an item and the line about its origin lead to, from the fields of the
 * record alone. Both functions try the special cases first and return at the first match, so the
 * order of their checks decides the result.
 */
import { LIST_STATUSES } from '../../../core/constants.ts';
import type { PracticeableItem } from '../../../core/records.ts';
import { slugify } from '../../../core/text/titles.ts';
import type { Translate } from '../../../core/translation/keys.ts';

/** The page of an item; a draft opens in its editor. */
export function getItemLink({ id, type, link, title, status, book }: PracticeableItem): string {
  // Drafts are handled before the switch, which would send them to their ordinary page. A quiz
  // goes by the id of its link: item 5 with a link to quiz 7 opens /edit-quiz/7.
  if (status === LIST_STATUSES.DRAFT && link?.type === 'user_quiz') return `/edit-quiz/${link.id}`;
  if (status === LIST_STATUSES.DRAFT && (link?.type ?? type) === 'list') return `/edit-lists/${id ?? link?.id}`;
  // A missing title still fills its place in the path, as in /lists/5/-.
  const slug = slugify(title) || '-';
  switch (link?.type) {
    case 'topic':
      return `/topics/${link.id}/${slug}${book?.id ? `?book=${book.id}` : ''}`;
    case 'chapter':
      return `/chapters/${link.id}/${slug}/test`;
    case 'user_quiz':
      return `/quizzes/${link.id}/${slug}`;
    case 'full_exam':
      return `/exams/full/${link.id}/${slug}`;
    case 'exam_practice_set':
      return `/exams/set/${link.id}/${slug}`;
    default:
      return `/lists/${id ?? link?.id}/${slug}`;
  }
}

/** Where the line about an item's origin leads: a profile or a book. */
export function getCreatorLink(source: PracticeableItem['source'], t: Translate): string | undefined {
  if (!source) return;
  const { type, id, public_profile_url, subject_id, book_id } = source;
  if (type === 'user' && public_profile_url) return public_profile_url;
  if (type === 'book' && id) return `/books/${id}`;
  if (type === 'subject_book' && book_id) return `/books/${book_id}`;
  // A user without a profile address can still get this far and lead to a book, but only if both
  // ids are there.
  if (!subject_id || !book_id) return;
  const edition = t('general.nth_edition', { number: source.edition_number });
  const book = [slugify(source.name), slugify(source.book_grade_display), edition].join('-');
  return `/subjects/${subject_id}/${slugify(source.subject_name)}/${book_id}/${book}`;
}
