/*
 * Lets learners judge an answer they only had in mind. The bar first offers to reveal the answer,
 * and once it is revealed asks for the verdict. With one answer the learner chooses yes or no;
 * with several, a single next button reports true. Whether the answer is revealed is known to the
 * parent, which passes it in and hears of each step through callbacks.
 */
import type { MouseEvent } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { useKeyPress } from './answerKeys.ts';
import { BarButton, ExplanationButton, SkipQuestionButton } from './BarButtons.tsx';
import './bottomBar.css';

interface InMindBottomBarProps {
  /**
   * When false, nothing is rendered and Enter reports no verdict, though Enter can still reveal
   * several answers.
   */
  showIntermediateIYMBottomBar: boolean;
  /** Several answers are judged one by one, where they stand. */
  answers?: readonly unknown[];
  /** The state classes of the container. */
  classes?: string;
  /** The answer is revealed. */
  viewTranslation?: boolean;
  /** Reveals the answer; without it something else on the screen does. */
  setIsAnswerShowing?: (isShowing: boolean) => void;
  /** Whether the learner had the right answer in mind. */
  handleInYourMind: (isCorrect: boolean) => void;
  /**
   * Offered only before the answer is revealed, and only next to the button that reveals it.
   */
  handleSkipQuestion?: (event: MouseEvent) => void;
  /**
   * Disables the "no" button and puts the buttons that report true in their loading state.
   */
  loadingAnswerRequest?: boolean;
  /**
   * Has an effect only when several answers are revealed; the bar with yes and no has no
   * explanation button.
   */
  explanationAvailable?: boolean;
  openQuestionExplanation?: () => void;
}

export function InMindBottomBar(props: InMindBottomBarProps) {
  const { t } = useTranslation();
  const { answers = [], viewTranslation, setIsAnswerShowing, handleInYourMind, handleSkipQuestion } = props;
  // A missing list counts as empty, so the question is then treated like one with a single answer.
  const hasSeveralAnswers = answers.length > 1;
  // Stands before the early return, because hooks have to run on every render. With several
  // answers, the first Enter reveals them, and the next one reports true once the parent has
  // passed `viewTranslation` back. With one answer Enter does nothing, as it could not tell yes
  // from no.
  useKeyPress('Enter', () => {
    if (!hasSeveralAnswers) return;
    if (!viewTranslation) setIsAnswerShowing?.(true);
    else if (props.showIntermediateIYMBottomBar) handleInYourMind(true);
  });
  // Without a revealed answer or a way to reveal it, all three blocks below would be skipped and
  // an empty container would be left.
  const isEmpty = !viewTranslation && !setIsAnswerShowing;
  if (!props.showIntermediateIYMBottomBar || isEmpty) return null;
  return (
    <div className={joinClasses('bottom-bar', props.classes)}>
      <div
        className={joinClasses(
          'in-mind-block',
          viewTranslation && 'space-between',
          (!viewTranslation || hasSeveralAnswers) && setIsAnswerShowing && 'right',
        )}
      >
        {viewTranslation && hasSeveralAnswers && (
          <div className="btn-group right">
            {props.explanationAvailable && (
              <ExplanationButton openQuestionExplanation={props.openQuestionExplanation} />
            )}
            <BarButton
              title={t('exercise.manual_next_btn')}
              loading={props.loadingAnswerRequest}
              onClick={() => handleInYourMind(true)}
            />
          </div>
        )}
        {viewTranslation && !hasSeveralAnswers && (
          <>
            <span className="text">{t('exercise.in_mind_bar.title')}</span>
            <div className="btn-group right notranslate">
              <BarButton
                color="grey"
                title={t('exercise.in_mind_bar.no_btn')}
                dataName="mark_as_incorrect"
                disabled={props.loadingAnswerRequest}
                onClick={() => handleInYourMind(false)}
              />
              <BarButton
                title={t('exercise.in_mind_bar.yes_btn')}
                dataName="mark_as_correct"
                loading={props.loadingAnswerRequest}
                onClick={() => handleInYourMind(true)}
              />
            </div>
          </>
        )}
        {!viewTranslation && setIsAnswerShowing && (
          <div className="btn-group right">
            {handleSkipQuestion && <SkipQuestionButton handleSkipQuestion={handleSkipQuestion} />}
            <BarButton
              title={t('exercise.in_mind_bar.view_answer_btn')}
              dataName="showAnswer"
              onClick={() => setIsAnswerShowing(true)}
            />
          </div>
        )}
      </div>
    </div>
  );
}
