/*
 * Picks the bar below a question from its kind and phase, and translates its buttons into run
 * events. Questions answered in the mind return early with bars of their own, first to reveal the
 * word and then to judge it. The others share one container whose class follows the phase. The
 * handlers passed down only call `send`; the bar changes when the run comes back with a new phase.
 */
import { escapeHtml } from '../../../core/text/html.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import type { RunEvent } from '../../run/practiceRun.ts';
import {
  getAnswer,
  getSettings,
  getTimeToNext,
  isBlocked,
  isFlashCard,
  isInYourMind,
  minTimeToNextMs,
  type RunState,
} from '../../run/runState.ts';
import { CheckBottomBar } from '../../shared/bars/CheckBottomBar.tsx';
import { Countdown } from '../../shared/bars/Countdown.tsx';
import { ErrorBottomBar } from '../../shared/bars/ErrorBottomBar.tsx';
import { InMindBottomBar } from '../../shared/bars/InMindBottomBar.tsx';
import { SuccessBottomBar } from '../../shared/bars/SuccessBottomBar.tsx';
import { TypoBottomBar } from '../../shared/bars/TypoBottomBar.tsx';
import { ViewTranslation } from './ViewTranslation.tsx';
import { WarningBottomBar } from './WarningBottomBar.tsx';
import '../../shared/bars/bottomBar.css';

interface Props {
  run: RunState;
  send: (event: RunEvent) => void;
}

/**
 * Needs an entry for each phase. The class names differ from the phases: `right` becomes `success`
 * and `unknown` becomes `warning`. `asked` and `checking` share the empty class, so the check bar
 * keeps its place and just shows that it is loading.
 */
const stateClasses = { asked: '', checking: '', typo: 'typo', right: 'success', wrong: 'error', unknown: 'warning' };

/** The bars of word-list practice. All are in the page, and the state of the question shows one of them. */
export function ExerciseBottomBar({ run, send }: Props) {
  const settings = getSettings(run);
  // Passed on in two forms. `ErrorBottomBar` gets it escaped, while `WarningBottomBar` and the
  // spoken verdict get it plain: they render it as React text, which is escaped already, and a
  // second round could show entities on the screen.
  const answer = getAnswer(run);
  const isSending = run.finish === 'awaited';
  // The word is still covered. `reveal` sets `viewTranslation`, which leads to the judging bar
  // below on the next render.
  if (isInYourMind(run) && !run.viewTranslation)
    return <ViewTranslation show={() => send({ type: 'reveal', isShown: true })} />;
  if (isInYourMind(run))
    return (
      <InMindBottomBar
        showIntermediateIYMBottomBar
        viewTranslation
        loadingAnswerRequest={isSending}
        handleInYourMind={(isCorrect) => send({ type: 'judge', isCorrect })}
      />
    );

  // A right answer waits `minTimeToNextMs`, any other state the time from `getTimeToNext`. Once
  // `finish` is set and no move is near, `stopTimer` is true even if the setting is off, so the
  // warning bar drops its countdown and offers "Next".
  const shared = {
    isMultipleChoice: run.options.length > 0,
    // No timer follows the last answer: "Next" shows that it is being sent, or sends it again.
    stopTimer: settings.stop_timer || (run.finish !== undefined && !run.isMoveNear),
    isRightAnswer: settings.is_right_answer,
    autoSpeakAnswer: settings.auto_speak_answer,
    goToNextTimer: run.isMoveNear,
    timeToNext: run.phase === 'right' ? minTimeToNextMs : getTimeToNext(run),
    checkBtnLoading: isSending,
    handleManualNext: () => send({ type: 'next' }),
  };
  // `inert` keeps clicks and focus away from the bars during a restart. `isBlocked` disables the
  // check bar only while the question is `asked`, so it cannot hold back "Next" after a verdict.
  return (
    <div className={joinClasses('bottom-bar', stateClasses[run.phase])} inert={run.isRestart}>
      <CheckBottomBar
        dontKnowAnswer={settings.dont_know_answer}
        isLearnQuestion={isFlashCard(run)}
        isMultipleChoice={shared.isMultipleChoice}
        disabled={run.phase === 'asked' && isBlocked(run)}
        loading={run.phase === 'checking'}
        handleCheck={() => send({ type: 'check' })}
        handleDontKnowAnswer={() => send({ type: 'dontKnow' })}
        handleManualNext={shared.handleManualNext}
      />
      <SuccessBottomBar {...shared} isAnswerCorrect={run.phase === 'right'} />
      <ErrorBottomBar
        {...shared}
        word={escapeHtml(answer)}
        handleIsRightAnswer={() => send({ type: 'countAsCorrect' })}
      />
      <WarningBottomBar {...shared} word={answer} warningTimer={run.isMoveNear} />
      <TypoBottomBar typoWords={run.typo} handleTypoAnswer={(isAccepted) => send({ type: 'decideTypo', isAccepted })} />
      {shared.isMultipleChoice && run.isMoveNear && <Countdown ms={shared.timeToNext} />}
      <SpokenVerdict phase={run.phase} answer={answer} />
    </div>
  );
}

/** Tells screen readers what the bars show. */
function SpokenVerdict({ phase, answer }: { phase: RunState['phase']; answer: string }) {
  const { t } = useTranslation();
  const texts = {
    asked: '',
    checking: '',
    typo: t('exercise.typo_label'),
    right: t('exercise.success_bottom_bar_title'),
    wrong: `${t('exercise.correct_answer_is')} ${answer}`,
    unknown: `${t('exercise.warning_bottom_bar_title')} ${answer}`,
  };
  // Stays in the page with empty text while there is no verdict, because screen readers announce
  // changes inside a status region that already exists.
  return (
    <p role="status" className="visually-hidden">
      {texts[phase]}
    </p>
  );
}
