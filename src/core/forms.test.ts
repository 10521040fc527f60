/*
 * Drives the form slice through a real store, and checks which values and errors it keeps as
 * screens initialize, change, register and leave their fields. The tests follow the rules that
 * screens lean on: a user's change outlives a new record, and equal content counts as no change.
 */
import { configureStore } from '@reduxjs/toolkit';
import { expect, test } from 'vitest';
import {
  changeFormField,
  formReducer,
  initializeForm,
  isFormDirty,
  isFormValid,
  registerFormField,
  setSubmitErrors,
} from './forms.ts';

const createStore = () => configureStore({ reducer: { form: formReducer } });
const subject = { id: 3, name: 'Biology' };

test('a new initial record replaces all but what the user has changed', () => {
  const { dispatch, getState } = createStore();
  dispatch(initializeForm({ form: 'quiz', values: { title: 'Cells', subject }, keepDirty: true }));
  dispatch(changeFormField('quiz', 'title', 'Plants'));
  // The title was changed, so "Plants" stays. The subject was not, so the new one replaces it
  // whole: `name` goes, and nothing is merged.
  dispatch(initializeForm({ form: 'quiz', values: { title: 'Trees', subject: { id: 4 } }, keepDirty: true }));
  expect(getState().form.quiz?.values).toEqual({ title: 'Plants', subject: { id: 4 } });
  expect(isFormDirty(getState(), 'quiz')).toBe(true);
});

test('an equal initial record changes nothing, however often a screen builds it', () => {
  const { dispatch, getState } = createStore();
  dispatch(initializeForm({ form: 'quiz', values: { title: 'Cells', subject }, keepDirty: true }));
  const before = getState();
  dispatch(initializeForm({ form: 'quiz', values: { title: 'Cells', subject: { ...subject } }, keepDirty: true }));
  // The very same object, not just an equal one, so whatever compares states by identity sees no
  // change.
  expect(getState()).toBe(before);
  dispatch(changeFormField('quiz', 'subject', { ...subject }));
  // An empty text in a field that the record lacks counts as unchanged, too.
  dispatch(changeFormField('quiz', 'description', ''));
  expect(isFormDirty(getState(), 'quiz')).toBe(false);
});

test('a refusal that comes when the form has been left does not wait for the next visit', () => {
  const { dispatch, getState } = createStore();
  dispatch(setSubmitErrors('signIn', { password: 'Wrong' }));
  expect(getState().form).toEqual({});
});

test('only the fields on the screen keep a form from being sent', () => {
  const { dispatch, getState } = createStore();
  // The validator finds fault with `email` each time. Whether that counts depends only on the
  // fields registered.
  const isValid = () => isFormValid(getState() as never, 'signUp', () => ({ email: true }));
  dispatch(registerFormField('signUp', 'name', true));
  expect(isValid()).toBe(true);
  dispatch(registerFormField('signUp', 'email', true));
  expect(isValid()).toBe(false);
  dispatch(registerFormField('signUp', 'email', false));
  expect(isValid()).toBe(true);
});
