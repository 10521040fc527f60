/*
 * Draws one row of the question list: a link with number, title and summary, a dot for the state,
 * and the menu of `QuestionOptions` beside the link. Whether a row is selected follows from the
 * address and not from the question in the store. Only the end of the pathname is compared, so a
 * language prefix before it does not matter. A click therefore changes the address and then asks
 * for the question, which arrives through the store.
 */
import type { MouseEvent } from 'react';
import { useSelector, useStore } from 'react-redux';
import { selectLocation, type WithRouter } from '../../../core/addresses/history.ts';
import { navigateReplace } from '../../../core/addresses/navigation.ts';
import { escapeHtml } from '../../../core/text/html.ts';
import { localizePath } from '../../../core/translation/languages.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { RouterLink } from '../../../ui/buttons/RouterLink.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import type { DragItemProps } from '../../../ui/kit/scrolling/DragAndDrop.tsx';
import { RichText } from '../../../ui/richText/RichText.tsx';
import { getQuizQuestion } from '../actions.ts';
import { isIncomplete } from '../bottomBar/quizStatus.ts';
import { getQuizEditorPath } from '../editorPath.ts';
import { isBlankHtml, unwrapParagraph } from '../questions/questionText.ts';
import type { QuestionSummary } from '../records.ts';
import { selectQuizEditor, type WithQuizEditor } from '../reducer.ts';
import { QuestionOptions } from './QuestionOptions.tsx';

/**
 * The drag props are optional because `QuestionsPanel` writes the element without them and leaves
 * them to `DragAndDrop`. Hence the default for `index` and the check for missing `data`.
 */
interface QuestionItemProps extends Partial<DragItemProps<QuestionSummary>> {
  quizId: string;
  isQuizPublished: boolean;
  onCopied: (id?: number) => void;
}

/** A question in the list of its quiz. */
export function QuestionItem({ data, index = 0, quizId, isQuizPublished, onCopied }: QuestionItemProps) {
  const { t } = useTranslation();
  const { dispatch, getState } = useStore<WithQuizEditor>();
  // Each looks for itself, so that opening another question draws two rows and not all.
  const isOpen = useSelector((state: WithRouter) =>
    selectLocation(state).pathname.endsWith(getQuizEditorPath(quizId, data?.id)),
  );
  // Stands after the hooks, which React needs in the same order at each drawing. The panel hands
  // over its whole list, so hidden questions are left out here.
  if (!data || data.hide) return null;
  const { id, title, question, icon_name, status } = data;
  const isDeleted = status === 'marked_for_deletion';
  const open = (event: MouseEvent) => {
    // Its own history entry would make Back go through all questions.
    event.preventDefault();
    // Read at the click, since the row does not subscribe to these two and values from its last
    // drawing could be old.
    const { loadingQuestion, selectedQuestion } = selectQuizEditor(getState());
    // One that could not be loaded is asked for again.
    if (isOpen && (loadingQuestion || selectedQuestion)) return;
    // The address goes first: `isOpen` follows from it, so the row is marked while its question is
    // still loading.
    navigateReplace(getQuizEditorPath(quizId, id));
    dispatch(getQuizQuestion(id));
  };
  // `index` counts from 0 and the reader from 1, so the row with index 0 is called question 1,
  // here as in the link and the dot.
  const place = t('admin_quiz_editor.question_title', { questionTitle: index + 1 });
  return (
    <div className={joinClasses('quiz-question-item', isOpen && 'selected', isDeleted && 'deleted')}>
      {/* A link, since a button would not let the item be dragged. */}
      <RouterLink
        to={localizePath(getQuizEditorPath(quizId, id))}
        className="question-link"
        draggable={false}
        aria-current={isOpen}
        onClick={open}
      >
        <Icon name={icon_name} />
        <span className="question-texts">
          <span className="question-title">
            {`${index + 1}. `}
            {isBlankHtml(title) ? '...' : <RichText as="span" html={unwrapParagraph(title)} hasFormulas />}
            {isDeleted && <em>{t('general.deleted')}</em>}
          </span>
          <RichText as="span" className="question-summary" html={escapeHtml(question ?? '')} hasFormulas />
        </span>
        <StatusDot question={data} place={index + 1} isQuizPublished={isQuizPublished} />
      </RouterLink>
      <QuestionOptions question={data} title={place} onCopied={onCopied} />
    </div>
  );
}

/** Red: something is missing. Blue: changed since the quiz was published, and not played yet. */
function StatusDot(props: { question: QuestionSummary; place: number; isQuizPublished: boolean }) {
  const { question, place, isQuizPublished } = props;
  const { t } = useTranslation();
  const { edited_after_quiz_publish, status } = question;
  // A draft alone is no news in a quiz where nothing has been published; there it gets no blue
  // dot. With `isQuizPublished` it does, and `edited_after_quiz_publish` is enough by itself.
  const isChanged = edited_after_quiz_publish || (isQuizPublished && status === 'draft');
  // Incomplete comes first, so a question that is both incomplete and changed shows only the red
  // dot. `place` already counts from 1: the third row gives the text `question_numbers: 3`, with a
  // count of 1 as it speaks of one question.
  const [look, meaning] = isIncomplete(question)
    ? ['incomplete', t('admin_quiz_editor.validation_text', { count: 1, question_numbers: place })]
    : ['changed', isChanged && t('general.unpublished')];
  // For a complete, unchanged question `meaning` is falsy, and React draws nothing for false, null
  // or undefined.
  return meaning && <span className={`status-dot ${look}`} role="img" aria-label={meaning} title={meaning} />;
}
