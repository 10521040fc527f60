/*
 * Checks the paths built for items and for their origins. The expected path comes first in each
 * case, so that it also names the test.
 */
import { expect, test } from 'vitest';
import type { PracticeableItem } from '../../../core/records.ts';
import type { Translate } from '../../../core/translation/keys.ts';
import { getCreatorLink, getItemLink } from './itemLinks.ts';

/**
 * Ignores the key and shows only the number, which proves that `edition_number` reaches the
 * translator.
 */
const t = ((_key: string, { number }: { number: number }) => `edition ${number}`) as unknown as Translate;

// The ids 5 and 7 differ on purpose within the quiz draft: they show that the id of the link is
// used there, not that of the item.
test.each<[string, PracticeableItem]>([
  ['/lists/5/unit-3:-travelling', { id: 5, title: 'Unit 3: travelling' }],
  ['/lists/5/-', { link: { type: 'list', id: 5 } }],
  ['/edit-lists/5', { id: 5, type: 'list', status: 'draft', title: 'Half' }],
  ['/edit-quiz/7', { id: 5, status: 'draft', link: { type: 'user_quiz', id: 7 } }],
  ['/quizzes/7/q', { title: 'Q', link: { type: 'user_quiz', id: 7 } }],
  ['/topics/7/cells?book=3', { title: 'Cells', link: { type: 'topic', id: 7 }, book: { id: 3 } }],
  ['/chapters/7/cells/test', { title: 'Cells', link: { type: 'chapter', id: 7 } }],
  ['/exams/set/7/cells', { title: 'Cells', link: { type: 'exam_practice_set', id: 7 } }],
])('an item opens %s', (path, item) => expect(getItemLink(item)).toBe(path));

// The book opens by `book_id` 3, not by `id` 9. The user with a subject and a book has no profile
// address and so gets the long path, in which the edition keeps its space because it is not
// slugified.
test.each<[string | undefined, PracticeableItem['source']]>([
  ['/noor', { type: 'user', public_profile_url: '/noor' }],
  ['/books/3', { type: 'subject_book', id: 9, book_id: 3 }],
  [
    '/subjects/2/english/3/stepping-out-vwo-edition 4',
    {
      type: 'user',
      subject_id: 2,
      subject_name: 'English',
      book_id: 3,
      name: 'Stepping Out',
      book_grade_display: 'vwo',
      edition_number: 4,
    },
  ],
  [undefined, { type: 'user' }],
])('its origin opens %s', (path, source) => expect(getCreatorLink(source, t)).toBe(path));
