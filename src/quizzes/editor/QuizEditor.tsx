/*
 * Lays out the page on which a quiz is edited: the list of questions, the open question and the
 * bar below. The question is named twice, by the address and by the selection in the store, and
 * two effects keep these in step. One writes a new selection into the address; the other acts when
 * the screen becomes wide enough for both parts. An address without a question stands for the
 * list.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { navigateReplace } from '../../core/addresses/navigation.ts';
import type { PageProps } from '../../core/addresses/routing.ts';
import { useIsNarrowerThan } from '../../core/device/platform.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import { standsAtTop } from '../../ui/page/edges/edges.ts';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { PageMain } from '../../ui/page/PageMain.tsx';
import { WYSIWYG } from '../richText/WYSIWYG.tsx';
import { clearQuizEditor, getQuizQuestion } from './actions.ts';
import { EditorBottomBar } from './bottomBar/EditorBottomBar.tsx';
import { getQuizEditorPath, roomForBothWidth } from './editorPath.ts';
import { EmptyQuiz } from './panel/EmptyQuiz.tsx';
import { QuestionOptions } from './panel/QuestionOptions.tsx';
import { QuestionsPanel } from './panel/QuestionsPanel.tsx';
import { MissingQuestion } from './questions/MissingQuestion.tsx';
import { QuizQuestionEditor } from './questions/QuizQuestionEditor.tsx';
import type { Cursor } from './questions/useKeptCursor.ts';
import { selectQuizEditor } from './reducer.ts';
import './quizEditor.css';

/** The owner of a quiz writes its questions. On narrow screens the list and the question take turns. */
export default function QuizEditor({ parameters: { id = '', questionId } }: PageProps) {
  const dispatch = useDispatch();
  const { quizQuestionsPanel: quiz, selectedQuestion, loadingQuestion } = useSelector(selectQuizEditor);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another quiz begins with an empty editor
  useEffect(() => () => void dispatch(clearQuizEditor()), [dispatch, id]);
  // While the quiz is still being fetched.
  useEffect(() => WYSIWYG.preload(), []);

  // The address follows the selection, as after a copy. While a question loads, the address is ahead.
  const selectedId = loadingQuestion ? undefined : selectedQuestion?.id;
  const isNarrow = useIsNarrowerThan(roomForBothWidth);
  // An effect event sees the current address and width without making the effect depend on them.
  // Otherwise a change of address alone would run it, and could set the address back to the
  // question that is still selected.
  const follow = useEffectEvent(() => {
    // Whoever has gone back to the list of a narrow screen meanwhile stays there.
    const isOnList = questionId === undefined && isNarrow;
    // The address holds text and the selection a number, so 12 has to become "12" before they are
    // compared. Replacing the entry keeps these corrections out of the browser's history.
    if (!isOnList && String(selectedId) !== questionId) navigateReplace(getQuizEditorPath(id, selectedId));
  });
  useEffect(() => {
    // Undefined while a question loads or none is selected; the address is left as it is then.
    if (selectedId !== undefined) follow();
  }, [selectedId]);
  // A tablet that is turned has room for a question beside the list.
  const fillRoom = useEffectEvent(() => {
    // The first question that is not hidden. Undefined as long as there is no quiz, so nothing is
    // fetched too early.
    const first = quiz?.questions.find(({ hide }) => !hide);
    // A question that is already open only needs its address back. Otherwise the first one is
    // fetched, unless the address names one or one is on its way.
    if (selectedId !== undefined) follow();
    else if (first && questionId === undefined && !loadingQuestion) dispatch(getQuizQuestion(first.id));
  });
  // Runs on mounting and when the width crosses the limit, not when the quiz arrives.
  useEffect(() => {
    if (!isNarrow) fillRoom();
  }, [isNarrow]);

  return (
    <PageMain className={joinClasses('quiz-editor', questionId === undefined ? 'on-panel' : 'on-question')}>
      <HelmetWrapper title="titles.quiz_edit" />
      <QuestionsPanel quizId={id} questionId={questionId} />
      <section className="quiz-page-container edge-scroller">
        <QuestionHeader quizId={id} />
        <QuestionArea questionId={questionId} />
      </section>
      <EditorBottomBar />
    </PageMain>
  );
}

/** The way back to the list, on narrow screens. */
function QuestionHeader({ quizId }: { quizId: string }) {
  const { t } = useTranslation();
  const { selectedQuestion, quizQuestionsPanel } = useSelector(selectQuizEditor);
  // Without a quiz, or with a selection that is not in the list, this is -1. `question` is then
  // undefined, and the title, which would count 0, is not shown.
  const index = quizQuestionsPanel?.questions.findIndex(({ id }) => id === selectedQuestion?.id) ?? -1;
  const question = quizQuestionsPanel?.questions[index];
  const title = t('admin_quiz_editor.question_title', { questionTitle: index + 1 });
  return (
    <header ref={standsAtTop} className="quiz-question-header">
      <Button
        type="icon-link"
        btnType="button"
        iconName="arrow-back"
        tabIndex={0}
        aria-label={t('general.back')}
        onClick={() => navigateReplace(getQuizEditorPath(quizId))}
      />
      {question && (
        <>
          <h1>{title}</h1>
          <QuestionOptions question={question} title={title} />
        </>
      )}
    </header>
  );
}

/**
 * Picks what fills the question's place. The order matters: loading goes before the selection, so
 * a former question does not show while the next one is fetched.
 */
function QuestionArea({ questionId }: { questionId: string | undefined }) {
  const editor = useSelector(selectQuizEditor);
  const { loadingQuestionsPanel, loadingQuestion, quizQuestionsPanel: quiz, selectedQuestion } = editor;
  // Kept here because the editor below is built anew whenever its key changes, which would lose a
  // ref of its own.
  const cursor = useRef<Cursor>(undefined);
  if (loadingQuestionsPanel || loadingQuestion)
    return (
      <div className="quiz-question-editor" aria-hidden="true">
        <Skeleton className="title-skeleton" />
        <Skeleton type="desc" />
        <Skeleton type="desc" />
        <Skeleton type="desc" />
        <Skeleton className="field-skeleton" />
      </div>
    );
  if (selectedQuestion)
    return (
      <QuizQuestionEditor
        key={editor.openings}
        question={selectedQuestion}
        hasFormulas={Boolean(quiz?.subject?.stem_subject)}
        cursor={cursor}
      />
    );
  // Only a loaded quiz with no questions gets here as empty; without a quiz the comparison is with
  // undefined and fails.
  if (quiz?.questions.length === 0) return <EmptyQuiz quiz={quiz} />;
  // The address names a question, but none is selected. Without a number in the address nothing is
  // drawn.
  return questionId !== undefined && <MissingQuestion id={questionId} />;
}
