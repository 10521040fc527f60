import { memo } from 'react';
import { formatDurationMinutes } from '../../core/dates/durations.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { CardLink } from '../../ui/buttons/CardLink.tsx';
import { Icon } from '../../ui/kit/base/Icon.tsx';
import { IconImage } from '../../ui/kit/base/IconImage.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { Label } from '../../ui/kit/base/Label.tsx';
import { ProgressBar } from '../../ui/kit/display/ProgressBar.tsx';
import type { Exam } from '../records.ts';
import './examCard.css';

/** What a row tells of an exam. One of its variants has little more than a name. */
type ExamRow = Pick<Exam, 'id' | 'name'> & Partial<Exam>;

interface ExamCardProps<Row extends ExamRow> {
  data: Row;
  /** The bare path that the whole row leads to. */
  navigateTo?: string;
  /** Of the subject. */
  iconUrl?: string;
  /** A variant is no exam itself, but leads to some. */
  type?: 'variant';
  onClick?: (exam: Row) => void;
}

/** An exam, a practice set or a variant of a subject's exam in a list, with how far the learner is. */
function Card<Row extends ExamRow>({ data, navigateTo, iconUrl, type, onClick }: ExamCardProps<Row>) {
  const { t } = useTranslation();
  const { name, published } = data;
  return (
    <div className={joinClasses('exam-card', (navigateTo || onClick) && 'with-navigate')}>
      {navigateTo ? (
        <CardLink to={navigateTo} title={name} onClick={() => onClick?.(data)} />
      ) : (
        onClick && <button type="button" className="card-link" aria-label={name} onClick={() => onClick(data)} />
      )}
      <IconImage url={iconUrl} name="academic" type="icon" />
      <div className="exam-card-title">
        <span className="title">{name}</span>
        {type !== 'variant' && <Icon name="verified" />}
        {published === false && <Label title={t('general.unpublished')} color="grey" />}
      </div>
      <span className="exam-card-status">
        <ExamStatus {...data} />
      </span>
    </div>
  );
}
export const ExamCard = memo(Card) as typeof Card;

function ExamStatus(exam: ExamRow) {
  const { t } = useTranslation();
  const { exercise_progress_percentage: progress = 0, grade, time_estimate_in_seconds: seconds } = exam;
  const rate = (result: string | number, isReached?: boolean) => (
    <Label title={result} color={isReached ? 'green' : 'orange'} className={isReached ? 'reached' : undefined} />
  );
  if (progress > 0 && progress < 100)
    return <ProgressBar lineSize="medium" value={progress} aria-label={t('general.c_practiced')} />;
  if (grade) return rate(grade, exam.target_grade_reached);
  if (progress === 100) return rate(`${exam.correct_answers_percentage ?? 0}%`, exam.target_percentage_reached);
  return seconds ? t('exam_details.estimate_time', { time: formatDurationMinutes(seconds) }) : null;
}
