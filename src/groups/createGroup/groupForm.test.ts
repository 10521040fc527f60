/*
 * Checks which settings are sent for a group and with which education a new one starts. The rows
 * share one set of sample values and differ in the few that matter, so the expected objects show
 * which fields are dropped, sent as `null` or sent with an id.
 */
import { expect, test } from 'vitest';
import type { EducationType } from '../../accounts/records.ts';
import type { GroupSettings } from '../records.ts';
import type { GroupToSave } from './actions.ts';
import { buildGroupSettings, startWithOwn } from './groupForm.ts';

const level = { school_track_id: 5, title: 'Vwo', options: [{ grade_id: 9, title: '3' }] };
const type: EducationType = { id: 2, title: 'Secondary', options: [level] };
const subject = { id: 7, name: 'History' };
/**
 * `null` stands for a choice that is empty, unlike an absent field, which the single switch in the
 * last row relies on.
 */
const none = { educationType: null, level: null, grade: null, school: null };
const newGroup = { title: 'Club', subject, shared: true, auto_join: true, group_image: null };
const saved = { name: 'Club', subject_id: 7, shared: true, auto_join: true, remote_image_url: null };

// The same `null` level is left out for a new group but sent as `null` when `edit` is set. The
// school `'Lyceum'` is a name without an id, so no `school_id` is expected, while `''` gives
// `null`. An institute drops `shared` and `auto_join` although both are given.
test.each<[string, GroupToSave, GroupSettings]>([
  ['a new group without a class', { ...newGroup, ...none }, { ...saved, education_type: null, school_id: null }],
  [
    'a group that loses its level with its type',
    { ...newGroup, ...none, edit: true, educationType: type, school: 'Lyceum' },
    { ...saved, education_type: type, school_track_id: null, grade_id: null },
  ],
  [
    'a group with all of it',
    { ...newGroup, educationType: type, level, grade: { grade_id: 9, title: '3' }, school: { id: 1, name: 'Lyceum' } },
    { ...saved, education_type: type, school_track_id: 5, grade_id: 9, school_id: 1 },
  ],
  [
    'a group whose school was deleted letter by letter',
    { ...newGroup, ...none, edit: true, school: '' },
    { ...saved, education_type: null, school_track_id: null, grade_id: null, school_id: null },
  ],
  [
    'a group of an institute',
    { ...newGroup, ...none, institute: { id: 3, name: 'Lyceum' } },
    { name: 'Club', subject_id: 7, institute_id: 3, remote_image_url: null },
  ],
  ['one switch', { groupId: 1, edit: true, auto_join: false, invitation: true }, { auto_join: false }],
])('%s is sent with nothing but its own fields', (_name, group, sent) =>
  // Absent fields do not reach the server.
  expect(JSON.parse(JSON.stringify(buildGroupSettings(group)))).toEqual(sent),
);

// Type 2 and level 5 are offered, but grade 10 is not, as the level has only grade 9; so the grade
// alone stays `null`.
test("the user's own education is chosen as far as it is offered", () => {
  const user = { education_type_id: 2, school_track_id: 5, grade_id: 10, school_id: 1, school_name: 'Lyceum' };
  expect(startWithOwn(user, [type])).toEqual({
    educationType: type,
    level,
    grade: null,
    school: { id: 1, name: 'Lyceum' },
  });
  // A user without any details starts with four empty choices, not with undefined ones.
  expect(startWithOwn({}, [type])).toEqual(none);
});
