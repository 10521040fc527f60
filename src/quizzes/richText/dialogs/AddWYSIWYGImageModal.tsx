/*
 * Shows the chosen picture and asks for a caption. The file and the receiving `editor` come from
 * the store, while the caption lives here. This dialog does not call `addEmbedBlock` itself: it
 * dispatches the upload with all three, and the reducer shows the loading state and closes the
 * dialog on success.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Input } from '../../../ui/kit/inputs/Input.tsx';
import { Modal } from '../../../ui/kit/overlays/modal/Modal.tsx';
import { handleAddWysiwygImageModal, uploadWysiwygImage } from './actions.ts';
import type { DialogSlices } from './reducers.ts';
import { useFileAddress } from './useFileAddress.ts';
import './imageModal.css';

/** Puts a chosen picture into a text, with a caption. */
export default function AddWYSIWYGImageModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { open, loading, editor, inputFile } = useSelector((state: DialogSlices) => state.addWysiwygImageModalReducer);
  const [caption, setCaption] = useState('');
  const preview = useFileAddress(inputFile);

  // Also ends the loading state, so a dialog closed during an upload does not open again with a
  // busy button.
  const close = () => dispatch(handleAddWysiwygImageModal({ open: false, editor: null, loading: false }));
  // Without a file or an editor a click does nothing. The action carries the editor along, so it
  // does not depend on the store keeping it.
  const submit = () => {
    if (inputFile && editor) dispatch(uploadWysiwygImage({ file: inputFile, caption, editor }));
  };
  return (
    <Modal
      isOpen={open}
      className="add-wysiwyg-image-modal"
      title={t('modals.add_wysiwyg_image_modal.title')}
      cancelBtnTitle={t('modals.default_cancel_btn_title')}
      submitBtnTitle={t('general.add')}
      submitLoading={loading}
      onClose={close}
      onCancelClick={close}
      onSubmitClick={submit}
    >
      <div className="picture-preview">{preview && <img src={preview} alt={t('general.image')} />}</div>
      <Input
        type="text"
        color="grey"
        disabledError
        label={t('modals.add_wysiwyg_image_modal.caption_field')}
        floatingLabel
        value={caption}
        onChange={setCaption}
      />
    </Modal>
  );
}
