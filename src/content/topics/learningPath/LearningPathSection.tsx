/*
 * Draws a learning path as topic rows with step rows inside, and carries out what the user does to
 * a step. A change is sent to the server first; when it has been accepted, the callback applies
 * the same change to the path held in the topic. Scrolling runs on its own timer and does not wait
 * for that reply. Once the topics are all finished, a button appears that closes the path.
 */
import { useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import type { LearningPath, LearningPathStep } from '../../records.ts';
import { scrollToElement } from '../scrollToElement.ts';
import { useTopicChanges } from '../useTopicChanges.ts';
import { closeLearningPath, manageLearningPathStep, type StepChange } from './actions.ts';
import { LearningPathHeader } from './LearningPathHeader.tsx';
import { LearningPathStepRow } from './LearningPathStepRow.tsx';
import { LearningPathTopicRow } from './LearningPathTopicRow.tsx';
import { selectLearningPath } from './reducer.ts';
import { changeLearningPathStep, getWayToSkip, isPathFinished, markVideoViewed } from './steps.ts';
import './learningPath.css';

/** Until then the rows have opened and closed. */
const scrollDelayMs = 400;

/** The user's way to a topic, one step at a time. After each step it is worked out here, without the server. */
export function LearningPathSection({ topicId, path }: { topicId: number; path: LearningPath }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const section = useRef<HTMLElement>(null);
  const changeTopic = useTopicChanges(topicId);
  // One flag for the whole path. A video step resets it when mounted and sets it when playing
  // starts; `getWayToSkip` reads it to choose between menu and button.
  const [isVideoStarted, setIsVideoStarted] = useState(false);
  const { loadingClose } = useSelector(selectLearningPath);
  const topics = path.learning_path_topics;

  const changeStep = ({ id }: LearningPathStep, rowId: string, change: StepChange) => {
    // Works on the path that `changeTopic` passes in when the reply has come, not on the `path` of
    // the render in which the user clicked.
    const update = (before: LearningPath) =>
      change === 'viewed' ? markVideoViewed(before, id) : changeLearningPathStep(before, id, change);
    // A topic that has no path by then keeps its empty value.
    const callback = () =>
      changeTopic(({ learning_path }) => ({ learning_path: learning_path && update(learning_path) }));
    // The change names the field that is sent: 'skipped' becomes `{ skipped: true }`.
    dispatch(manageLearningPathStep({ id, data: { [change]: true }, callback }));
    // A viewed video leaves the active step as it is, so no other row opens and there is nothing
    // to scroll to.
    if (change === 'viewed') return;
    // The end of the path is said at its top. The exercise in it is rarely the step that ends it.
    const isLast = isPathFinished(changeLearningPathStep(path, id, change));
    // The target is looked up when the timer fires, so it is the element on the page at that
    // moment.
    setTimeout(() => scrollToElement(isLast ? section.current : document.getElementById(rowId)), scrollDelayMs);
  };
  // The topic loses its path and the permission to create another one in a single change.
  const close = () =>
    dispatch(closeLearningPath(path.id, () => changeTopic({ learning_path: null, can_create_learning_path: false })));

  return (
    <section ref={section} className="learning-path">
      <LearningPathHeader path={path} />
      {topics.map((topic, position) => (
        <LearningPathTopicRow key={topic.id} topic={topic} position={position} isLast={position === topics.length - 1}>
          {topic.learning_path_topic_steps.map((step, stepPosition) => {
            // Topic 1 and step 2, both counted from 0, give "12". The row puts this id on its
            // element, where `changeStep` finds it again for scrolling.
            const rowId = `${position}${stepPosition}`;
            return (
              <LearningPathStepRow
                key={step.id}
                id={rowId}
                step={step}
                topic={topic}
                wayToSkip={getWayToSkip(step, topic.topic_id === topicId, isVideoStarted)}
                onChange={(change) => changeStep(step, rowId, change)}
                onVideoStarted={setIsVideoStarted}
              />
            );
          })}
        </LearningPathTopicRow>
      ))}
      {isPathFinished(path) && (
        <Button
          btnType="button"
          tabIndex={0}
          title={t('learning_path.close_btn')}
          loading={loadingClose}
          onClick={close}
        />
      )}
    </section>
  );
}
