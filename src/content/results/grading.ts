import { TEST_TYPES } from '../../core/constants.ts';
import type { Translate } from '../../core/translation/keys.ts';
import type { TestResult } from '../records.ts';

export const MAX_GRADE = 10;

type Band = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8;
export interface ResultBand {
  title: string;
  description: string;
}

/** What a result is called, and what follows from it. */
export function getResultBand(kind: string, result: TestResult, t: Translate): ResultBand {
  if (kind === TEST_TYPES.DIAGNOSTIC || kind === TEST_TYPES.EXAM)
    return getDiagnosticResultBand(result, kind === TEST_TYPES.EXAM, t);
  return getRegularResultBand(result, kind === TEST_TYPES.SET, t);
}

/** For a percentage. Each limit still belongs to the band below it. */
export function getRegularResultBand(result: TestResult, isPracticeSet: boolean, t: Translate): ResultBand {
  const { correct_answers_percentage: percentage, to_do_topic_exercise, target_grade_reached } = result;
  const band = climb(1, percentage, [44, 54, 64, 74, 84, 94, 99]);
  const title = t(`test_results.regular_test_header_desc.${band}.title`);
  const targetGrade = result.target_grade;
  if (!to_do_topic_exercise)
    return {
      title,
      description: isPracticeSet
        ? t(`test_results.regular_test_header_desc.${band}.description`, { context: 'practice_set' })
        : t(`test_results.regular_test_header_desc.${band}.description`),
    };
  if (target_grade_reached)
    return {
      title,
      description: t('test_results.regular_test_header_desc.todo_topic_target_reached.description', { targetGrade }),
    };
  return {
    title: t('test_results.regular_test_header_desc.todo_topic_target_not_reached.title'),
    description: t('test_results.regular_test_header_desc.todo_topic_target_not_reached.description', { targetGrade }),
  };
}

/** For a grade beside the one that was aimed at: four bands up to it, four beyond it. */
export function getDiagnosticResultBand(result: TestResult, isExam: boolean, t: Translate): ResultBand {
  const { grade, percentOfTarget, progressBeyondTarget } = getTestGrade(result);
  const { target_grade: targetGrade } = result;
  const isBeyond = grade > targetGrade;
  const upToTarget = percentOfTarget >= 100 ? 4 : climb(1, percentOfTarget, [40, 80]);
  const band = isBeyond ? climb(5, progressBeyondTarget, [20, 60, 80]) : upToTarget;
  return {
    title: t(`test_results.diagnostic_test_header_desc.${band}.title`),
    description:
      band === 8 && isExam
        ? t('test_results.diagnostic_test_header_desc.8.description', { context: 'exam' })
        : t(`test_results.diagnostic_test_header_desc.${band}.description`, { targetGrade }),
  };
}

/** Only what is above a limit reaches the next band. */
const climb = (lowest: number, value: number, limits: number[]) =>
  (lowest + limits.filter((limit) => value > limit).length) as Band;

/**
 * The grade with one decimal, and its distance from the target in percent. Reckoned in tenths as whole numbers: with
 * fractions some results that reach a limit exactly would come out above it.
 */
export function getTestGrade(
  result: Pick<TestResult, 'correct_answers_count' | 'questions_total_count' | 'target_grade'>,
) {
  const { correct_answers_count: correct, questions_total_count: total, target_grade } = result;
  const highest = 10 * MAX_GRADE;
  const target = Math.round(10 * target_grade);
  const tenths = Math.floor((2 * highest * correct + total) / (2 * total));
  return {
    grade: tenths / 10,
    percentOfTarget: (100 * tenths) / target,
    progressBeyondTarget: (100 * (tenths - target)) / (highest - target),
  };
}
