import { getWordDirection } from '../engine/wordDirection.ts';
import type { RunWord, WordListExercise } from '../records.ts';

/** The words of a run as questions, for games that keep no practice order. */
export function buildWordQuestions(
  run: Pick<WordListExercise, 'all_configuration' | 'exercise_type_code'> & { words?: RunWord[] },
) {
  return run.words?.map((word) => ({
    display_type: run.exercise_type_code,
    word_id: word.id,
    correct: null,
    ...getWordDirection(word, run.all_configuration),
    list_id: word.list_id,
    image_url: word.image_url,
    data: word.data,
    multipleChoiceIndices: word.multiple_choice_indices,
    index: word.index,
    time_estimate_in_seconds: word.time_estimate_in_seconds,
  }));
}
