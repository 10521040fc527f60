/*
 * Draws the body of a step according to its type: a summary, a video or the way into an exercise.
 * Summary and video report through `onChange`, which the section turns into a request and a
 * changed path. The exercise reports nothing here; it starts the practice of its topic. The
 * buttons that finish a step share `loadingManageStep` from the store.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { ProgressBar } from '../../../ui/kit/display/ProgressBar.tsx';
import { VideoPlayer } from '../../../ui/media/video/VideoPlayer.tsx';
import { learningPathIcon } from '../../../ui/pictures/illustrations.ts';
import { Summary } from '../../shared/summary/Summary.tsx';
import { useTopicPractice } from '../useTopicPractice.ts';
import type { StepProps } from './LearningPathStepRow.tsx';
import { selectLearningPath } from './reducer.ts';

/** What is to be done in a step. */
export function LearningPathStepContent(props: StepProps & { isOpen: boolean }) {
  // Each type has a component of its own because they call different hooks, and hooks must not be
  // called conditionally within one component.
  switch (props.step.step_type) {
    case 'summary':
      return <SummaryStep {...props} />;
    case 'video_summary':
      return <VideoStep {...props} />;
    case 'exercise':
      return <ExerciseStep {...props} />;
  }
}

function SummaryStep({ step, onChange }: StepProps) {
  const { t } = useTranslation();
  const { loadingManageStep } = useSelector(selectLearningPath);
  const next = (
    <Button
      color="green"
      btnType="button"
      tabIndex={0}
      title={t('learning_path.step_label')}
      loading={loadingManageStep}
      onClick={() => onChange('finished')}
    />
  );
  // Only `finished` is checked, so a skipped summary keeps its button and can still be finished
  // later.
  return <Summary content={step.content} customElements={!step.finished && next} />;
}

/** Closing the row stops the video. */
function VideoStep({ step, isOpen, onChange, onVideoStarted }: StepProps & { isOpen: boolean }) {
  const { t } = useTranslation();
  const { loadingManageStep } = useSelector(selectLearningPath);
  // Null until the player has registered its methods, hence the optional call in the effect below.
  const video = useRef<{ stopPlay: () => void }>(null);
  // As an effect event it sees the latest `onVideoStarted` without being a dependency. The effect
  // therefore runs on mount and not at later renders, where it would reset the flag of a video
  // already playing.
  const begin = useEffectEvent(() => onVideoStarted(false));
  useEffect(() => begin(), []);
  useEffect(() => {
    // `LearningPathItem` keeps its content mounted once it was opened, so a player in a closed row
    // has to be stopped explicitly.
    if (!isOpen) video.current?.stopPlay();
  }, [isOpen]);
  // Reaching the end reports 'viewed' only; the button in this banner is what finishes the step. A
  // step viewed earlier but not finished asks for the banner immediately, and a finished one has
  // none.
  const endedBanner = {
    title: t('learning_path.video_ended_banner.title'),
    description: t('learning_path.video_ended_banner.description'),
    img: learningPathIcon,
    btnTitle: t('learning_path.step_label'),
    hideBtnIcon: true,
    btnLoading: loadingManageStep,
    btnOnClick: () => onChange('finished'),
  };
  return (
    <VideoPlayer
      id={step.video_identifier ?? ''}
      endedBanner={step.finished ? undefined : endedBanner}
      showImmediateEndedBanner={!step.finished && step.viewed}
      startedCallback={() => onVideoStarted(true)}
      endedCallback={() => onChange('viewed')}
      registerMethods={(methods) => {
        video.current = methods;
      }}
    />
  );
}

function ExerciseStep({ step, topic }: StepProps) {
  const { t } = useTranslation();
  const { isStarting, start } = useTopicPractice();
  const { finished, exercise_id, exercise_progress_percentage: progress = 0 } = step;
  // Both ends are excluded: 40 shows the bar and offers to resume, 0 and 100 do neither. A missing
  // percentage counts as 0.
  const isUnderWay = progress > 0 && progress < 100;
  // Progress is looked at before `finished`: a finished step at 100 percent offers its results,
  // but at 40 percent it offers to resume.
  const title = isUnderWay ? 'general.resume' : finished ? 'general.view_results' : 'general.practice';
  const { topic_id, stream_id } = topic;
  return (
    <div className="learning-path-exercise">
      <Button
        color={finished ? 'grey' : 'green'}
        iconName={finished ? 'assessment' : 'play-circle-filled'}
        btnType="button"
        tabIndex={0}
        title={t(title)}
        loading={isStarting}
        onClick={() => start({ topic_id, stream_id, exercise_id, isFinished: finished })}
      />
      {isUnderWay && <ProgressBar value={progress} lineSize="medium" aria-label={topic.title} />}
    </div>
  );
}
