/*
 * Shows the figures of a run as cards: the grade and the right and wrong counts unless it was a
 * learn run, then the words practised and the duration. While `isLoading` is true the cards are
 * told to load and the picture and the percentage are held back. `chooseBird` derives the picture
 * from the first attempts alone, whereas `result.grade` is shown as it comes.
 */
import { EXERCISE_TYPE_CODES } from '../../core/constants.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { SummaryCard } from '../../ui/cards/SummaryCard.tsx';
import { Icon } from '../../ui/kit/base/Icon.tsx';
import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import {
  bookIcon,
  extraOptionsIcon,
  jetpackWithoutBgIcon,
  practicePerTopicIcon,
} from '../../ui/pictures/illustrations.ts';
import { formatTimeBetween } from './formatTimeBetween.ts';
import type { ExerciseResult } from './records.ts';

/** The figures of the run. The learn mode goes on until every word is known, so it has no grade. */
export function ResultSummary({ result, isLoading }: { result: ExerciseResult; isLoading: boolean }) {
  const { t } = useTranslation();
  // An exercise type that is not there yet also differs from the learn code, so the graded layout
  // is the one shown until the type is known.
  const isGraded = result.exercise_type?.code !== EXERCISE_TYPE_CODES.LEARNING;
  // Missing counts become 0. With both at 0 the divisor below falls back to 1, so the share is 0
  // instead of NaN and the picture is `bookIcon`.
  const { correct = 0, incorrect = 0 } = result.first_attempts_correctness ?? {};
  return (
    <div className={isGraded ? 'result-summary graded' : 'result-summary'}>
      {isGraded && (
        <>
          <SummaryCard
            title={t('result_details_core.summary.figure_label')}
            iconName="assessment"
            info={result.grade}
            loading={isLoading}
            picture={isLoading ? undefined : chooseBird(correct / (correct + incorrect || 1))}
          />
          <SummaryCard
            title={t('result_details_core.summary.correct_wrong_label')}
            customElement={
              isLoading ? (
                <Skeleton type="desc" />
              ) : (
                <>
                  <span className="counted">
                    <Icon name="correct" />
                    <span className="count">{correct}</span>
                  </span>
                  <span className="counted">
                    <Icon name="incorrect" />
                    <span className="count">{incorrect}</span>
                  </span>
                </>
              )
            }
          />
        </>
      )}
      <SummaryCard
        title={t('result_details_core.summary.words_label')}
        iconName="chat"
        info={result.words_practiced}
        subInfo={isLoading ? undefined : `${result.practiced_words_percentage ?? 0} %`}
        loading={isLoading}
      />
      <SummaryCard
        title={t('result_details_core.summary.duration_label')}
        iconName="timer"
        info={formatTimeBetween(result.finished_at, result.started_at)}
        loading={isLoading}
      />
    </div>
  );
}

/** The more was right at once, the better the mood. After a bad run the bird studies on, and nobody is laughed at. */
function chooseBird(share: number) {
  // The bounds are tested from the top down, so their order matters. Of 20 first attempts, 20
  // right give exactly 1 and the first picture; 19 give 0.95 and the second; 11 give 0.55, which
  // just reaches the third; 10 give 0.5 and end at `bookIcon`.
  if (share === 1) return extraOptionsIcon;
  if (share >= 0.75) return jetpackWithoutBgIcon;
  return share >= 0.55 ? practicePerTopicIcon : bookIcon;
}
