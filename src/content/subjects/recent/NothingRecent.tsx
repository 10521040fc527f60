/*
 * Fills one empty state in two ways, depending on whether the subject has books available. With
 * books, the main button leads to choosing one and the create menu opens from a mere link. Without
 * them, the main button gets no handler, the create button keeps its default look and an extra
 * button leads to the search page.
 */
import { useSelector } from 'react-redux';
import { navigate } from '../../../core/addresses/navigation.ts';
import { BRAND_NAME } from '../../../core/settings.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { selectIsTeacher } from '../../../core/user/selectors.ts';
import { CreateMenu } from '../../../lists/shared/CreateMenu.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { EmptyState } from '../../../ui/cards/EmptyState.tsx';
import { createListIcon } from '../../../ui/pictures/illustrations.ts';
import type { Subject } from '../../records.ts';
import { useSubjectActions } from '../useSubjectActions.ts';

/** The invitation to begin with a subject: with a book where there are any, else with a list or a quiz. */
export function NothingRecent({ subject }: { subject: Subject }) {
  const { t } = useTranslation();
  const isTeacher = useSelector(selectIsTeacher);
  const { createList, createQuiz, goToSelectBook } = useSubjectActions(subject);
  // A subject may lack an illustration; the general picture for creating a list then stands in.
  const { name: subjectName, illustration_url, books_available: hasBooks } = subject;
  // Both descriptions take these names, while the title needs just the subject's. The role of the
  // user matters only where there are books: a teacher then gets the context `with_books_teacher`,
  // but without books teachers and students read the same text.
  const names = { brandName: BRAND_NAME, subjectName };
  return (
    <EmptyState
      image={illustration_url ?? createListIcon}
      title={
        hasBooks
          ? t('subject_details.empty_state.recent_tab_title', { subjectName, context: 'with_books' })
          : t('subject_details.empty_state.recent_tab_title', { subjectName })
      }
      description={
        hasBooks
          ? t('subject_details.empty_state.recent_tab_description', {
              ...names,
              context: isTeacher ? 'with_books_teacher' : 'with_books_student',
            })
          : t('subject_details.empty_state.recent_tab_description', names)
      }
      btnTitle={t('subject_details.btn_add_books')}
      handleOnClick={hasBooks && goToSelectBook}
      customAction={
        <CreateMenu
          createList={createList}
          createQuiz={createQuiz}
          button={
            <Button
              {...(hasBooks ? { type: 'link', color: 'purple' } : {})}
              btnType="button"
              tabIndex={0}
              iconName="add"
              title={t('subject_details.btn_create')}
            />
          }
        />
      }
      showExtraBtn={!hasBooks}
      extraBtnIcon="search"
      extraBtnTitle={t('subject_details.btn_search_exercise')}
      extraBtnOnClick={() => navigate('/search')}
    />
  );
}
