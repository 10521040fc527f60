/*
 * Decides what a quiz's page offers, as plain functions of the quiz and the reader.
 * `getQuizDetailsEmptyState` goes through the cases from the most restrictive on: no questions,
 * locked, teacher, finished, under way, new. The first that fits wins, and the result names texts
 * and actions without carrying them out.
 */
import type { TextKey } from '../../core/translation/keys.ts';
import type { UserQuiz } from '../records.ts';

export type QuizAction = 'startQuiz' | 'resumeQuiz' | 'restartQuiz' | 'createLiveBattle' | 'goBack';

/**
 * `action` and `button` belong together, as do `extraAction` and `extraButton`. Without an
 * `action` there is nothing to press.
 */
interface QuizState {
  title: TextKey;
  description: TextKey;
  action?: QuizAction;
  button?: TextKey;
  /** The main button has no icon. */
  hideIcon?: boolean;
  showProgress?: boolean;
  extraAction?: QuizAction;
  extraButton?: TextKey;
}

/** In percent. Without a run under way, a finished one counts as all. */
export const getProgress = ({ exercise_id, exercises, quiz_progress_percentage = 0 }: UserQuiz) =>
  !exercise_id && exercises?.length ? 100 : quiz_progress_percentage;

/** Others cannot play it. */
export const isLocked = ({ own_quiz, shared }: UserQuiz) => !own_quiz && !shared;

/** What the quiz offers to its reader next. */
export function getQuizDetailsEmptyState(quiz: UserQuiz, isTeacher: boolean, isNative: boolean): QuizState {
  // Comes before the lock, so a private quiz without questions is reported as empty and offers no
  // way back button.
  if (quiz.questions_count === 0)
    return {
      title: 'quiz_details.empty_state.no_questions.title',
      description: 'quiz_details.empty_state.no_questions.description',
    };
  if (isLocked(quiz))
    return {
      title: 'quiz_details.empty_state.quiz_is_locked.title',
      description: 'quiz_details.empty_state.quiz_is_locked.description',
      action: 'goBack',
      button: 'quiz_details.empty_state.quiz_is_locked.primary_btn_title',
      hideIcon: true,
    };

  const progress = getProgress(quiz);
  // Both ends are excluded: a run at 0 percent is offered as a new quiz, while one at 40 is
  // resumed.
  const isUnderWay = progress > 0 && progress < 100;
  const madeBy = 'quiz_details.empty_state.no_quiz_progress.description';
  const resume = {
    title: 'quiz_details.empty_state.quiz_progress.title',
    action: 'resumeQuiz',
    button: 'quiz_details.empty_state.quiz_progress.primary_btn_title',
    showProgress: true,
  } as const;
  const playInClass = 'quiz_details.empty_state.own_quiz.primary_btn_title';
  // Teachers outside the native app do not reach the finished case below: at 100 percent they are
  // offered a battle first and a start second, as for a new quiz.
  if (isTeacher && !isNative)
    return isUnderWay
      ? { ...resume, description: madeBy, extraAction: 'createLiveBattle', extraButton: playInClass }
      : {
          title: 'quiz_details.empty_state.no_quiz_progress.title',
          description: 'quiz_details.empty_state.own_quiz.description',
          action: 'createLiveBattle',
          button: playInClass,
          extraAction: 'startQuiz',
          extraButton: 'quiz_details.empty_state.own_quiz.secondary_btn_title',
        };

  // The second button for everyone who gets past the teacher's case. It is empty in the native
  // app, so spreading it adds nothing there.
  const withFriends: Partial<QuizState> = isNative
    ? {}
    : {
        extraAction: 'createLiveBattle',
        extraButton: 'quiz_details.empty_state.own_quiz.create_friends_live_battle_btn',
      };
  // Reached by a finished run with none under way, or by a run that itself stands at 100.
  if (progress >= 100)
    return {
      title: 'quiz_details.empty_state.quiz_is_finished.title',
      description: 'quiz_details.empty_state.quiz_is_finished.description',
      action: 'restartQuiz',
      button: 'quiz_details.empty_state.quiz_is_finished.extra_btn_title',
      hideIcon: true,
      ...withFriends,
    };
  // The owner gets a variant of the text; `as const` keeps the joined key a literal that the type
  // of text keys can check.
  const description = quiz.own_quiz ? (`${madeBy}_is_owner` as const) : madeBy;
  if (isUnderWay) return { ...resume, description, ...withFriends };
  return {
    title: 'quiz_details.empty_state.no_quiz_progress.title',
    description,
    action: 'startQuiz',
    button: 'quiz_details.empty_state.no_quiz_progress.primary_btn_title',
    ...withFriends,
  };
}
