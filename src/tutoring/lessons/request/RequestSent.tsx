/*
 * Takes the place of the form once the request is sent, and names the chapter in the thanks when
 * there is one.
 */
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { videoTutoringIcon } from '../../../ui/pictures/illustrations.ts';
import type { LessonChapter } from '../records.ts';

/** Thanks for a request that the server has. */
export function RequestSent({ chapter }: { chapter?: LessonChapter }) {
  const { t } = useTranslation();
  // There may be no chapter, for instance after asking about a book that is not listed; then the
  // general thanks are shown.
  const thanks = chapter
    ? t('modals.lesson_request_modal.sections.request_submitted.specific_chapter', { chapterName: chapter.title })
    : t('modals.lesson_request_modal.sections.request_submitted.generic_lesson');
  return (
    <div className="request-sent" role="status">
      <img src={videoTutoringIcon} alt="" />
      <p>
        <strong>{thanks}</strong> {t('modals.lesson_request_modal.sections.request_submitted.main_text')}
      </p>
    </div>
  );
}
