/*
 * Describes, for each kind of user, what to show when nothing is recent: texts, an illustration
 * and the names of up to two actions. It is plain data without handlers; `FirstSteps` maps the
 * action names to what they do.
 */
import type { Translate } from '../../core/translation/keys.ts';
import type { DashboardUserKind } from '../records.ts';

/**
 * Each name needs a handler in the `run` record of `FirstSteps`.
 */
export type EmptyStateAction = 'selectSubject' | 'createList' | 'createGroup' | 'searchBook';
interface RecentEmptyState {
  title: string;
  description: string;
  illustration: 'jetpack' | 'teacher';
  /** Only shown with an action. */
  btnTitle: string;
  /**
   * Missing for a non-school student, whose main button thus has nothing to run.
   */
  btnAction?: EmptyStateAction;
  hideIcon?: boolean;
  extraBtnIcon: 'add' | 'search';
  extraBtnTitle: string;
  extraBtnAction: EmptyStateAction;
  /**
   * The extra fields above are required even when this is false, as for a school student, whose
   * icon, title and action are filled in but not asked to be shown.
   */
  showExtraBtn: boolean;
}

/** The invitation to a user without recent items; undefined for an unknown kind of user. */
export function getRecentEmptyState(t: Translate, kind: DashboardUserKind | undefined): RecentEmptyState | undefined {
  // There is no default case: a kind that is undefined, or one that matches no case, runs past the
  // switch and gives undefined, for which `FirstSteps` renders nothing.
  switch (kind) {
    case 'school-student':
      return {
        title: t('recent_lists.empty_state.school_student.title'),
        description: t('recent_lists.empty_state.school_student.description'),
        illustration: 'jetpack',
        btnTitle: t('recent_lists.empty_state.school_student.btnTitle'),
        btnAction: 'selectSubject',
        hideIcon: true,
        extraBtnIcon: 'add',
        extraBtnTitle: t('recent_lists.empty_state.school_student.extraBtnTitle'),
        extraBtnAction: 'createList',
        showExtraBtn: false,
      };
    case 'non-school-student':
      return {
        title: t('recent_lists.empty_state.non_school_student.title'),
        description: t('recent_lists.empty_state.non_school_student.description'),
        illustration: 'jetpack',
        btnTitle: t('recent_lists.empty_state.non_school_student.btnTitle'),
        extraBtnIcon: 'search',
        extraBtnTitle: t('recent_lists.empty_state.non_school_student.extraBtnTitle'),
        extraBtnAction: 'searchBook',
        showExtraBtn: true,
      };
    case 'school-teacher':
    case 'non-school-teacher': {
      // Both kinds of teacher create a group with the main button and differ in the extra one: at
      // school it adds by way of the subjects, otherwise it searches for a book.
      const isAtSchool = kind === 'school-teacher';
      // `as const` keeps the type to the two possible strings, where a plain template would widen
      // to `string`; the keys made from it can then be checked. For "school-teacher" the title key
      // becomes `recent_lists.empty_state.school_teacher.title`.
      const texts = `recent_lists.empty_state.${isAtSchool ? 'school_teacher' : 'non_school_teacher'}` as const;
      return {
        title: t(`${texts}.title`),
        description: t(`${texts}.description_2`),
        illustration: 'teacher',
        btnTitle: t(`${texts}.btnTitle`),
        btnAction: 'createGroup',
        extraBtnIcon: isAtSchool ? 'add' : 'search',
        extraBtnTitle: t(`${texts}.extraBtnTitle`),
        extraBtnAction: isAtSchool ? 'selectSubject' : 'searchBook',
        showExtraBtn: true,
      };
    }
  }
}
