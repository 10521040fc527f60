/*
 * Draws the bar under a question from the run's phase and the kind of answer, and turns presses
 * into run events. It keeps no state of its own: buttons call `send` or open an explanation or the
 * tutor, and what shows next follows from the new `run`. In-mind questions get a separate bar.
 * Questions with options switch between the check bar and a next button, while the other kinds
 * mount the check, success, error and typo bars together under a class for the phase.
 */
import { stripHtmlTags } from '../../../core/text/html.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { ExplanationButton, ManualNextButton } from '../../../practice/shared/bars/BarButtons.tsx';
import { CheckBottomBar } from '../../../practice/shared/bars/CheckBottomBar.tsx';
import { ErrorBottomBar } from '../../../practice/shared/bars/ErrorBottomBar.tsx';
import { InMindBottomBar } from '../../../practice/shared/bars/InMindBottomBar.tsx';
import { SuccessBottomBar } from '../../../practice/shared/bars/SuccessBottomBar.tsx';
import { TypoBottomBar } from '../../../practice/shared/bars/TypoBottomBar.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { getAnswerKind, hasOnlyField } from '../../shared/question/answerKind.ts';
import { toAnswerHtml } from '../../shared/question/answerText.ts';
import { findCorrectAnswer } from '../../shared/question/checks.ts';
import { isComplete } from '../../shared/question/givenAnswer.ts';
import type { ContentQuestion } from '../records.ts';
import type { RunEvent } from '../run/questionRun.ts';
import { canSkip, type QuestionRun } from '../run/runState.ts';
import { getOpenTypo } from '../run/verdicts.ts';

interface Props {
  run: QuestionRun;
  question: ContentQuestion;
  send: (event: RunEvent) => void;
  openQuestionExplanation: () => void;
  /**
   * When given, it replaces the explanation button after a wrong choice among options, and it is
   * handed to the error bar for the other kinds.
   */
  askTutor?: () => void;
}

/**
 * Keyed by phase, so a new phase needs an entry here and in `verdict`. The success, error and typo
 * bars are mounted in every phase of a question without options, and this class is what marks the
 * current phase for them.
 */
const stateClasses = { asked: '', judging: '', checking: '', typo: 'typo', right: 'success', wrong: 'error' };

/** What can be done with the question, and the verdict. */
export function QuestionBottomBar({ run, question, send, openQuestionExplanation, askTutor }: Props) {
  const { t } = useTranslation();
  const { phase, answer, isAnswerShowing, isOver, check } = run;
  const kind = getAnswerKind(question);
  // Where skipping is not allowed the bars get `undefined` and not an idle function.
  const handleSkipQuestion = canSkip(run) ? () => send({ type: 'skip' }) : undefined;
  const explanation = { explanationAvailable: question.explanation_available, openQuestionExplanation };
  // The learner judges an in-mind question through `know`, so the typo and verdict below do not
  // concern it. Returning early is possible because the one hook, `useTranslation`, has already
  // run.
  if (kind === 'inMind')
    return (
      <InMindBottomBar
        {...explanation}
        answers={question.answers}
        viewTranslation={isAnswerShowing}
        setIsAnswerShowing={() => send({ type: 'reveal' })}
        // Several answers are marked one by one, before the learner goes on.
        showIntermediateIYMBottomBar={!isAnswerShowing || question.answers.length < 2 || isComplete(question, answer)}
        handleInYourMind={(isKnown) => send({ type: 'know', isKnown })}
        handleSkipQuestion={handleSkipQuestion}
        loadingAnswerRequest={isOver}
      />
    );

  const next = { handleManualNext: () => send({ type: 'next' }), checkBtnLoading: isOver };
  const isJudged = phase === 'right' || phase === 'wrong';
  // The first blank has index 0, which `||` would discard, hence `??`. Without an open typo the
  // index becomes -1, which matches no blank, so `typo` is undefined and the typo bar gets no
  // words.
  const typo = run.blanks[getOpenTypo(run) ?? -1];
  const hasOptions = kind === 'options';
  const isOnlyField = hasOnlyField(question);
  // Goes to the error bar as it is; the spoken verdict strips its tags first.
  const correctAnswer = toAnswerHtml(findCorrectAnswer(question.answers)?.answer_display, true);
  // Feeds only the hidden status line at the end. The texts are built together and the phase picks
  // one. If the question is a single field and the right answer is `cat`, the phase `wrong` gives
  // the label followed by `cat`; other questions get a general message. A hint is read out only in
  // the phase `asked`.
  const verdict = {
    asked: check?.hint ? `${t('exercise.ai_explanation.tip')}: ${stripHtmlTags(check.hint)}` : '',
    judging: '',
    checking: '',
    typo: t('exercise.typo_label'),
    right: t('exercise.success_bottom_bar_title'),
    wrong: isOnlyField
      ? `${t('exercise.correct_answer_is')} ${stripHtmlTags(correctAnswer)}`
      : t('exercise.not_good_answer'),
  }[phase];
  // With options, the next button takes the check bar's place once the answer is judged; for other
  // kinds the check bar stays mounted throughout. The success bar also offers an explanation when
  // `check.correct` is set, even if the question has none of its own.
  return (
    <div className={joinClasses('bottom-bar', !hasOptions && stateClasses[phase])}>
      {hasOptions && isJudged ? (
        <div className="btn-block">
          <div className="btn-group right">
            {askTutor && phase === 'wrong' ? (
              <ExplanationButton openQuestionExplanation={askTutor} iconName="icon-ai" />
            ) : (
              question.explanation_available && <ExplanationButton openQuestionExplanation={openQuestionExplanation} />
            )}
            <ManualNextButton {...next} />
          </div>
        </div>
      ) : (
        <CheckBottomBar
          isMultipleChoice={hasOptions}
          answerTip={Boolean(check?.hint)}
          disabled={!isComplete(question, answer)}
          loading={phase === 'judging' || phase === 'checking'}
          handleCheck={() => send({ type: 'check' })}
          handleSkipQuestion={handleSkipQuestion}
        />
      )}
      {!hasOptions && (
        <>
          <SuccessBottomBar
            {...next}
            {...explanation}
            stopTimer
            explanationAvailable={question.explanation_available || check?.correct !== undefined}
          />
          <ErrorBottomBar
            {...next}
            {...explanation}
            stopTimer
            // All others show what was right where it belongs.
            multipleAnswers={!isOnlyField}
            aiChatExplanation={askTutor}
            word={correctAnswer}
            explanationIcon={question.has_personalized_feedback ? 'icon-ai' : undefined}
          />
          <TypoBottomBar
            typoWords={typo && { input_string: typo.value, correct_string: typo.typoAnswer ?? '' }}
            handleTypoAnswer={(isAccepted) => send({ type: 'decideTypo', isAccepted })}
          />
        </>
      )}
      {/* Tells screen readers what shows. */}
      <p role="status" className="visually-hidden">
        {verdict}
      </p>
    </div>
  );
}
