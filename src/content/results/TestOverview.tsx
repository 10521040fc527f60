/*
 * Sums up a result and offers the next steps. `TestOverview` reads the result from the store and
 * shows a skeleton until it is complete enough. `Overview` then turns it into a picture, a
 * heading, a text and buttons, with the wording taken from the band that `getResultBand` finds.
 * `NextSteps` either links onward or creates a new exercise.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { TEST_TYPES } from '../../core/constants.ts';
import { PAGE_SOURCES } from '../../core/events/events.ts';
import { setEventSource } from '../../core/shared/actions.ts';
import { Trans, useTranslation } from '../../core/translation/useTranslation.tsx';
import { chooseBird } from '../../practice/shared/resultSummary/chooseBird.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { toggleShareModal } from '../../ui/dialogs/share/actions.ts';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import { createExercise } from '../questions/actions.ts';
import type { ExerciseKind } from '../questions/exerciseKinds.ts';
import type { NewExercise } from '../questions/records.ts';
import type { TestResult } from '../records.ts';
import { getResultBand } from './grading.ts';
import { getNextSteps } from './nextSteps.ts';
import { selectTestResults } from './reducer.ts';

interface OverviewProps {
  id: string;
  kind: ExerciseKind;
}

/** How it went, in a sentence, and what to do next. */
export function TestOverview({ id, kind }: OverviewProps) {
  const { resultsDetails, loading } = useSelector(selectTestResults);
  // The store's details may still lack their fields when nothing is loading, so the count is
  // checked as well. The cast to `TestResult` below rests on this.
  const isLoaded = !loading && resultsDetails.questions_total_count !== undefined;
  return (
    <section className="test-overview">
      {isLoaded ? <Overview id={id} kind={kind} result={resultsDetails as TestResult} /> : <OverviewSkeleton />}
    </section>
  );
}

const OverviewSkeleton = () => (
  <>
    <Skeleton type="image" />
    <div className="test-overview-texts">
      <Skeleton type="title" />
      <Skeleton type="desc" />
    </div>
  </>
);

function Overview({ id, kind, result }: OverviewProps & { result: TestResult }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { correct_answers_count, questions_total_count, target_topic_id, target_topic_title } = result;
  // Exams and practice sets get no share button.
  const isExam = Boolean(result.full_exam_id || result.exam_practice_set_id);
  const band = getResultBand(kind, result, t);
  const targetTopicTitle = target_topic_title ?? '';
  // When the target is the topic just practised, the "target" context picks another wording. Two
  // missing ids are equal too, but then the band's description shows and this text goes unused.
  const stepDescription =
    target_topic_id === result.topic_id
      ? t('test_results.learning_path_topic_description', { context: 'target', targetTopicTitle })
      : t('test_results.learning_path_topic_description', { targetTopicTitle });
  const share = () =>
    dispatch(toggleShareModal({ open: true, type: 'results', sharedObject: { id, subType: 'exercises' } }));
  // The picture depends on the share that was right: 7 of 10 gives 0.7.
  return (
    <>
      <img src={chooseBird(correct_answers_count / questions_total_count)} alt="" />
      <div className="test-overview-texts">
        <h1>
          <Score kind={kind} result={result} title={band.title} />
        </h1>
        <p className="subtitle">{t('test_results.subtitle', { correct_answers_count, questions_total_count })}</p>
        <p>{target_topic_id ? stepDescription : band.description}</p>
      </div>
      <div className="next-steps">
        <NextSteps kind={kind} result={result} />
        {!isExam && (
          <Button
            type="link"
            btnType="button"
            color="purple"
            iconName="share"
            title={t('test_results.share_results')}
            tabIndex={0}
            onClick={share}
          />
        )}
      </div>
    </>
  );
}

function Score({ kind, result, title }: { kind: ExerciseKind; result: TestResult; title: string }) {
  // An empty element for the translation to put the score in, coloured by whether the target was
  // reached. It needs a key because it is passed in an array.
  const count = (
    <span key="count" className={joinClasses('title-count', result.target_grade_reached ? 'success' : 'failed')} />
  );
  // These two kinds show a grade, and the band's title is a value inside the translated sentence.
  // The others put the title in front and show a percentage.
  if (kind === TEST_TYPES.DIAGNOSTIC || kind === TEST_TYPES.EXAM)
    return (
      <Trans
        i18nKey="test_results.diagnostic_title"
        values={{ testResultsTitle: title, scoreResult: result.localized_grade }}
        components={[count]}
      />
    );
  return (
    <>
      {title}{' '}
      <Trans
        i18nKey="test_results.regular_title"
        values={{ correctAnswersPercentage: `${result.correct_answers_percentage}%` }}
        components={[count]}
      />
    </>
  );
}

function NextSteps({ kind, result }: { kind: ExerciseKind; result: TestResult }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const [isStarting, setIsStarting] = useState(false);
  const start = (exercise: NewExercise['exercise']) => {
    // One flag serves all buttons that start an exercise, so a second click, on the same or
    // another button, creates nothing while the first is under way. The callback lowers it again.
    if (isStarting) return;
    setIsStarting(true);
    // The same source goes to the event state and into the new exercise, so that the two agree.
    const source = PAGE_SOURCES.TEST_TODO;
    dispatch(setEventSource({ eventSource: source }));
    dispatch(createExercise({ createData: { exercise, source }, callback: () => setIsStarting(false) }));
  };
  const steps = getNextSteps(kind, result);
  return steps.map((step, index) => {
    // Every step but the last is grey: of three, the first two are, and the third keeps the
    // button's own colour. A single step is not grey.
    const look = {
      color: index < steps.length - 1 ? ('grey' as const) : undefined,
      title: t(`test_results.${step.title}`),
      tabIndex: 0,
    };
    // `in` tells the two shapes of a step apart: one has an address, the other holds in `again`
    // the exercise to create.
    return 'link' in step ? (
      <Button key={step.title} {...look} link={step.link} />
    ) : (
      <Button key={step.title} {...look} btnType="button" loading={isStarting} onClick={() => start(step.again)} />
    );
  });
}
