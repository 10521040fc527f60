/*
 * Runs two tables of cases, one for the menu entries that getItemActions picks and one for what
 * describeItem makes of an item. Each case holds a name for the report, the input and the expected
 * outcome, so a further rule is one more entry. Nothing is rendered here.
 */
import { expect, test } from 'vitest';
import type { PracticeableItem } from '../../core/records.ts';
import type { Translate } from '../../core/translation/keys.ts';
import { describeItem } from './describeItem.ts';
import { getItemActions } from './itemActions.ts';

/**
 * Returns the key itself, so an expected label such as 'general.draft' is a translation key, not a
 * text.
 */
const t = ((key: string) => key) as unknown as Translate;
/**
 * Without `isOwnList` and `status` this counts as another user's list that is no draft; the cases
 * override single fields of it.
 */
const all = { listType: 'list', canRemove: true, canHide: true };
const quiz = { ...all, listType: 'user_quiz' };

// Joining with spaces checks the order as well as the choice, and '' stands for an empty menu. A
// draft returns early in getItemActions, so 'hide' is absent there although `canHide` is true.
test.each([
  ['an own list', { ...all, isOwnList: true }, 'edit copy folders groups combine remove hide'],
  ["another user's list", all, 'copy folders groups combine remove hide'],
  ['an own quiz', { ...quiz, isOwnList: true }, 'edit folders groups remove hide'],
  ["another user's quiz", quiz, 'folders groups remove hide'],
  ['a list that stays', { ...all, canRemove: false, canHide: false }, 'copy folders groups combine'],
  ['a draft', { ...all, status: 'draft' }, 'remove'],
  ["another user's draft", { ...all, status: 'draft', canRemove: false }, ''],
  ['a topic in the overview', { ...all, noActions: true, canRemove: false }, 'hide'],
  ['a topic in a folder or group', { ...all, noActions: true, canHide: false }, 'remove'],
])('the menu of %s', (_name, item, actions) => expect(getItemActions(item).join(' ')).toBe(actions));

const source = { type: 'user', name: 'Sem Bakker', public_profile_url: '/sem' } as const;
const book = { id: 3, name: 'Stepping Out' };
// toMatchObject compares only the properties named in the last column, so a row may hold more.
// Where several origins compete, the case gives them all: 'Noor' has to win over the author
// 'Emma', the book and the source.
test.each<[string, PracticeableItem, object, object]>([
  [
    'is known by its link alone',
    { link: { type: 'user_quiz', id: 7 } },
    {},
    { id: 7, listType: 'user_quiz', navigateTo: '/quizzes/7/-', locale: 'placeholder' },
  ],
  [
    'names its maker before its book and its source',
    { creator: { name: 'Noor', public_profile_url: '/noor' }, book, source },
    { author: 'Emma' },
    { info: 'Noor', profileLink: '/noor' },
  ],
  ['names its paragraph', { book, paragraph_display: '2.1' }, {}, { info: '2.1', profileLink: '/books/3' }],
  [
    'names its book when asked',
    { book, paragraph_display: '2.1' },
    { displayBookName: true },
    { info: 'Stepping Out' },
  ],
  ['names its source last', { source }, {}, { info: 'Sem Bakker', profileLink: '/sem' }],
  [
    'is marked as a draft, with the date of its last change',
    { status: 'draft', id: 1, type: 'list', last_touched: { display: 'today' }, subject: {} },
    {},
    { label: 'general.draft', date: 'today', navigateTo: '/edit-lists/1', locale: undefined },
  ],
  [
    'shows no other date',
    { last_touched: { display: 'today' } },
    { displayAlternativeDate: false },
    { date: undefined },
  ],
])('an item %s', (_name, item, columns, row) => expect(describeItem(item, columns, t)).toMatchObject(row));
