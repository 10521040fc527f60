/*
 * Shows the progress of a run as a bar, the words still to go and counters. The figures are
 * derived from the engine on each render, so nothing here has to be kept in step.
 */
import { Trans, useTranslation } from '../../../core/translation/useTranslation.tsx';
import { ProgressBar } from '../../../ui/kit/display/ProgressBar.tsx';
import { RTooltip } from '../../../ui/tooltips/RTooltip.tsx';
import { getScore, type PracticeEngine } from '../../engine/practiceEngine.ts';
import { AnswersCounter } from '../../shared/counter/AnswersCounter.tsx';

/** How far the run is. */
export function RunScore({ questionQueue }: { questionQueue: PracticeEngine }) {
  const { t } = useTranslation();
  const score = getScore(questionQueue);
  // The two kinds of score are told apart by this one field, which also lets TypeScript narrow the
  // type. A learning score has a second bar for words in progress and a plain number of learned
  // words; the other has collections of right and wrong answers, counted by `size`.
  const isLearning = 'learnedWordsCount' in score;
  // The tooltip is mounted only for a learning run with words in progress; at 0 percent there is
  // no second part to explain.
  return (
    <>
      <ProgressBar
        value={score.progressPercentage}
        secondValue={isLearning ? score.inProgressPercentage : undefined}
        tooltipTitle={
          isLearning ? t('exercise.words_in_progress', { in_progress: score.wordsInProgressCount }) : undefined
        }
        aria-label={t('general.c_practiced')}
      />
      {isLearning && score.inProgressPercentage !== 0 && <RTooltip id="progress" place="bottom" effect="float" />}
      <div className="exercise-header-item counter total">
        <Trans
          i18nKey="exercise.header_words_to_go"
          values={{ wordsToGo: score.wordsToGo }}
          components={[<span key="count" className="count" />, <span key="text" className="text hide-xs" />]}
        />
      </div>
      {isLearning ? (
        <AnswersCounter type="correct" count={score.learnedWordsCount} iconColor="purple" />
      ) : (
        <>
          <AnswersCounter type="correct" count={score.correctCount.size} />
          <AnswersCounter type="incorrect" count={score.incorrectCount.size} />
        </>
      )}
    </>
  );
}
