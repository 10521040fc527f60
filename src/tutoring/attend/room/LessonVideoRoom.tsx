/*
 * Opens the video room inside a div and hands its events to useVisit, which reports them and calls
 * onLeft after a leave. If the opening fails, the failure is dispatched as a notification before
 * onFailed is called.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { handleError } from '../../../core/failures/errors.ts';
import { Spinner } from '../../../ui/kit/base/Spinner.tsx';
import { LessonFeedbackPopup } from '../feedback/LessonFeedbackPopup.tsx';
import { useVisit } from './useVisit.ts';
import { openRoom, type RoomEvent } from './videoRoom.ts';
import './lessonVideoRoom.css';

interface LessonVideoRoomProps {
  address: string;
  /** As the others see the user. */
  displayName: string;
  onLeft: () => void;
  /** The room could not be opened. */
  onFailed: () => void;
}

/** The class itself, over the whole window. */
export function LessonVideoRoom({ address, displayName, onLeft, onFailed }: LessonVideoRoomProps) {
  const dispatch = useDispatch();
  const place = useRef<HTMLDivElement>(null);
  const follow = useVisit(onLeft);
  // An effect event calls the newest `follow` without being a dependency, so a render alone does
  // not close the room and open it again.
  const report = useEffectEvent((event: RoomEvent) => follow(event));
  const fail = useEffectEvent((failure: unknown) => {
    dispatch(handleError(failure, 'notification'));
    onFailed();
  });
  useEffect(() => {
    // Serves both stages: openRoom stops if it is aborted while loading, and removes its element
    // if aborted later.
    const leaving = new AbortController();
    openRoom(place.current as HTMLDivElement, { address, displayName }, (event) => report(event), leaving.signal).catch(
      (failure) => leaving.signal.aborted || fail(failure),
    );
    return () => leaving.abort();
  }, [address, displayName]);
  return (
    <>
      <div ref={place} className="lesson-video-room">
        <Spinner classname="large" />
      </div>
      <LessonFeedbackPopup />
    </>
  );
}
