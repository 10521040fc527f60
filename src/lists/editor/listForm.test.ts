/*
 * Checks how the form is filled from the loaded state and the user's edits, and what is then sent
 * or still asked for. The states build on one another through the reducer: the initial one, then
 * the offered languages, then a stored list. Tests share them and vary the edits instead.
 */
import { createAction } from '@reduxjs/toolkit';
import { expect, test } from 'vitest';
import { getEditListDataSuccess, getListOptionsSuccess, setPreselectedOptions } from './actions.ts';
import { buildListData, chooseSubject, type Edits, fillForm, getHint } from './listForm.ts';
import type { EditedList, LanguageOption } from './records.ts';
import { createListReducer } from './reducer.ts';
import { createRow } from './rows.ts';

/**
 * Language ids (1 to 3) and locale ids (10 to 30) never overlap, so a lookup that mixes them up
 * finds nothing.
 */
const language = (id: number, code: string): LanguageOption => ({ id, name: code, locale: { id: id * 10, code } });
const [nl, en, de] = [language(1, 'nl'), language(2, 'en'), language(3, 'de')];
const preset = (id: number) => ({ language: { id } });
const options = { languages: [nl, en, de], default_locale: preset(1), subject_locale: preset(2) };
const subjects = [
  { id: 7, name: 'German', locale: preset(3) },
  { id: 8, name: 'Art' },
];
const [german, art] = subjects as [(typeof subjects)[0], (typeof subjects)[0]];

/**
 * An undefined state makes the reducer begin with its initial one.
 */
const start = createListReducer(undefined, createAction('START')());
const withOptions = createListReducer(start, getListOptionsSuccess(options));
const stored: EditedList = {
  id: 5,
  status: 'active',
  title: 'Tiere',
  shared: false,
  words_collection: [{ ...createRow(['Hund', 'hond']), id: 51 }],
  locales: [
    { id: 30, ...preset(3) },
    { id: 10, ...preset(1) },
  ],
  subject: { id: 99 },
};
/**
 * Builds on the options, since the stored locales are looked up among the offered languages: 3
 * gives German, 1 gives Dutch.
 */
const loaded = createListReducer(withOptions, getEditListDataSuccess(stored));

const languagesOf = (state: typeof start, edits: Edits = {}) => {
  const { first, second } = fillForm(state, subjects, edits);
  return [first?.name, second?.name];
};

test('the first language is offered, follows the subject, and stays once it was chosen', () => {
  expect(languagesOf(start)).toEqual([undefined, undefined]);
  // Without a subject, subject_locale (2) fills the first place and default_locale (1) the second.
  expect(languagesOf(withOptions)).toEqual(['en', 'nl']);
  expect(languagesOf(withOptions, chooseSubject({}, german, false))).toEqual(['de', 'nl']);
  // Art has no locale of its own, so the first language falls back to subject_locale.
  expect(languagesOf(withOptions, chooseSubject({}, art, false))).toEqual(['en', 'nl']);
  expect(languagesOf(withOptions, chooseSubject({ first: en, isFirstChosen: true }, german, false))[0]).toBe('en');
  // A swap is no choice.
  expect(languagesOf(withOptions, chooseSubject({ first: nl, second: en }, german, false))).toEqual(['de', 'en']);
  // The bare id is enough: the full subject, with its locale, is found among those offered.
  expect(languagesOf(createListReducer(withOptions, setPreselectedOptions({ subject: { id: 7 } })))[0]).toBe('de');
  // The languages of a loaded list come from its own locales, whatever subject is chosen.
  expect(languagesOf(loaded, chooseSubject({}, art, true))).toEqual(['de', 'nl']);
});

test('a list is sent with its own subject until another one is chosen, offered or not', () => {
  // With no subjects offered, the one held by the edits or the list has to be used as it is.
  const send = (edits: Edits) => buildListData(fillForm(loaded, [], edits), 'active');
  expect(send({})).toEqual({
    subject_id: 99,
    status: 'active',
    locales: ['de', 'nl'],
    words_collection: [{ id: expect.any(String), words: ['Hund', 'hond'], image_url: null }],
    description: null,
    title: 'Tiere',
    shared: false,
  });
  expect(send({ subject: german })?.subject_id).toBe(7);
});

test('only pairs with a word are sent, and a list needs one, a title and two languages', () => {
  // Of these, only the second counts: one word is enough for a pair, an image alone is not.
  const rows = [createRow(), createRow(['', 'hond']), { ...createRow(), image_url: '/hond.png' }];
  const send = (edits: Edits) => buildListData(fillForm(withOptions, [], edits), 'draft');
  expect(send({ title: 'Tiere', rows })?.words_collection).toEqual([rows[1]]);
  // Null overrides the English that would be offered, whereas undefined would let it through.
  expect(send({ title: 'Tiere', rows, first: null })).toBeUndefined();
  expect(send({ title: 'Tiere' })).toBeUndefined();
  expect(send({ rows })).toBeUndefined();
});

// Languages are offered by default, so null for the first one stands for a list without them. The
// last case has all three, for which there is no hint.
test.each<[Edits, string | undefined]>([
  [{ first: null }, 'default'],
  [{ first: null, subject: german }, 'only_subject_added'],
  [{ first: null, title: 'T' }, 'only_title_added'],
  [{ first: null, title: 'T', subject: german }, 'title_and_subject_added'],
  [{}, 'only_languages_added'],
  [{ subject: german }, 'subject_and_languages_added'],
  [{ title: 'T' }, 'title_and_languages_added'],
  [{ title: 'T', subject: german }, undefined],
])('%j lacks something: %s', (edits, hint) => {
  expect(getHint(fillForm(withOptions, subjects, edits))).toBe(hint && `create_list.validation.${hint}`);
});
