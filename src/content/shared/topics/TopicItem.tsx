import { memo } from 'react';
import { timeAgo } from '../../../core/dates/dates.ts';
import { formatDurationMinutes } from '../../../core/dates/durations.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { OfficialMark } from '../../../lists/shared/OfficialMark.tsx';
import { CardLink } from '../../../ui/buttons/CardLink.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { ProgressBar } from '../../../ui/kit/display/ProgressBar.tsx';
import type { TopicRow } from '../../records.ts';
import { PASS_PERCENTAGE } from '../passPercentage.ts';
import { getTopicPath } from '../paths.ts';
import { isLongAgo } from './progress.ts';
import './topicItem.css';

export interface TopicItemProps {
  data: TopicRow;
  /** The topic opens as this book has it. */
  bookId?: number | string;
  chapterId?: number | string;
  /** Marks it as official. */
  isFromPublisher?: boolean;
  /** In a chapter's test: a check goes before the score. */
  test?: boolean;
  /** Called before the topic opens. */
  onClick?: (topic: TopicRow) => void;
  /** In a lesson the labels stand under the title on every window. */
  type?: 'lesson';
}

/** A topic in a list, which opens it and tells how far the user is. */
export const TopicItem = memo(function TopicItem({ data, isFromPublisher, onClick, type, ...props }: TopicItemProps) {
  const { id, title, video_thumbnail_url } = data;
  const query = [props.bookId && `book=${props.bookId}`, props.chapterId && `chapter_id=${props.chapterId}`];
  const search = query.filter(Boolean).join('&');
  return (
    <li className={joinClasses('topic-item', type)}>
      <CardLink to={getTopicPath(id, title) + (search && `?${search}`)} title={title} onClick={() => onClick?.(data)} />
      {video_thumbnail_url ? (
        <img src={video_thumbnail_url} loading="lazy" alt="" className="topic-item-picture" />
      ) : (
        <span className="topic-item-picture">
          <Icon name="summary" />
        </span>
      )}
      <span className="topic-item-title">
        <span aria-hidden="true">{title}</span>
        {isFromPublisher && <OfficialMark listType="topic" />}
      </span>
      <Progress data={data} test={props.test} />
    </li>
  );
});

/** Not begun: how long it takes. Under way: how far it is. Done: the score and, after a long time, how long ago. */
function Progress({ data, test }: Pick<TopicItemProps, 'data' | 'test'>) {
  const { t } = useTranslation();
  const { exercise_progress_percentage: progress = 0, difficult, time_estimate_in_seconds, last_practiced_at } = data;
  if (!progress)
    return (
      <span className={joinClasses('topic-item-labels', difficult && 'difficult')}>
        {t(difficult ? 'topic_details.still_to_practice_difficult' : 'topic_details.still_to_practice')}
        {time_estimate_in_seconds ? <span>{formatDurationMinutes(time_estimate_in_seconds)}</span> : null}
      </span>
    );
  if (progress < 100)
    return <ProgressBar value={progress} lineSize="medium" className="topic-item-progress" aria-label={data.title} />;
  const { correctness_percentage: score = 0 } = data;
  return (
    <>
      {last_practiced_at && isLongAgo(last_practiced_at) && (
        <span className="topic-item-labels last-practiced">{timeAgo(last_practiced_at)}</span>
      )}
      <span className={joinClasses('topic-item-status', score >= PASS_PERCENTAGE && 'successful')}>
        {test && <Icon name="check" />}
        {score}%
      </span>
    </>
  );
}
