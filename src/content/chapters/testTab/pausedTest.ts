/*
 * Takes the learner back into a paused diagnostic test and works out how far they had come in it.
 */
import { navigate } from '../../../core/addresses/navigation.ts';
import type { PausedTest } from '../../records.ts';

export const resumeTest = ({ exercise_id }: PausedTest) => navigate(`/exercise/${exercise_id}/diagnostic`);

/** In percent. */
export const getTestProgress = (paused: PausedTest | null) =>
  paused?.questions_count ? (100 * paused.questions_done_count) / paused.questions_count : 0;
