/*
 * Judges the values of the account forms and returns an object with one key for each field at
 * fault, so an empty object means the form is valid. The exported validators spread the results of
 * small judge functions, or of demand, into one object. Only the education form looks at the
 * state, to ask teachers for less.
 */
import { MAX_DAY, MIN_DAY, MIN_PASSWORD_LENGTH, MIN_YEAR } from '../../core/constants.ts';
import { CURRENT_YEAR } from '../../core/device/platform.ts';
import type { Errors, Validate, Values } from '../../core/forms.ts';
import { t } from '../../core/translation/translation.ts';
import { selectIsTeacher } from '../../core/user/selectors.ts';
import { demand } from '../../ui/forms/demand.ts';

/*
 * What each form demands. A field's error is a message, or `true` where the red field says enough.
 * Of two errors for one field the later one holds.
 */

export const signUpValidate: Validate = (values) => ({
  ...judgeEmail(values),
  ...judgeEmail(values, 'parent_email'),
  ...judgePassword(values),
  ...judgeNames(values),
  ...judgeBirthday(values),
});

export const signUpEducationValidate: Validate = (values, state) =>
  demand(values, selectIsTeacher(state) ? ['education_type'] : ['education_type', 'level', 'class']);

export const signInValidate: Validate = (values) => ({ ...judgeEmail(values), ...judgePassword(values) });

export const forgotPasswordValidate: Validate = (values) => judgeEmail(values);

export const resetPasswordValidate: Validate = (values) => judgePassword(values);

export const changePasswordValidate: Validate = ({ newPassword, oldPassword }) => ({
  ...(!newPassword && { newPassword: t('sign_up.errors.not_valid_new_password') }),
  ...(!oldPassword && { oldPassword: t('sign_up.errors.not_valid_old_password') }),
});

/**
 * For an empty email judgeEmail gives a message and demand then gives true, which replaces it.
 * Swapping the two lines would bring the message back.
 */
export const changeEmailValidate: Validate = (values) => ({
  ...judgeEmail(values),
  ...demand(values, ['email', 'password']),
});

export const personalInfoValidate: Validate = (values) => {
  // A missing name becomes an empty text instead of the word "undefined". The checks below run
  // from general to specific: "%_" is empty once toPublicName has stripped it and so counts as
  // missing, and "a /b" ends with the message about the slash.
  const username = String(values.username || '');
  return {
    ...judgeNames(values),
    ...(!toPublicName(username) && { username: t('sign_up.errors.username_is_required') }),
    ...(username.includes(' ') && { username: t('sign_up.errors.username_validation') }),
    ...(username.includes('/') && { username: t('profile_settings.user_name_invalid') }),
  };
};

/** A public name as it is saved. */
export const toPublicName = (typed: string) => typed.replace(/[%_]/g, '');

const emailPattern = /^[^\s@]+@[^\s@.]+(\.[^\s@.]+)*\.[^\s@.\d]{2,}$/;
export const isEmail = (text: string) => emailPattern.test(text.trim());

/** A parent's address may be missing, the user's own may not. */
function judgeEmail(values: Values, field: 'email' | 'parent_email' = 'email'): Errors {
  const email = String(values[field] || '');
  if (!email) return field === 'email' ? { email: t('sign_up.errors.not_valid_email') } : {};
  return isEmail(email) ? {} : { [field]: t('sign_up.errors.wrong_email_format') };
}

function judgePassword({ password }: Values): Errors {
  if (!password) return { password: true };
  if (String(password).length >= MIN_PASSWORD_LENGTH) return {};
  return { password: t('sign_up.errors.password_validation', { passwordLength: MIN_PASSWORD_LENGTH }) };
}

const judgeNames = ({ first_name, last_name }: Values): Errors => ({
  ...(!first_name && { first_name: t('sign_up.errors.first_name_is_required') }),
  ...(!last_name && { last_name: t('sign_up.errors.last_name_is_required') }),
});

function judgeBirthday({ day, month, year }: Values): Errors {
  const isDayValid = isWholeNumber(day, MIN_DAY, MAX_DAY);
  const isYearValid = isWholeNumber(year, MIN_YEAR, CURRENT_YEAR);
  const isDateComplete = isDayValid && isYearValid && Boolean(month);
  // The calendar is consulted only when day, month and year are each usable, so an unfinished date
  // gets no extra error. A date that does not exist is blamed on the day.
  const isDateWrong = isDateComplete && !isExistingDate(Number(year), readMonth(month), Number(day));
  return {
    ...(!month && { month: true }),
    // A field that was never filled in is only marked; one that was emptied says what it wants.
    ...((!isDayValid || isDateWrong) && { day: day == null ? true : t('sign_up.errors.not_valid_day') }),
    ...(!isYearValid && { year: year == null ? true : t('sign_up.errors.not_valid_year') }),
  };
}

/**
 * The pattern comes first because Number alone is too lenient: it reads an empty text as 0 and
 * accepts 1.5. An undefined value becomes the text "undefined" and fails as well.
 */
const isWholeNumber = (value: unknown, min: number, max: number) =>
  /^[+-]?\d+$/.test(String(value)) && Number(value) >= min && Number(value) <= max;

/** The month is the chosen option, whose value runs from "01" to "12". */
const readMonth = (month: unknown) =>
  Number(typeof month === 'object' && month !== null && 'value' in month ? month.value : month);

/**
 * Date counts months from 0 and rolls surplus days over. 29 February 2007 becomes 1 March, whose
 * month 2 differs from the expected 1, so the date is refused.
 */
const isExistingDate = (year: number, month: number, day: number) =>
  new Date(year, month - 1, day).getMonth() === month - 1;
