/*
 * Shows a picture and a text for a quiz without questions, with `AddQuestion` as the action. The
 * props pass through unchanged except `isMain`, which stands after the spread and so wins over a
 * given value.
 */
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { EmptyState } from '../../../ui/cards/EmptyState.tsx';
import { pointerTestIcon } from '../../../ui/pictures/illustrations.ts';
import { AddQuestion, type AddQuestionProps } from './AddQuestion.tsx';

/** Invites to write the first question. */
export function EmptyQuiz(props: AddQuestionProps) {
  const { t } = useTranslation();
  return (
    <EmptyState
      image={pointerTestIcon}
      title={t('admin_quiz_editor.empty_state.title')}
      description={t('admin_quiz_editor.empty_state.description')}
      customAction={<AddQuestion {...props} isMain />}
    />
  );
}
