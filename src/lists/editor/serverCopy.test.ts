/*
 * Shows the server copy a list and then posts one, to check that the first post names just the
 * fields that differ from what was seen.
 */
import { expect, test } from 'vitest';
import type { ListData } from './records.ts';
import { createServerCopy } from './serverCopy.ts';

const list: ListData = {
  subject_id: 1,
  status: 'draft',
  locales: ['nl', 'en'],
  words_collection: [{ id: 'a', words: ['boom', 'tree'], image_url: null }],
  description: null,
  title: 'Animals',
  shared: true,
};

// An empty description and a null one both become the text "null" in `describe`, so the second
// case yields no change.
test.each<[what: string, theirs: Partial<ListData>, own: Partial<ListData>, changed: string[]]>([
  ['who only looks', {}, {}, []],
  ['no description is an empty one', { description: '' }, {}, []],
  ['a description was removed', { description: 'Of the wood' }, { description: '' }, ['description']],
  ['only the title was changed', {}, { title: 'Trees' }, ['title']],
])('of a list only what was changed here is sent: %s', (_what, theirs, own, changed) => {
  const copy = createServerCopy();
  copy.see({ ...list, ...theirs }, 5);
  // Nothing is waiting, so the comparison is with the list seen at 5, not with an earlier post.
  expect(copy.post({ ...list, ...own }, false)).toMatchObject({ changed, seenAt: 5 });
});
