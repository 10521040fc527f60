import { useEffect, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import type { WithSpeech } from '../../ui/media/speech/reducer.ts';
import { createDriver } from './driver.ts';
import { selectExercise, type WithExercise } from './reducer.ts';
import { getRunData } from './runData.ts';
import type { RunState } from './runState.ts';

/** The run that the slice holds, as it stands on the screen; none until it is loaded. */
export function usePracticeRun() {
  const store = useStore<WithExercise>();
  const [run, setRun] = useState<RunState>();
  const [driver] = useState(() => createDriver(store, setRun));

  const exercise = useSelector(selectExercise);
  const { word_queue, all_configuration, isRestart, is_start, checkedWords } = exercise;
  const isSpeaking = useSelector(
    ({ playButtonReducer: speech }: WithSpeech) => speech.loading || speech.isAudioPlaying,
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: whatever else changes comes with a new order or new settings
  useEffect(() => driver.load(getRunData(exercise)), [driver, word_queue, all_configuration]);
  useEffect(() => (isRestart ? undefined : driver.send({ type: 'restarted' })), [driver, isRestart]);
  // The first question only shows after "begin". Otherwise it would be spoken twice.
  const [hasBegun, setHasBegun] = useState(false);
  useEffect(() => {
    if (is_start) driver.send({ type: 'begin' });
    setHasBegun(is_start);
  }, [driver, is_start]);
  useEffect(() => driver.send({ type: 'typoChecked', results: checkedWords }), [driver, checkedWords]);
  useEffect(() => driver.send({ type: 'speech', isSpeaking }), [driver, isSpeaking]);

  useEffect(() => () => driver.close(), [driver]);
  return { run, hasBegun, send: driver.send };
}
