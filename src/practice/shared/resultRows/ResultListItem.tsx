/*
 * Draws one finished run as a row that is a link as a whole. Runs on words and runs on questions
 * keep their start and their figures in different fields, and `isListType` picks which are read.
 * Two helpers bring the figures into one shape of correct, incorrect, amount and grade, so the
 * markup is the same for both. The flag also overrides `type` in the address, whereas the mode
 * cell looks at `type` first and then at the exercise types.
 */
import { memo } from 'react';
import { formatDay, formatTime } from '../../../core/dates/dates.ts';
import { formatTimeBetween } from '../../../core/dates/formatTimeBetween.ts';
import { useIsMobile } from '../../../core/device/platform.ts';
import type { ExerciseType } from '../../../core/records.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { CustomLink } from '../../../ui/buttons/CustomLink.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { getResultPath, type PractisedKind } from './getResultPath.ts';
import './resultRows.css';

/** A finished run on words or questions, as lists of results name it. */
interface FinishedExercise {
  id: number;
  exercise_type_code?: string;
  /** Of words. */
  started_at?: string;
  /** Of questions. */
  created_at?: string;
  finished_at?: string;
  /**
   * Shown for words only. For questions the grade is made from a percentage.
   */
  grade?: string | number;
  target_grade_reached?: boolean;
  words_practiced?: number;
  practiced_words_percentage?: number;
  first_attempts_correctness?: { correct: number; incorrect: number };
  questions_total_count?: number;
  incorrect_answers_count?: number;
  correct_answers_percentage?: number | null;
  correctness_percentage?: number | null;
}

interface ResultListItemProps {
  result: FinishedExercise;
  /** Where the run's mode is looked up. */
  exerciseTypes?: readonly Partial<ExerciseType>[];
  teacher?: boolean;
  isListType?: boolean;
  /** What was practised. */
  type?: PractisedKind;
  /** The group whose results these are. */
  groupId?: string;
  openNewTab?: boolean;
}

/** A finished exercise in a list of results. It leads to the result. */
export const ResultListItem = memo(function ResultListItem(props: ResultListItemProps) {
  const { result, teacher, isListType = true, type, groupId } = props;
  const { correct, incorrect, amount, grade } = isListType ? countWords(result) : countQuestions(result);
  const start = (isListType ? result.started_at : result.created_at) ?? '';
  return (
    <CustomLink
      to={getResultPath(isListType ? 'list' : type, result.id, groupId)}
      target={props.openNewTab ? '_blank' : undefined}
      className={joinClasses('result-list-item', teacher && 'teacher')}
    >
      <Mode {...props} />
      <StartDate date={start} />
      <span className="duration">{formatTimeBetween(result.finished_at, start).replace(/^0/, '')}</span>
      <span className="amount">{amount}</span>
      <span className="counts">
        <Icon name="correct" />
        {correct}
        <Icon name="incorrect" />
        {incorrect}
      </span>
      <span className={joinClasses('grade', result.target_grade_reached && 'grade-reached')}>
        {grade}
        {teacher && <Icon name="chevron-right" className="hide-xs hide-s" />}
      </span>
    </CustomLink>
  );
});

/**
 * Missing figures count as 0, so a run without them reads '0 · 0%'. The grade is passed on as it
 * came, with no percent sign, and may be undefined.
 */
function countWords(result: FinishedExercise) {
  const { correct = 0, incorrect = 0 } = result.first_attempts_correctness ?? {};
  const amount = `${result.words_practiced ?? 0} · ${result.practiced_words_percentage ?? 0}%`;
  return { correct, incorrect, amount, grade: result.grade };
}

function countQuestions(result: FinishedExercise) {
  // The number of right answers is what remains of the total: 10 questions with 3 wrong give 7
  // right.
  const { questions_total_count: amount = 0, incorrect_answers_count: incorrect = 0 } = result;
  // Both percentages may be null, which `??` passes over and a default value would not. A real 0
  // in the first one is kept and does not fall through to the second.
  const grade = `${result.correct_answers_percentage ?? result.correctness_percentage ?? 0}%`;
  return { correct: amount - incorrect, incorrect, amount, grade };
}

function Mode({ result, exerciseTypes = [], type }: ResultListItemProps) {
  const { t } = useTranslation();
  // Without a match `mode` is undefined. The icon then falls back to the one for questions, and
  // the name stays empty unless `type` supplies one.
  const mode = exerciseTypes.find(({ code }) => code === result.exercise_type_code);
  const icon = mode?.icon_name || 'icon-questions';
  // Topics and chapters bring an icon and a name of their own, whatever the mode was. A quiz keeps
  // the icon of its mode but not the name. 'list' has no entry here, so it shows the mode, just as
  // a missing `type` does.
  const kinds: Partial<Record<PractisedKind, [icon: string, name: string]>> = {
    topic: ['icon-summary', t('general.topic_c')],
    chapter: ['icon-assessment', t('general.test_c')],
    user_quiz: [icon, t('general.quiz')],
  };
  const [shownIcon, name] = (type && kinds[type]) ?? [icon, mode?.name];
  return (
    <span className="mode">
      <Icon name={shownIcon} className="flag-label" />
      <span>{name}</span>
    </span>
  );
}

/**
 * A component of its own, so the hook runs here and not in the row. On a phone the time is left
 * out.
 */
const StartDate = ({ date }: { date: string }) => (
  <span className="date">
    {useIsMobile() ? formatDay(date, 'short') : `${formatDay(date, 'row')} · ${formatTime(date)}`}
  </span>
);
