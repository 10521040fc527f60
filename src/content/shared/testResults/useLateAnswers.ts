import { useEffect, useEffectEvent, useRef } from 'react';
import { useSelector } from 'react-redux';
import { selectOutbox } from '../../../core/outbox/reducer.ts';
import { sendKeptQuestionAnswers } from '../../questions/actions.ts';

/** A result opens without answers that the servers keep failing with. Calls `load` when they were sent once more. */
export function useLateAnswers(exerciseId: number | string, load: () => void) {
  const isSending = useSelector(selectOutbox(sendKeptQuestionAnswers, exerciseId)) === 'waiting';
  const wasSending = useRef(isSending);
  const loadAgain = useEffectEvent(load);
  useEffect(() => {
    if (wasSending.current && !isSending) loadAgain();
    wasSending.current = isSending;
  }, [isSending]);
}
