/*
 * Draws one lesson as a single link, with pictures and title above and the next class below. It
 * keeps no state and loads nothing: LessonCards passes it the plain values that describeLesson has
 * picked out, and the start goes through formatLessonDateTime. Without a start, a text says that
 * no class is planned.
 */
import { memo } from 'react';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { CustomLink } from '../../ui/buttons/CustomLink.tsx';
import { Cover } from '../../ui/cards/Cover.tsx';
import { IconImage } from '../../ui/kit/base/IconImage.tsx';
import { Label } from '../../ui/kit/base/Label.tsx';
import { formatLessonDateTime } from './lessonTimes.ts';
import { getLessonPath } from './paths.ts';
import './lessonCard.css';

interface LessonCardProps {
  id: number;
  title?: string;
  /** Of the book. */
  cover?: string | null;
  /** Of the subject. */
  icon?: string;
  /** When the next class begins. */
  time?: string | number | null;
  /** How many classes follow that one. */
  moreTimes?: number;
  onClick?: () => void;
}

/** A lesson, with its next class. */
export const LessonCard = memo(function LessonCard(props: LessonCardProps) {
  // Leaving out `moreTimes`, as LessonCards does to hide the label, gives 0, and the label needs
  // more than 0. For 3 planned classes describeLesson passes 2, since the next one is already
  // shown by `time`.
  const { id, title, cover, icon, time, moreTimes = 0, onClick } = props;
  const { t } = useTranslation();
  return (
    <CustomLink to={getLessonPath(id, title)} className="lesson-card-wrap" onClick={onClick}>
      <span className="lesson-card-head">
        {cover && <Cover classname="small" coverPicture={cover} />}
        {icon && <IconImage url={icon} />}
        <strong className="lesson-card-title">{title}</strong>
      </span>
      <span className="lesson-card-foot">
        {time ? (
          formatLessonDateTime(time)
        ) : (
          <span className="empty">{t('tutoring.lesson_card.no_scheduled_classes')}</span>
        )}
        {moreTimes > 0 && <Label color="grey" title={`+ ${t('general.time', { count: moreTimes })}`} />}
      </span>
    </CustomLink>
  );
});
