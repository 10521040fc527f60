/*
 * Wraps any content in a modal without cancel and submit buttons; the caller holds the open state
 * and learns of closing through `onClose`, and without a title no heading is built.
 */
import type { ReactNode } from 'react';
import { Modal } from '../../ui/kit/overlays/modal/Modal.tsx';
import { RichText } from '../../ui/richText/RichText.tsx';

interface Props {
  open: boolean;
  onClose: () => void;
  /** HTML. */
  title?: string;
  body: ReactNode;
}

/** Shows a question once more. */
export const DisplayQuestionModal = ({ open, onClose, title, body }: Props) => (
  <Modal
    isOpen={open}
    className="display-question-modal"
    customHeader={title && <RichText as="h2" html={title} hasFormulas />}
    showCancel={false}
    showSubmit={false}
    onClose={onClose}
  >
    {body}
  </Modal>
);
