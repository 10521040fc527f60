/*
 * Shows what the reader can do next with a quiz and carries it out when pressed. The decision and
 * the acting are separate: `getQuizDetailsEmptyState` picks texts and up to two action names from
 * the quiz and the user, and `act` from `useQuizActions` turns a name into navigation, a live
 * battle or a new run. Related topics follow below when the quiz is playable and the user is
 * known.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { createExercise } from '../../content/questions/actions.ts';
import { TopicList } from '../../content/shared/topics/TopicList.tsx';
import { goBack, navigate } from '../../core/addresses/navigation.ts';
import { IS_NATIVE } from '../../core/device/native.ts';
import { PAGE_SOURCES } from '../../core/events/events.ts';
import { setEventSource } from '../../core/shared/actions.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { selectUser } from '../../core/user/selectors.ts';
import { useStartBattle } from '../../live/shared/useStartBattle.ts';
import { EmptyState } from '../../ui/cards/EmptyState.tsx';
import { nameWayBack } from '../../ui/page/nameWayBack.ts';
import { notFoundIcon } from '../../ui/pictures/illustrations.ts';
import type { UserQuiz } from '../records.ts';
import { getProgress, getQuizDetailsEmptyState, isLocked, type QuizAction } from './quizState.ts';

interface QuizDetailsPanelProps {
  /** Absent while it loads. */
  quiz: UserQuiz | undefined;
  isPublic?: boolean;
  setIsOpenRegisterModal?: (isOpen: boolean) => void;
}

/** The way into the quiz, and topics that fit it. */
export function QuizDetailsPanel({ quiz, ...view }: QuizDetailsPanelProps) {
  const { t } = useTranslation();
  const user = useSelector(selectUser);
  // Called before the early return below, since hooks must run in the same order on every render,
  // with or without a quiz.
  const { act, isStartingBattle } = useQuizActions(quiz, view);
  if (!quiz) return <EmptyState loading />;

  const { subject, creator } = quiz;
  // `is_teacher` may be undefined; the reader is then treated as a pupil.
  const state = getQuizDetailsEmptyState(quiz, Boolean(user.is_teacher), IS_NATIVE);
  const { action, extraAction } = state;
  // A subject marked as `fallback` gives an empty name, so its own name does not appear in the
  // texts.
  const names = { subjectName: subject?.fallback ? '' : (subject?.name ?? ''), firstName: creator?.name ?? '' };
  // Waits until `is_teacher` is defined, since the list receives it. Visitors and readers of a
  // locked quiz get no topics.
  const withTopics = !isLocked(quiz) && !view.isPublic && user.is_teacher !== undefined;
  return (
    <>
      <EmptyState
        image={isLocked(quiz) ? notFoundIcon : subject?.illustration_url}
        title={t(state.title, names)}
        description={t(state.description, names)}
        btnTitle={state.button && t(action === 'goBack' ? nameWayBack(state.button) : state.button)}
        btnIcon="play-circle-filled"
        btnColor="green"
        hideIcon={state.hideIcon}
        btnLoading={isStartingBattle && action === 'createLiveBattle'}
        handleOnClick={action && (() => act(action))}
        showProgress={state.showProgress}
        progress={getProgress(quiz)}
        showExtraBtn={extraAction !== undefined}
        extraBtnTitle={state.extraButton && t(state.extraButton)}
        extraBtnIcon="play-circle-filled"
        extraBtnLoading={isStartingBattle && extraAction === 'createLiveBattle'}
        extraBtnOnClick={extraAction && (() => act(extraAction))}
      />
      {withTopics && quiz.related_topics && (
        <TopicList
          topics={quiz.related_topics}
          isLinkedToTopics={quiz.related_topics_type === 'linked'}
          isQuiz
          subject={subject}
          isTeacher={user.is_teacher}
          gradeInfo={user.formatted_grade}
          isSubjectHasTopics={subject?.has_topics}
          {...view}
        />
      )}
    </>
  );
}

function useQuizActions(quiz: UserQuiz | undefined, view: Omit<QuizDetailsPanelProps, 'quiz'>) {
  const dispatch = useDispatch();
  const { startBattle, isStarting: isStartingBattle } = useStartBattle();
  // Covers the time between asking for a new run and its callback. Battles keep their own flag in
  // `useStartBattle`.
  const [isStarting, setIsStarting] = useState(false);
  // The order of the checks matters. Visitors get the sign-up dialog whatever they press, and
  // going back or starting a battle must be settled before the run under way is considered, or
  // those buttons would open the run instead.
  const act = (action: QuizAction) => {
    if (view.isPublic) return view.setIsOpenRegisterModal?.(true);
    if (!quiz) return;
    const { id: user_quiz_id, exercise_id } = quiz;
    if (action === 'goBack') return goBack();
    if (action === 'createLiveBattle') return startBattle({ locked: false, user_quiz_id });
    // Start, resume and restart all end up here, and the run decides, not the name of the action:
    // with `exercise_id` 9 the reader goes to "/exercise/9/quiz", and without one a new run is
    // created.
    if (exercise_id) return navigate(`/exercise/${exercise_id}/quiz`);
    // A second press would begin a second run.
    if (isStarting) return;
    setIsStarting(true);
    const source = PAGE_SOURCES.QUIZ_DETAILS;
    dispatch(setEventSource({ eventSource: source }));
    // `as const` keeps the stage as the literal 'user_quiz' instead of widening it to any string.
    const createData = { exercise: { stage: 'user_quiz', user_quiz_id }, source } as const;
    dispatch(createExercise({ createData, callback: () => setIsStarting(false) }));
  };
  return { act, isStartingBattle };
}
