import type { EducationType } from '../../accounts/records.ts';
import type { UserDetails } from '../../accounts/settings/records.ts';
import { findOwnEducation } from '../../accounts/shared/ownEducation.ts';
import type { Group, GroupSettings } from '../records.ts';
import type { GroupFormValues, GroupInfo, GroupToSave } from './actions.ts';

/** What is saved: only what the form or the switch holds. */
export function buildGroupSettings(group: GroupToSave): GroupSettings {
  const { title, subject, institute, level, grade, school, group_image } = group;
  const shared = { name: title, subject_id: subject?.id, remote_image_url: group_image };
  if (institute) return { ...shared, institute_id: institute.id };
  // An existing group must not keep the level and class of its former type of education.
  const none = group.edit ? null : undefined;
  return {
    ...shared,
    education_type: group.educationType,
    shared: group.shared,
    auto_join: group.auto_join,
    school_track_id: level === null ? none : level?.school_track_id,
    grade_id: grade === null ? none : grade?.grade_id,
    // A mere name is that of the school that the group has already; without any, the field was emptied.
    school_id: school === null || school === '' ? null : typeof school === 'object' ? school.id : undefined,
  };
}

/** The form for a group that exists. */
export function describeGroup(group: Group): GroupInfo {
  const { education_type: type, school_track: track, grade, institute } = group;
  return {
    edit: true,
    groupId: group.id,
    type: institute ? 'institute' : 'default',
    title: group.name,
    subject: group.subject_data ?? null,
    educationType: type ? { id: type.id, title: type.name } : null,
    level: track ? { school_track_id: track.id, title: track.name } : null,
    grade: grade ? { grade_id: grade.id, title: grade.full_name } : null,
    school: group.school?.name ?? null,
    shared: group.shared,
    auto_join: group.auto_join,
    institute: institute ?? null,
    group_image: group.normal_image ?? null,
  };
}

/** The choices with which a new group starts: the user's own. */
export function startWithOwn(
  user: UserDetails,
  types: readonly EducationType[],
): Pick<GroupFormValues, 'educationType' | 'level' | 'grade' | 'school'> {
  const { school_id: id, school_name: name } = user;
  return { ...findOwnEducation(user, types), school: id && name ? { id, name } : (name ?? null) };
}

/** A group knows only the names of its type and level, not what belongs to them. */
export const findLevels = (types: readonly EducationType[], type?: { id: number } | null) =>
  types.find(({ id }) => id === type?.id)?.options ?? [];
export const findGrades = (levels: ReturnType<typeof findLevels>, level?: { school_track_id: number } | null) =>
  levels.find(({ school_track_id }) => school_track_id === level?.school_track_id)?.options ?? [];
