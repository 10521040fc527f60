/*
 * Draws the button that starts, resumes or repeats practice, with a choice of level and a progress
 * bar where they apply. The sticky bar tells its content whether it floats, and `Controls` uses
 * that to keep to one line on phones. A click starts the exercise for users, while visitors are
 * reported and asked to register. Choosing another level loads the topic again and writes the
 * level into the address.
 */
import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { navigateReplace } from '../../core/addresses/navigation.ts';
import { formatDurationMinutes } from '../../core/dates/durations.ts';
import { useIsMobile } from '../../core/device/platform.ts';
import { EVENT_NAMES, PAGE_SOURCES, sendEventRequest } from '../../core/events/events.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { Dropdown } from '../../ui/dropdowns/Dropdown.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { ProgressBar } from '../../ui/kit/display/ProgressBar.tsx';
import { StickyBar } from '../../ui/longLists/StickyBar.tsx';
import type { Topic, TopicStream } from '../records.ts';
import { getTopicPath } from '../shared/paths.ts';
import { getTopicDetails } from './actions.ts';
import { PracticeMenu } from './PracticeMenu.tsx';
import { useTopicPractice } from './useTopicPractice.ts';
import './topicPracticeBar.css';

interface TopicPracticeBarProps {
  topic: Topic;
  /** The level that shows. */
  stream?: TopicStream;
  isPublic?: boolean;
  setIsOpenRegisterModal?: (isOpen: boolean) => void;
}

/** Starts or resumes the exercise on a topic. It floats over the page once the header has gone. */
export function TopicPracticeBar({ topic, stream, isPublic, setIsOpenRegisterModal }: TopicPracticeBarProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { isStarting, start } = useTopicPractice();
  const { exercise_progress_percentage: progress = 0, time_estimate_in_seconds: seconds } = topic;
  // Both ends are left out: 40 shows the progress bar, 0 and 100 do not.
  const isUnderWay = progress > 0 && progress < 100;
  // An estimate of 0 counts as none, so no label says that practice takes no time.
  const label = seconds ? formatDurationMinutes(seconds) : undefined;

  const practise = () => {
    // Takes the level from the loaded topic. The `stream` prop only tells the level menu what to
    // show.
    if (!isPublic)
      return start({ topic_id: topic.id, stream_id: topic.selected_stream_id, exercise_id: topic.exercise_id });
    const { id: topic_id, title: topic_name, subject } = topic;
    const event_name = EVENT_NAMES.START_TOPIC_EXERCISE_CLICKED;
    dispatch(sendEventRequest({ event_name, topic_id, topic_name, subject: subject.name }));
    // A visitor's click never reaches `start`. The question mark allows for a parent that gives no
    // way to open the registration.
    setIsOpenRegisterModal?.(true);
  };
  // Visitors never count as done, whatever the progress says, so their button stays green.
  const isDone = !isPublic && progress >= 100;
  // The order matters: a visitor or a progress of 0 gives `practice`, then 100 gives
  // `c_practiced`, and what remains, such as 40, gives `resume`.
  const title = isPublic || !progress ? 'general.practice' : isDone ? 'general.c_practiced' : 'general.resume';
  return (
    <StickyBar className={joinClasses('topic-practice-bar', isUnderWay && 'with-progress')}>
      {(isFloating) => (
        <Controls isFloating={isFloating}>
          {!isPublic && topic.can_create_learning_path ? (
            <PracticeMenu topic={topic} label={label} isStarting={isStarting} practise={practise} />
          ) : (
            <Button
              color={isDone ? 'white' : 'green'}
              iconName="play-circle-filled"
              btnType="button"
              dataName="startTopic"
              tabIndex={0}
              title={t(title)}
              label={label}
              labelColor="white"
              loading={isStarting}
              onClick={practise}
            />
          )}
          {(topic.streams?.length ?? 0) > 1 && <StreamMenu topic={topic} stream={stream} />}
          {isUnderWay && <ProgressBar value={progress} lineSize="medium" aria-label={topic.title} />}
        </Controls>
      )}
    </StickyBar>
  );
}

/** The levels of the book at which the topic exists. */
function StreamMenu({ topic, stream }: { topic: Topic; stream?: TopicStream }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const title = t('topic_details.streams_dd_title');
  // Does two things that belong together: loads the topic at the new level, and puts it in the
  // address. A level with id 7 ends the address with `?stream=7`, the parameter from which the
  // topic page finds the level to show.
  const choose = ({ id }: TopicStream) => {
    dispatch(getTopicDetails(topic.id, PAGE_SOURCES.TOPIC_DETAIL, { stream_id: id }));
    navigateReplace(`${getTopicPath(topic.id, topic.title)}?stream=${id}`);
  };
  return (
    <Dropdown
      className="stream-menu"
      options={topic.streams ?? []}
      optionValueKey="id"
      optionTitleKey="name"
      value={stream}
      onChange={choose}
      closeOnSelectItem
      menuHeight="auto"
      drawerTitle={title}
      sectionTitle={title}
      customHeader={
        <Button type="link" btnType="button" tabIndex={0} iconName="expand-more" title={stream?.name ?? title} />
      }
    />
  );
}

/**
 * One line of controls while they float over a phone's page: a choice of level that would take a second line is left
 * out, and the progress becomes the edge of the bar.
 */
function Controls({ isFloating, children }: { isFloating: boolean; children: ReactNode }) {
  const line = useRef<HTMLDivElement>(null);
  // The hook stands first in the condition on purpose of order: behind `isFloating &&` it would be
  // skipped at some renders, which React does not allow.
  const isCompact = useIsMobile() && isFloating;
  const [isWrapped, setIsWrapped] = useState(false);
  // What was left out cannot be measured: the last line that was drawn in full decides.
  useLayoutEffect(() => {
    // Keeps the last measurement while the bar is compact. Measuring now could find a hidden
    // level, report that nothing wraps, and bring it back.
    if (isCompact) return;
    // Takes the first two controls as they stand in the line. If there is no second one, `level`
    // is undefined and the line counts as not wrapped.
    const [practice, level] = [...(line.current?.children ?? [])].map((control) => control.getBoundingClientRect());
    // A practice button that ends at 48 and a second control that starts at 56 mean two lines; a
    // start at 0 means one. The effect has no dependencies and runs after each render, but setting
    // the same boolean again settles it.
    setIsWrapped(Boolean(practice && level && level.top >= practice.bottom));
  });
  return (
    <div
      ref={line}
      className={joinClasses('topic-practice-line', isCompact && 'without-float', isCompact && isWrapped && 'wrapped')}
    >
      {children}
    </div>
  );
}
