/*
 * Shows the dropdowns for the subject of a question and for its topic. The lists and their loading
 * flags come from the store, while the choice and its handlers come in as props from
 * `useQuestionSubject`. The topic field appears once the store has chapters.
 */
import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Dropdown } from '../../../ui/dropdowns/Dropdown.tsx';
import { Spinner } from '../../../ui/kit/base/Spinner.tsx';
import { selectQuestionDialog } from './reducer.ts';
import type { useQuestionSubject } from './useQuestionSubject.ts';

/**
 * Taken from the hook's result, so that the dialog can spread that result whole and both stay in
 * step.
 */
type SubjectFieldsProps = ReturnType<typeof useQuestionSubject>;

/** The subject of a question, and its topic where the subject has any. */
export function SubjectFields({ subject, topic, chooseSubject, chooseTopic }: SubjectFieldsProps) {
  const { t } = useTranslation();
  const { subjects, loadingSubjects, chapters, loadingTopics } = useSelector(selectQuestionDialog);
  // The dropdown knows two levels, the chapters three, so the middle one is flattened:
  // subcategories with topics [a, b] and [c] become one section with [a, b, c]. The array stays
  // the same until the chapters change.
  const sections = useMemo(
    () =>
      chapters.map(({ name, subcategories }) => ({
        section: name,
        body: subcategories.flatMap(({ topics }) => topics),
      })),
    [chapters],
  );
  // `as const` keeps values such as 'form' literal types; as plain strings they could not be
  // spread into props that accept certain words only.
  const shared = {
    type: 'form',
    color: 'grey',
    floatingLabel: true,
    menuHeight: '320px',
    withSearch: true,
    searchFocusOnMount: true,
  } as const;
  const subjectLabel = t('modals.question_modal.subject_field_placeholder');
  const topicLabel = t('modals.question_modal.chapter_field_placeholder');
  return (
    <div className="question-subject-fields" aria-busy={loadingSubjects || loadingTopics}>
      <Dropdown
        {...shared}
        label={subjectLabel}
        drawerTitle={subjectLabel}
        loading={loadingSubjects}
        options={subjects}
        optionTitleKey="name"
        optionImageKey="icon_url"
        optionFlagKey="locale"
        fallbackOption={subjects.find(({ fallback }) => fallback)}
        value={subject}
        onChange={chooseSubject}
      />
      {loadingTopics && <Spinner />}
      {sections.length > 0 && (
        <Dropdown
          {...shared}
          nested
          label={topicLabel}
          drawerTitle={topicLabel}
          searchPlaceholder={`${t('modals.question_modal.search_in')} ${subject?.name}`}
          options={sections}
          optionSectionKey="section"
          optionSectionBodyKey="body"
          value={topic}
          onChange={chooseTopic}
        />
      )}
    </div>
  );
}
