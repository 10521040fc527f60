/*
 * Loads the questions of a quiz and draws them between a header and the button to add another. The
 * effect dispatches the request, the quiz comes back through the store as `quizQuestionsPanel`,
 * and until then a skeleton is shown. Adding and copying share the callback `showNew`, which
 * brings the new question into sight. A new order is dispatched from here, while each row handles
 * its own opening and menu.
 */
import { useCallback, useEffect, useEffectEvent, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { goBack, navigateReplace } from '../../../core/addresses/navigation.ts';
import { isNarrowerThan } from '../../../core/device/platform.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Skeleton } from '../../../ui/kit/base/Skeleton.tsx';
import { SkeletonList } from '../../../ui/kit/base/SkeletonList.tsx';
import { DragAndDrop } from '../../../ui/kit/scrolling/DragAndDrop.tsx';
import { changeQuestionPosition, getQuizQuestionsPanel } from '../actions.ts';
import { getQuizEditorPath, roomForBothWidth } from '../editorPath.ts';
import { selectQuizEditor } from '../reducer.ts';
import { AddQuestion } from './AddQuestion.tsx';
import { EmptyQuiz } from './EmptyQuiz.tsx';
import { QuestionItem } from './QuestionItem.tsx';
import { QuizMenu, useQuizSettings } from './QuizMenu.tsx';
import './questionsPanel.css';

interface QuestionsPanelProps {
  quizId: string;
  questionId: string | undefined;
}

/** The questions of the quiz in their order. */
export function QuestionsPanel({ quizId, questionId }: QuestionsPanelProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { quizQuestionsPanel: quiz, loadingQuestionsPanel } = useSelector(selectQuizEditor);
  // An effect event reads the latest `questionId` without being a dependency. So opening another
  // question does not load the list again; only another `quizId` does.
  const load = useEffectEvent(() => dispatch(getQuizQuestionsPanel({ id: quizId, questionId })));
  useEffect(() => {
    if (quizId) load();
  }, [quizId]);

  const list = useRef<HTMLDivElement>(null);
  // Serves both added and copied questions. The scrolling runs in a timer, by which time the panel
  // may have gone; hence the `?.` on the list.
  const showNew = useCallback(
    (id?: number) => {
      // Where there is no room for list and question side by side, the address moves on to the new
      // question. On wider screens it is left alone here.
      if (isNarrowerThan(roomForBothWidth)) navigateReplace(getQuizEditorPath(quizId, id));
      // Only the next drawing has the new question.
      setTimeout(() => list.current?.scrollTo({ top: list.current.scrollHeight, behavior: 'smooth' }));
    },
    [quizId],
  );
  // Has to stand before the early return below, as hooks must run at each drawing. That is why it
  // accepts a quiz that is still null.
  const openSettings = useQuizSettings(quiz);
  const back = (
    <Button
      type="icon-link"
      btnType="button"
      iconName="arrow-back"
      tabIndex={0}
      aria-label={t('general.back')}
      onClick={goBack}
    />
  );
  // The flag counts even if the store still has a quiz, so loading again shows the skeleton
  // instead of the former list.
  if (loadingQuestionsPanel || !quiz)
    return (
      <aside className="questions-panel" aria-busy="true">
        <header>
          {back}
          <Skeleton type="title" />
        </header>
        <div className="questions-list">
          <SkeletonList count={4} wrapperClassName="quiz-question-item" />
        </div>
      </aside>
    );

  // One question is enough. With the states draft, draft and active this is true, and both drafts,
  // if complete, get the blue dot in `StatusDot`; with drafts only, none edited after publishing,
  // it is false.
  const isPublished = quiz.questions.some(
    ({ status, edited_after_quiz_publish }) => status === 'active' || edited_after_quiz_publish,
  );
  // In the list below, `oldPosition` counts from 1: a question found at index 2 of `before` had
  // position 3. It is looked up in the order before the move, and its number is made a string
  // because `DragAndDrop` gives the id as one.
  return (
    <aside className="questions-panel">
      <header>
        {back}
        <h1>
          <button type="button" onClick={openSettings}>
            {quiz.title || quiz.name}
          </button>
          <small>{quiz.subject?.name}</small>
        </h1>
        <QuizMenu quiz={quiz} />
      </header>
      {/* The button to add a question follows the list, and stays in sight below a long one. */}
      <div ref={list} className="questions-list">
        <DragAndDrop
          list={quiz.questions}
          onChange={(id, position, before) =>
            dispatch(
              changeQuestionPosition({
                questionId: id,
                position,
                oldPosition: before.findIndex((question) => String(question.id) === id) + 1,
              }),
            )
          }
          listComponent={<QuestionItem quizId={quizId} isQuizPublished={isPublished} onCopied={showNew} />}
        />
        <AddQuestion quiz={quiz} onAdded={showNew} />
        {quiz.questions.length === 0 && <EmptyQuiz quiz={quiz} onAdded={showNew} />}
      </div>
    </aside>
  );
}
