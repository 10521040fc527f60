/*
 * Takes a text and its pictures and reports both together through `onChange`. What is typed goes
 * into a ref and is reported at once; the pictures are state, and an effect reports them at the
 * start and after each change. A chosen file goes from AttachButton to `uploadImage` and comes
 * back as a picture through `receive`.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { createNotification } from '../../../core/failures/toasts.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Textarea } from '../../../ui/kit/inputs/Textarea.tsx';
import type { QnaAttachmentChange } from '../../records.ts';
import { AttachButton } from './AttachButton.tsx';
import { AttachmentList } from './AttachmentList.tsx';
import type { UploadedPicture, UserText } from './records.ts';
import './userWysiwyg.css';

const MAX_USER_TEXT_LENGTH = 55_000;
/**
 * Counts the pictures that are held; removed ones, though still reported, take up no place.
 */
const MAX_ATTACHMENTS = 10;

interface UserWYSIWYGProps {
  placeholder: string;
  /** What is there at the start. */
  value?: string;
  /** The removed ones among them are marked. */
  attachmentsValue?: QnaAttachmentChange[];
  /** It is on its way to the server. */
  inert?: boolean;
  uploadImage: (file: File, receive: (picture: UploadedPicture) => void) => void;
  uploadImageLoading: boolean;
  /** Called at the start, and after each change. */
  onChange: (written: UserText) => void;
}

/** A plain text with pictures. It draws itself while somebody types, not what is around it. */
export function UserWYSIWYG({ attachmentsValue = [], onChange, ...props }: UserWYSIWYGProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // Read once, when the component mounts: a later `value` from the parent is ignored, and the same
  // holds for the pictures.
  const [value] = useState(props.value ?? '');
  const text = useRef(value);
  const [{ held, removed }, setPictures] = useState<Record<'held' | 'removed', QnaAttachmentChange[]>>(() => ({
    held: attachmentsValue.filter(({ _destroy }) => !_destroy),
    removed: attachmentsValue.filter(({ _destroy }) => _destroy),
  }));
  // A picture removed here gets its mark only now. One with id 5 is reported as a copy with
  // `_destroy: true`, which isChanged counts as a change; one without an id, uploaded and removed
  // again, does not count.
  const report = () =>
    onChange({ text: text.current, attachments: [...removed.map((one) => ({ ...one, _destroy: true })), ...held] });
  // Lets the effect call the latest `onChange` without depending on it. Otherwise a parent that
  // passes a new function on each render would set off a report each time.
  const reportPictures = useEffectEvent(report);
  // biome-ignore lint/correctness/useExhaustiveDependencies: when they change
  useEffect(() => reportPictures(), [held, removed]);

  // Tested before the upload, to spare one that could not be kept.
  const isFull = held.length >= MAX_ATTACHMENTS;
  const refuse = () =>
    dispatch(
      createNotification({
        title: t('components.user_wysiwyg.max_attachments_notification', { attachments: MAX_ATTACHMENTS }),
        error: true,
      }),
    );
  // An upload ends later than the render that began it, so the limit is tested again on the
  // current state. With 9 held and two uploads under way, the first to arrive makes 10 and the
  // second is dropped.
  const receive = (picture: UploadedPicture) =>
    setPictures((now) => (now.held.length < MAX_ATTACHMENTS ? { ...now, held: [...now.held, picture] } : now));
  const remove = (picture: QnaAttachmentChange) =>
    setPictures((now) => ({
      held: now.held.filter((one) => one !== picture),
      removed: [...now.removed, picture],
    }));
  return (
    <div className="user-wysiwyg" inert={props.inert}>
      <Textarea
        className="user-wysiwyg-textarea"
        color="grey"
        disabledError
        focusOnMount
        label={props.placeholder}
        value={value}
        maxLength={MAX_USER_TEXT_LENGTH}
        onChange={(typed) => {
          text.current = typed;
          report();
        }}
      />
      <AttachmentList attachments={held} onRemove={remove} />
      <AttachButton
        isLoading={props.uploadImageLoading}
        onChoose={(file) => (isFull ? refuse() : props.uploadImage(file, receive))}
      />
    </div>
  );
}
