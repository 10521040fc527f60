/*
 * Shows the fixed selling points of an online lesson, a button that opens a video about it, and
 * the lesson's own description. Only the description depends on loaded data, so the rest stands at
 * once and a skeleton fills its place until the lesson arrives. Whether the video is open is kept
 * here and handed to the modal, which gets the setter to close itself.
 */
import { useState } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { Skeleton } from '../../../ui/kit/base/Skeleton.tsx';
import { SkeletonList } from '../../../ui/kit/base/SkeletonList.tsx';
import { VideoModal } from '../../../ui/media/video/VideoModal.tsx';
import { videoTutoringIcon } from '../../../ui/pictures/illustrations.ts';
import { PageContent } from '../../../ui/richText/pageContent/PageContent.tsx';
import type { TutoringLesson } from '../records.ts';

/** At the video host: how an online lesson works. */
const TUTORING_VIDEO_ID = '1088332464';
/**
 * The const assertion keeps the literal names, so the template below yields exact translation keys
 * such as tutoring.lesson_details.usp.first. A new name needs a text under the same prefix.
 */
const usps = ['first', 'second', 'third'] as const;

/** What an online lesson offers, and what this one is about. */
export function LessonContentSection({ lesson }: { lesson?: TutoringLesson }) {
  const { t } = useTranslation();
  const [isVideoOpen, setIsVideoOpen] = useState(false);
  return (
    <section className="lesson-content">
      <div className="lesson-offer">
        <div>
          <ul>
            {usps.map((name) => (
              <li key={name}>
                <Icon name="check" />
                {t(`tutoring.lesson_details.usp.${name}`)}
              </li>
            ))}
          </ul>
          <Button
            type="link"
            color="purple"
            iconName="play-circle-filled"
            tabIndex={0}
            title={t('tutoring.lesson_details.lesson_content.btn_text')}
            onClick={() => setIsVideoOpen(true)}
          />
        </div>
        <img src={videoTutoringIcon} alt="" />
      </div>
      {lesson ? <PageContent content={lesson.description} /> : <DescriptionSkeleton />}
      <VideoModal id={TUTORING_VIDEO_ID} open={isVideoOpen} setIsVideoModalOpen={setIsVideoOpen} />
    </section>
  );
}

/**
 * Stands in for the description alone.
 */
const DescriptionSkeleton = () => (
  <div className="lesson-description-skeleton">
    <Skeleton type="title" />
    <SkeletonList type="desc" count={4} />
  </div>
);
