/*
 * Shows a modal in which the main button and closing do the same, and adds a second button and
 * paragraph when the subject has topics.
 */
import { navigate } from '../../core/addresses/navigation.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Modal } from '../../ui/kit/overlays/modal/Modal.tsx';
import { typingIcon } from '../../ui/pictures/illustrations.ts';
import type { Subject } from '../records.ts';
import { getSubjectTopicsPath } from '../shared/paths.ts';

interface DisabledChapterModalProps {
  isOpen: boolean;
  /**
   * Missing until the book has loaded; the modal then offers no topics.
   */
  subject?: Subject;
  onClose: () => void;
}

/** Says that a chapter is still being written, and what can be practised meanwhile. */
export function DisabledChapterModal({ isOpen, subject, onClose }: DisabledChapterModalProps) {
  const { t } = useTranslation();
  // Undefined without a subject, so the extra button and the extra paragraph stay away together. A
  // truthy value also proves that `subject` is there, which the handler below relies on when it
  // reads the id and name.
  const hasTopics = subject?.has_topics;
  return (
    <Modal
      isOpen={isOpen}
      type="image"
      className="disabled-chapter-modal"
      imgModalUrl={typingIcon}
      title={t('subject_book_details.disabled_chapter.title')}
      showCancel={false}
      submitBtnTitle={t('subject_book_details.disabled_chapter.btn')}
      onSubmitClick={onClose}
      onClose={onClose}
      additionalBtn={
        hasTopics
          ? {
              type: 'link',
              title: t('subject_book_details.disabled_chapter.additional_btn'),
              icon: 'search',
              classname: 'purple',
              onclick: () => navigate(getSubjectTopicsPath(subject.id, subject.name)),
            }
          : undefined
      }
    >
      <p>{t('subject_book_details.disabled_chapter.description')}</p>
      {hasTopics && <p>{t('subject_book_details.disabled_chapter.description_next')}</p>}
    </Modal>
  );
}
