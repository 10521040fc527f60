/*
 * Runs the form validators on plain values, without drawing a form. Expected messages come from
 * the English text file that startTexts also loads, so most cases keep holding when a wording
 * changes.
 */
import { beforeAll, expect, test } from 'vitest';
import { CURRENT_YEAR } from '../../core/device/platform.ts';
import type { Validate, Values } from '../../core/forms.ts';
import { startTexts } from '../../core/translation/translation.ts';
import texts from '../../texts/enLocale.json';
import * as validation from './validation.ts';

const { errors } = texts.sign_up;
// The validators look up their messages when they run, so the texts have to be in place before the
// first test. The expected errors are read straight from the file and do not depend on this.
beforeAll(() => startTexts({ language: 'en', tables: { en: texts } }));

/**
 * The state holds just enough for the validators to learn whether the user is a teacher; the cast
 * lets it stand in for the full state.
 */
const judge = (validate: Validate, values: Values, is_teacher = false) =>
  validate(values, { form: {}, sidebarReducer: { userData: { is_teacher } } } as never);

/**
 * A form without errors, which each case below changes in one place. The spaces around the address
 * are deliberate test input, as isEmail trims them, and 29 February 2008 exists.
 */
const complete = {
  email: ' anna@school.example ',
  password: 'secret',
  first_name: 'Anna',
  last_name: 'Bos',
  day: '29',
  month: { value: '02', title: 'February' },
  year: '2008',
};

test('an empty sign-up form marks every field and has a message for some', () => {
  // Fields that were never filled in are undefined, so day and year are true here, while the
  // emptied day below gets a message. The missing parent_email is no error.
  expect(judge(validation.signUpValidate, {})).toEqual({
    email: errors.not_valid_email,
    password: true,
    first_name: errors.first_name_is_required,
    last_name: errors.last_name_is_required,
    day: true,
    month: true,
    year: true,
  });
});

test.each([
  ['a leap day', {}, {}],
  ['a day that the month does not have', { day: '31' }, { day: errors.not_valid_day }],
  ['29 February of a common year', { year: '2007' }, { day: errors.not_valid_day }],
  ['a day above 31', { day: '32' }, { day: errors.not_valid_day }],
  ['half a day', { day: '1.5' }, { day: errors.not_valid_day }],
  ['an emptied day', { day: '' }, { day: errors.not_valid_day }],
  ['a year before 1900', { year: '1899' }, { year: errors.not_valid_year }],
  ['a year to come', { year: String(CURRENT_YEAR + 1) }, { year: errors.not_valid_year }],
  ['an e-mail address without a domain', { email: 'anna@school' }, { email: errors.wrong_email_format }],
  ["a parent's address with a space", { parent_email: 'a b@c.nl' }, { parent_email: errors.wrong_email_format }],
  ['a password of five letters', { password: '12345' }, {}],
  ['a short password', { password: '1234' }, { password: 'Your password must contain at least 5 characters.' }],
])('sign-up judges %s', (_title, change, expected) => {
  expect(judge(validation.signUpValidate, { ...complete, ...change })).toEqual(expected);
});

test('a teacher names no level and no school year', () => {
  expect(judge(validation.signUpEducationValidate, {}, true)).toEqual({ education_type: true });
  expect(judge(validation.signUpEducationValidate, {})).toEqual({ education_type: true, level: true, class: true });
});

test('the last rule for a field holds', () => {
  const names = { first_name: 'Anna', last_name: 'Bos' };
  // The name holds a space and a slash, and the slash is checked later.
  expect(judge(validation.personalInfoValidate, { ...names, username: 'a /b' })).toEqual({
    username: texts.profile_settings.user_name_invalid,
  });
  expect(judge(validation.changeEmailValidate, { email: '', password: 'x' })).toEqual({ email: true });
});
