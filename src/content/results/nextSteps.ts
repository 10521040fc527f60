/*
 * Turns a result into the buttons offered after it. A target topic comes first and overrides the
 * kind of exercise; without one, the kind decides. Links are built by the path helpers from the
 * same partial result, while a button that starts again carries the ids the new exercise needs.
 * The order of the list is part of the answer, so swapping two entries changes which one is put
 * forward.
 */
import { TEST_TYPES } from '../../core/constants.ts';
import type { ExerciseKind } from '../questions/exerciseKinds.ts';
import type { NewExercise } from '../questions/records.ts';
import type { TestResult } from '../records.ts';
import { getSubjectExamsPath, getTopicPath } from '../shared/paths.ts';
import { toChapterTest, toQuiz, toTopic } from './paths.ts';

type Title =
  | 'practice_again_btn'
  | 'back_to_topic_btn'
  | 'back_to_test_to_do'
  | 'back_to_learning_path'
  | 'back_to_learning_path_target'
  | 'to_work_btn'
  | 'back_to_subject_exams_btn'
  | 'back_to_quiz_btn';
/** A button: it leads somewhere, or starts the exercise again. */
export type NextStep = { title: Title } & ({ link: string } | { again: NewExercise['exercise'] });

/** What to do after a result. The last one is what most will want. */
export function getNextSteps(kind: ExerciseKind, result: Partial<TestResult>): NextStep[] {
  const { target_topic_id, topic_id, stream_id, user_quiz_id, subject } = result;
  // An id of 0 counts as no target, just like an absent one.
  if (target_topic_id) {
    // With target 7 and topic 7 the title is the one for the target itself; with target 7 and
    // topic 3 it is the plain one. Both link to topic 7.
    const title = target_topic_id === topic_id ? 'back_to_learning_path_target' : 'back_to_learning_path';
    return [{ title, link: getTopicPath(target_topic_id, result.target_topic_title) }];
  }
  // Both are built for every kind that gets this far, even if the result lacks their ids: the
  // helpers then put 0 in the path.
  const backToTopic: NextStep = { title: 'back_to_topic_btn', link: toTopic(result) };
  const backToTest: NextStep = { title: 'back_to_test_to_do', link: toChapterTest(result) };
  switch (kind) {
    case TEST_TYPES.REGULAR:
      // Within a to-do the target grade only swaps the two: once it is reached the test comes
      // last, before that the topic does.
      if (result.to_do_topic_exercise)
        return result.target_grade_reached ? [backToTopic, backToTest] : [backToTest, backToTopic];
      return [{ title: 'practice_again_btn', again: { stage: 'topic', topic_id, stream_id } }, backToTopic];
    case TEST_TYPES.DIAGNOSTIC:
      return [{ title: 'to_work_btn', link: toChapterTest(result) }];
    case TEST_TYPES.EXAM:
    case TEST_TYPES.SET:
      return [{ title: 'back_to_subject_exams_btn', link: getSubjectExamsPath(subject?.id ?? 0, subject?.name) }];
    // Kinds without a case of their own start again from user_quiz_id, not from a topic and
    // stream.
    default:
      return [
        { title: 'practice_again_btn', again: { stage: 'user_quiz', user_quiz_id } },
        { title: 'back_to_quiz_btn', link: toQuiz(result) },
      ];
  }
}
