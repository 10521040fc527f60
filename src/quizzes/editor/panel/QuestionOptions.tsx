/*
 * Builds the menu of one question from its state: reverting if it was edited, and preview, copy
 * and removal unless it is marked for deletion. Reverting and removing are handed to a
 * confirmation dialog, whereas copying is dispatched at once with `onCopied` as its callback. All
 * three are the same action, `manageQuizQuestion`, told apart by `type`.
 */
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { useConfirmation } from '../../../ui/dialogs/confirmation/useConfirmation.ts';
import { IconMenu } from '../../../ui/dropdowns/IconMenu.tsx';
import { MenuEntry } from '../../../ui/dropdowns/MenuEntry.tsx';
import { DropdownSection } from '../../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import { manageQuizQuestion, previewQuiz } from '../actions.ts';
import type { QuestionSummary } from '../records.ts';
import type { WithQuizEditor } from '../reducer.ts';

interface QuestionOptionsProps {
  question: QuestionSummary;
  title: string;
  /** Is given the number of a copy, which stands at the end of the list. */
  onCopied?: (id?: number) => void;
}

/** What can be done with a question. */
export function QuestionOptions({ question, title, onCopied }: QuestionOptionsProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const confirm = useConfirmation();
  // Comes from the store and not from a prop. While no panel is loaded it is undefined and the
  // preview is left out, since `previewQuiz` is given the numbers of both quiz and question.
  const quizId = useSelector((state: WithQuizEditor) => state.quizEditorReducer.quizQuestionsPanel?.id);
  const { id, valid, edited_after_quiz_publish: isEdited, status } = question;
  const isThere = status !== 'marked_for_deletion';
  // Avoids a menu without entries. A question marked for deletion keeps its menu only if it was
  // edited, and then with nothing but the entry to revert; one that is there and unedited has the
  // others, with the preview only if it is `valid`.
  if (!isThere && !isEdited) return null;

  // Both dialogs spread this first and add their own description and button. Removal leaves the
  // icon and colour of the button to the dialog's defaults.
  const small = { title: t('admin_quiz_editor.confirmation_modal.title'), classnames: 'small' };
  const revert = () =>
    confirm({
      ...small,
      description: t('admin_quiz_editor.confirmation_modal.revert_description'),
      submitBtnTitle: t('general.confirm'),
      submitBtnIcon: '',
      submitBtnColor: 'green',
      onConfirm: () => dispatch(manageQuizQuestion({ id, type: 'revert' })),
    });
  const remove = () =>
    confirm({
      ...small,
      description: t('admin_quiz_editor.confirmation_modal.remove_description'),
      submitBtnTitle: t('general.remove'),
      onConfirm: () => dispatch(manageQuizQuestion({ id, type: 'remove' })),
    });
  return (
    <IconMenu icon="more-vert" tooltip={t('general.more_options')} title={title}>
      <DropdownSection>
        {isEdited && (
          <MenuEntry iconName="replay" title={t('admin_quiz_editor.question_options.replay')} onClick={revert} />
        )}
        {isThere && (
          <>
            {valid && quizId !== undefined && (
              <MenuEntry
                iconName="visibility"
                title={t('admin_quiz_editor.question_options.preview')}
                onClick={() => dispatch(previewQuiz({ quizId, questionId: id }))}
              />
            )}
            <MenuEntry
              iconName="copy"
              title={t('admin_quiz_editor.question_options.duplicate')}
              onClick={() => dispatch(manageQuizQuestion({ id, type: 'duplicate', callback: onCopied }))}
            />
            <MenuEntry iconName="trash-can" title={t('general.remove')} onClick={remove} />
          </>
        )}
      </DropdownSection>
    </IconMenu>
  );
}
