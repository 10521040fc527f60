/*
 * Asks for a hosted video and lets it be added once the check knows it. The typed text goes
 * through `useVideoCheck`, whose `phase` steers the dialog: a spinner while checking, an error
 * when unknown, and an enabled submit button when known. No upload is involved; submitting calls
 * the field's callback directly.
 */
import { nanoid } from '@reduxjs/toolkit';
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { Spinner } from '../../../ui/kit/base/Spinner.tsx';
import { Input } from '../../../ui/kit/inputs/Input.tsx';
import { Modal } from '../../../ui/kit/overlays/modal/Modal.tsx';
import { handleAddVideoModal } from './actions.ts';
import type { DialogSlices } from './reducers.ts';
import { useVideoCheck } from './useVideoCheck.ts';
import './videoModal.css';

/** Puts a hosted video into a text, once the host has said that it knows it. */
export default function AddWYSIWYGVideoModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { open, addEmbedBlock } = useSelector((state: DialogSlices) => state.addWysiwygVideoModalReducer);
  const [text, setText] = useState('');
  // A closed dialog passes an empty text on, whatever the field still holds.
  const { phase, thumbnail } = useVideoCheck(open ? text : '');

  const close = () => dispatch(handleAddVideoModal({ open: false }));
  const submit = () => {
    addEmbedBlock?.({ kind: 'video', data: { id: nanoid(10), videoId: text } });
    close();
  };
  // `JSON.stringify` puts the thumbnail's address in quotes and escapes quotes within it, so that
  // a bracket in the address does not end `url(...)`. A known video without a thumbnail shows the
  // icon and can still be added.
  return (
    <Modal
      isOpen={open}
      className="add-wysiwyg-video-modal"
      title={t('modals.add_wysiwyg_video_modal.title')}
      cancelBtnTitle={t('modals.default_cancel_btn_title')}
      submitBtnTitle={t('general.add')}
      disabled={phase !== 'known'}
      onClose={close}
      onCancelClick={close}
      onSubmitClick={submit}
    >
      <div className="video-preview" style={thumbnail ? { backgroundImage: `url(${JSON.stringify(thumbnail)})` } : {}}>
        {phase === 'checking' ? <Spinner /> : !thumbnail && <Icon name="video" />}
      </div>
      <Input
        type="text"
        color="grey"
        withoutTypingHelp
        label={t('modals.add_wysiwyg_video_modal.input_field')}
        floatingLabel
        error={phase === 'unknown' ? t('general.invalid_value') : undefined}
        value={text}
        onChange={setText}
      />
    </Modal>
  );
}
