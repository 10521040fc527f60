/*
 * Checks how one choice resets or fills in the ones below it, and how stored ids are turned back
 * into a choice. `toMatchObject` compares only the fields that a case names.
 */
import { expect, test } from 'vitest';
import { chooseLevel, chooseType, findStoredChoice, listChoices } from './choices.ts';

const country = { id: 1, name: 'Nederland', code: 'nl' };
/**
 * `level(2, 21)` gives level 2 with the single class 21.
 */
const level = (school_track_id: number, ...grades: number[]) => ({
  school_track_id,
  title: `Level ${school_track_id}`,
  options: grades.map((grade_id) => ({ grade_id, title: `Class ${grade_id}` })),
});
/**
 * Secondary offers two levels, so none is chosen automatically, but its level 2 has just one
 * class. Primary has one level with two classes, and university has no levels at all.
 */
const secondary = { id: 1, title: 'Secondary', options: [level(1, 11, 12), level(2, 21)] };
const primary = { id: 2, title: 'Primary', options: [level(3, 31, 32)] };
const university = { id: 3, title: 'University' };
const school = { id: 9, name: 'Lyceum' };
const before = { country, education_type: secondary, level: level(1, 11, 12), class: null, school };

test('what leaves nothing to choose is chosen by itself; all that hung on the former choice is gone', () => {
  expect(chooseType(before, secondary)).toMatchObject({ country, level: null, class: null, school: null });
  expect(chooseType(before, primary)).toMatchObject({ level: primary.options[0], class: null });
  expect(chooseLevel(before, level(2, 21))).toMatchObject({ class: { grade_id: 21 }, school: null });
  expect(listChoices(chooseType(before, university))).toMatchObject({ levels: [], classes: [] });
});

/**
 * These ids point to class 12 of level 1. Asked again, that level leaves two classes open, so the
 * class is null; level 2 leaves only class 21, which is filled in even then.
 */
const stored = { education_type_id: 1, school_track_id: 1, grade_id: 12, school_id: 9, school_name: 'Lyceum' };
test.each([
  ['a student', stored, false, { level: secondary.options[0], class: { grade_id: 12 }, school }],
  ['a student in a new school year', stored, true, { level: secondary.options[0], class: null, school }],
  ['a student whose level has one class', { ...stored, school_track_id: 2 }, true, { class: { grade_id: 21 } }],
  ['a teacher', { ...stored, is_teacher: true }, false, { level: null, class: null, school }],
  ['somebody whose type is no longer offered', { education_type_id: 7 }, false, { education_type: null, school: null }],
])('finds again what %s has told', (_title, details, isClassAskedAgain, expected) => {
  expect(findStoredChoice(details, country, [secondary, primary], isClassAskedAgain)).toMatchObject(expected);
});
