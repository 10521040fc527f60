/*
 * Draws one topic of a path as a row around its step rows. Unlike a step it passes no lock, so a
 * topic can be opened before its turn to see what is in it.
 */
import type { ReactNode } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import type { LearningPathTopic } from '../../records.ts';
import { LearningPathItem } from './LearningPathItem.tsx';

interface LearningPathTopicRowProps {
  topic: LearningPathTopic;
  /** Counted from 0. */
  position: number;
  /** The topic to which the path leads. */
  isLast: boolean;
  /** Its steps. */
  children: ReactNode;
}

export function LearningPathTopicRow({ topic, position, isLast, children }: LearningPathTopicRowProps) {
  const { t } = useTranslation();
  // `time` is the estimate for the whole topic. It does not shrink as single steps are done, and
  // it disappears once the topic is finished.
  const { title, active, finished, estimated_time_in_minutes: time } = topic;
  return (
    <LearningPathItem
      type="topic"
      active={active}
      finished={finished}
      icon={finished ? <Icon name="check" /> : position + 1}
      header={
        <>
          <div className="learning-path-texts">
            <h3>{title}</h3>
            {!isLast && <p>{t('learning_path.topic_description')}</p>}
          </div>
          {!finished && (
            <span className="learning-path-time hide-xs">{t('learning_path.estimated_time', { time })}</span>
          )}
        </>
      }
    >
      {() => children}
    </LearningPathItem>
  );
}
