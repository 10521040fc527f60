/*
 * Puts together the sections that the practice menu offers, depending on whether the user is a
 * teacher.
 */
import { useSelector } from 'react-redux';
import { selectIsTeacher } from '../../../core/user/selectors.ts';
import { CreatedMenuSection } from './CreatedMenuSection.tsx';
import { FoldersMenuSection } from './FoldersMenuSection.tsx';
import { GroupsMenuSection } from './GroupsMenuSection.tsx';
import { SubjectsMenuSection } from './SubjectsMenuSection.tsx';
import type { PracticeSection } from './sections.ts';

/** Teachers have a menu of their own for their groups. */
export const groupSections: readonly PracticeSection[] = [{ type: 'groups', body: GroupsMenuSection }];

/**
 * For teachers the groups are marked as hidden, not left out. The menu remembers the chosen
 * section by its index, so 'created' stays at 2 whether or not the groups show.
 */
export function usePracticeSections(): readonly PracticeSection[] {
  const isTeacher = useSelector(selectIsTeacher);
  return [
    { type: 'subjects', body: SubjectsMenuSection },
    { type: 'groups', body: GroupsMenuSection, hide: isTeacher },
    { type: 'created', body: CreatedMenuSection },
    { type: 'folders', body: FoldersMenuSection },
  ];
}
