/*
 * Provides the menu of the quiz and the hook that opens its settings, which the title in the panel
 * uses too. The settings dialog gets the present fields and a callback, which merges what was
 * saved into the quiz of the panel, so the list need not be loaded again. Removal is handed to a
 * confirmation, and `useChange` tells the menu when to show that it is busy.
 */
import { useDispatch, useStore } from 'react-redux';
import { getSupportLink } from '../../../core/addresses/links.ts';
import { openOutside } from '../../../core/device/platform.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { useConfirmation } from '../../../ui/dialogs/confirmation/useConfirmation.ts';
import { IconMenu } from '../../../ui/dropdowns/IconMenu.tsx';
import { MenuEntry } from '../../../ui/dropdowns/MenuEntry.tsx';
import { useChange } from '../../../ui/kit/base/useChange.ts';
import { DropdownSection } from '../../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import { toggleManageQuizModal } from '../../actions.ts';
import { deleteQuiz } from '../../details/actions.ts';
import { getQuizQuestionsPanelSuccess } from '../actions.ts';
import type { EditedQuiz } from '../records.ts';
import { selectQuizEditor, type WithQuizEditor } from '../reducer.ts';

/** Opens the dialog with the title, subject and topics of the quiz. */
export function useQuizSettings(quiz: EditedQuiz | null) {
  // The store itself is needed because the callback below runs long after the drawing and must
  // read the quiz as it is by then.
  const { dispatch, getState } = useStore<WithQuizEditor>();
  return () => {
    // The panel calls the hook before its quiz has loaded; until then, opening does nothing.
    if (!quiz) return;
    const { id, description, name, title, shared, subject, topics, topic_ids } = quiz;
    // Two names shift here: the dialog's `topic_ids` takes the quiz's `topics`, and its
    // `selected_topic_ids` takes the quiz's `topic_ids`.
    dispatch(
      toggleManageQuizModal({
        open: true,
        editId: id,
        editData: { description, name, title, shared, subject, topic_ids: topics, selected_topic_ids: topic_ids },
        callback: (saved) => {
          const current = selectQuizEditor(getState()).quizQuestionsPanel;
          // Another quiz may be in the panel by now, or none. Merging then would put the title and
          // topics of one quiz over the questions of another.
          if (current?.id !== saved.id) return;
          const topicIds = saved.topics.map((topic) => topic.id);
          // The order of the spreads matters: saved fields replace the present ones, and what
          // `saved` lacks stays. `topic_ids` is set last from the saved topics, so topics 4 and 9
          // give [4, 9]; otherwise the next opening could select the former ones.
          dispatch(getQuizQuestionsPanelSuccess({ ...current, ...saved, topic_ids: topicIds }));
        },
      }),
    );
  };
}

export function QuizMenu({ quiz }: { quiz: EditedQuiz }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const confirm = useConfirmation();
  const openSettings = useQuizSettings(quiz);
  const { isChanging, begin } = useChange();
  const remove = () =>
    confirm({
      title: t('general.are_you_sure'),
      description: t('quiz_details.delete_confirm_description'),
      // `begin` is called on confirming and not when the dialog opens, so a cancelled removal
      // never starts a change. What it returns goes along with the action.
      onConfirm: () => dispatch(deleteQuiz({ id: quiz.id }, begin())),
    });
  return (
    <IconMenu icon="more-vert" tooltip={t('general.more_options')} title={quiz.title ?? ''} loading={isChanging}>
      <DropdownSection>
        <MenuEntry iconName="settings" title={t('general.settings')} onClick={openSettings} />
        <MenuEntry
          iconName="help"
          title={t('admin_quiz_editor.hiw_link')}
          onClick={() => openOutside(getSupportLink('zendesk_create_quiz_url'))}
        />
        <MenuEntry iconName="trash-can" title={t('general.remove')} onClick={remove} />
      </DropdownSection>
    </IconMenu>
  );
}
