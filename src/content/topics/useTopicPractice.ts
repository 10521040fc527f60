import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { navigate } from '../../core/addresses/navigation.ts';
import { TEST_TYPES } from '../../core/constants.ts';
import { PAGE_SOURCES } from '../../core/events/events.ts';
import { setEventSource } from '../../core/shared/actions.ts';
import { createExercise } from '../questions/actions.ts';

interface Practice {
  topic_id: number;
  stream_id?: number;
  /** The user's exercise on the topic. */
  exercise_id?: number;
  /** Its result opens in place of its questions. */
  isFinished?: boolean;
}

/** Opens the exercise on a topic, or makes a new one. Until that is there, further presses do nothing. */
export function useTopicPractice() {
  const dispatch = useDispatch();
  const [isStarting, setIsStarting] = useState(false);
  const start = ({ topic_id, stream_id, exercise_id, isFinished }: Practice) => {
    if (isStarting) return;
    dispatch(setEventSource({ eventSource: PAGE_SOURCES.TOPIC_DETAIL }));
    if (exercise_id)
      return navigate(`/${isFinished ? 'test-results' : 'exercise'}/${exercise_id}/${TEST_TYPES.REGULAR}`);
    setIsStarting(true);
    const createData = {
      exercise: { stage: 'topic', topic_id, stream_id },
      source: PAGE_SOURCES.TOPIC_DETAIL,
    } as const;
    dispatch(createExercise({ createData, restartId: false, callback: () => setIsStarting(false) }));
  };
  return { isStarting, start };
}
