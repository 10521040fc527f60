/*
 * Shows one of two empty states, depending on `hasQuestionFailed` in the store. After a failure it
 * also waits for the browser's `online` event and then dispatches `getQuizQuestion` for the same
 * id.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { EmptyState } from '../../../ui/cards/EmptyState.tsx';
import { notFoundIcon } from '../../../ui/pictures/illustrations.ts';
import { getQuizQuestion } from '../actions.ts';
import { selectQuizEditor } from '../reducer.ts';

/** In place of a question that does not exist, or that could not be loaded and is asked for again. */
export function MissingQuestion({ id }: { id: string }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { hasQuestionFailed } = useSelector(selectQuizEditor);
  useEffect(() => {
    // A question that does not exist is not asked for again when the connection returns, so no
    // listener is added for it.
    if (!hasQuestionFailed) return;
    const retry = () => dispatch(getQuizQuestion(id));
    window.addEventListener('online', retry);
    // Without this, a change of `id` would leave the old listener behind, still asking for the
    // previous question.
    return () => window.removeEventListener('online', retry);
  }, [dispatch, id, hasQuestionFailed]);
  if (hasQuestionFailed)
    return <EmptyState image={notFoundIcon} title={t('modals.copy_list_modal.notification_error')} />;
  return (
    <EmptyState
      image={notFoundIcon}
      title={t('admin_quiz_editor.no_question_state.title')}
      description={t('admin_quiz_editor.no_question_state.description')}
    />
  );
}
