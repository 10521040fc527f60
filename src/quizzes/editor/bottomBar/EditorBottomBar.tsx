/*
 * Draws the bar under the editor: whether the work is saved, which questions lack something, and
 * the buttons for preview and publishing. All of it is worked out on each render from the editor's
 * state, the outbox and the list of questions, so the bar keeps no state of its own. Preview and
 * publishing leave as actions. What is unsent or incomplete blocks publishing.
 */
import { useDispatch, useSelector } from 'react-redux';
import { timeAgo } from '../../../core/dates/dates.ts';
import { selectIsAllSent } from '../../../core/outbox/reducer.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Dropdown } from '../../../ui/dropdowns/Dropdown.tsx';
import { MenuEntry } from '../../../ui/dropdowns/MenuEntry.tsx';
import { Spinner } from '../../../ui/kit/base/Spinner.tsx';
import { useMinutes } from '../../../ui/kit/base/useMinutes.ts';
import { DropdownSection, DropdownSectionTitle } from '../../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import { previewQuiz, publishQuiz, sendKeptQuestion } from '../actions.ts';
import type { EditedQuiz } from '../records.ts';
import { selectQuizEditor } from '../reducer.ts';
import { canPreview, findRefusal, hasChanged, joinNumbers, listIncomplete, listStreams } from './quizStatus.ts';
import './editorBottomBar.css';

/** Whether all is saved and complete, and the ways to try and to publish the quiz. */
export function EditorBottomBar() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const editor = useSelector(selectQuizEditor);
  const { quizQuestionsPanel: quiz, changingData, loadingUpdate, loadingPublish } = editor;
  const isAllSent = useSelector(selectIsAllSent(sendKeptQuestion));
  // Has to come after the hooks, since React needs them to run in the same order on each render.
  if (!quiz) return <footer className="quiz-editor-bar" />;
  const { questions } = quiz;
  // Places in the list, not ids: a complete question followed by an unfinished one gives [2].
  const incomplete = listIncomplete(questions);
  // Any one of these is enough to show the spinner and lock the publish button.
  const isUnsent = changingData || loadingUpdate || !isAllSent;
  // Refusals of questions marked for deletion do not count, as `findRefusal` skips those.
  const isRefused = findRefusal(questions, editor.refusals) !== undefined;
  // If each question is "active" and none was refused, there is nothing to publish and the button
  // stays disabled.
  return (
    <footer className="quiz-editor-bar">
      <SaveStatus hasQuestions={questions.length > 0} isUnsent={isUnsent} isRefused={isRefused} />
      {incomplete.length > 0 && (
        <p className="incomplete-questions">
          {t('admin_quiz_editor.validation_text', {
            count: incomplete.length,
            question_numbers: joinNumbers(incomplete, t('general.and')),
          })}
          <span className="status-dot incomplete" />
        </p>
      )}
      <div className="quiz-editor-buttons">
        {canPreview(questions) && <Preview quiz={quiz} />}
        <Button
          color="green"
          btnType="button"
          tabIndex={0}
          title={t('general.publish')}
          loading={loadingPublish}
          // Whoever wants to publish what was refused is told why that is impossible.
          disabled={isUnsent || incomplete.length > 0 || !(hasChanged(questions) || isRefused)}
          onClick={() => dispatch(publishQuiz({ id: quiz.id }))}
        />
      </div>
    </footer>
  );
}

/**
 * Tells how far saving has come. Unsent work goes first, so a time of saving never shows beside
 * changes that are still on their way.
 */
function SaveStatus({ hasQuestions, isUnsent, isRefused }: Record<'hasQuestions' | 'isUnsent' | 'isRefused', boolean>) {
  const { t } = useTranslation();
  const { updatedAt } = useSelector(selectQuizEditor);
  // The current time comes from a hook, so that the text can age while nothing else changes.
  const now = useMinutes();
  if (isUnsent)
    return (
      <p className="save-status" role="status">
        <Spinner />
        {t('admin_quiz_editor.updating')}
      </p>
    );
  // After a refusal a time would claim that all was saved. The empty paragraph keeps its role,
  // because screen readers announce text more reliably in a status region that already exists.
  if (updatedAt === null || isRefused) return <p className="save-status" role="status" />;
  // Compared with the translated "just now" below, so `timeAgo` has to give exactly that text for
  // a fresh save.
  const time = timeAgo(updatedAt, now);
  return (
    // Read out when it has been saved, not each minute.
    <p className="save-status" role={time === t('general.just_now') ? 'status' : undefined}>
      {hasQuestions
        ? t('admin_quiz_editor.bottom_bar_update_title', { time })
        : t('admin_quiz_editor.bottom_bar_description')}
    </p>
  );
}

/**
 * Offers the whole quiz or one level of it. Only levels that still have a question after the next
 * publishing are listed.
 */
function Preview({ quiz }: { quiz: EditedQuiz }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const streams = listStreams(quiz);
  // Without a `streamId` the preview is not limited to one level.
  const previewAll = () => dispatch(previewQuiz({ quizId: quiz.id }));
  // Shared by the plain button and the head of the menu. `as const` keeps the literal types, which
  // would otherwise widen to string.
  const button = {
    type: 'link',
    btnType: 'button',
    color: 'purple',
    iconName: 'play-circle-filled',
    tabIndex: 0,
    title: t('general.preview'),
  } as const;
  // With no levels to choose from, the button starts the preview itself and no menu is needed.
  if (!streams.length) return <Button {...button} onClick={previewAll} />;
  return (
    <Dropdown
      menuPosition="top"
      menuHeight="auto"
      drawerTitle={t('general.preview')}
      closeOnSelectItem
      customHeader={<Button {...button} />}
    >
      <DropdownSection>
        <MenuEntry title={t('admin_quiz_editor.preview_all_questions')} onClick={previewAll} />
      </DropdownSection>
      <DropdownSection>
        <DropdownSectionTitle>{t('admin_quiz_editor.preview_streams_questions_title')}</DropdownSectionTitle>
        {streams.map(({ id, name }) => (
          <MenuEntry key={id} title={name} onClick={() => dispatch(previewQuiz({ quizId: quiz.id, streamId: id }))} />
        ))}
      </DropdownSection>
    </Dropdown>
  );
}
