/*
 * Shows `MadeLists` narrowed to one subject, with its own texts and picture for the empty state.
 * Creating goes through `useSubjectActions`, as in the subject's menu, so both places start it
 * alike.
 */
import { useMemo } from 'react';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { MadeLists } from '../../lists/shared/MadeLists.tsx';
import { getListSortOptions } from '../../lists/shared/sorting.ts';
import { createListIcon } from '../../ui/pictures/illustrations.ts';
import type { Subject } from '../records.ts';
import { useSubjectActions } from './useSubjectActions.ts';

/** The user's own lists and quizzes of a subject. */
export function SubjectCreatedTab({ subject }: { subject: Subject }) {
  const { t } = useTranslation();
  const { createList, createQuiz } = useSubjectActions(subject);
  // Is built again only when `t` changes, so `MadeLists` gets the same array on other renders.
  const sortOptions = useMemo(() => getListSortOptions(t, true), [t]);
  return (
    <MadeLists
      subjectId={subject.id}
      emptyStateTitle={t('subject_details.empty_state.create_tab_title', { subjectName: subject.name })}
      emptyStateDescription={t('subject_details.empty_state.create_tab_description')}
      emptyStateImg={createListIcon}
      createList={createList}
      createQuiz={createQuiz}
      sortOptions={sortOptions}
      withoutHeader
    />
  );
}
