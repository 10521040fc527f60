/*
 * Offers the ways to get a picture for the avatar: a file, the camera in the phone shell, or a
 * search. Files and photos go to upload, which dispatches them with the user's id; the search
 * button opens the shared picture dialog instead. Nothing is handed to the parent, which has to
 * watch the store for the result.
 */
import { useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { pickPhoto, takePhoto } from '../../../core/device/camera.ts';
import { IS_NATIVE } from '../../../core/device/native.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { validateUploadFile } from '../../../core/upload/validateUploadFile.ts';
import { selectUser } from '../../../core/user/selectors.ts';
import { handleAddImageModal, uploadImage } from '../../../lists/images/actions.ts';
import { IconButton } from '../../../ui/buttons/IconButton.tsx';

/** The ways to a picture. It arrives in the slice of the picture dialog. */
export function PhotoOptions() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // A missing id is passed on as null, not as undefined.
  const { id = null } = useSelector(selectUser);
  // Outside the phone shell, the upload button passes its click on to the hidden file input
  // through this ref.
  const fileInput = useRef<HTMLInputElement>(null);
  const upload = (picture: File) => void dispatch(uploadImage(picture, id));
  const uploadValid = async (file: File | undefined) => {
    // The file is undefined when the input holds none. The check is asynchronous, and the upload
    // waits for its verdict.
    if (file && (await validateUploadFile(file, 'image'))) upload(file);
  };
  return (
    <div className="photo-options">
      <IconButton
        icon="upload"
        tooltip={t('modals.choose_profile_image_modal.photo_options.upload_btn_title')}
        onClick={() => (IS_NATIVE ? void pickPhoto(upload) : fileInput.current?.click())}
      />
      {IS_NATIVE && (
        <IconButton
          icon="photo-camera"
          tooltip={t('modals.choose_profile_image_modal.photo_options.camera_btn_title')}
          onClick={() => void takePhoto(upload)}
        />
      )}
      <IconButton
        icon="search"
        tooltip={t('modals.choose_profile_image_modal.photo_options.search_btn_title')}
        onClick={() => dispatch(handleAddImageModal({ open: true, hideMenuItems: true, type: 'users' }))}
      />
      <input
        ref={fileInput}
        type="file"
        accept="image/*"
        hidden
        // Or the same file could not be chosen twice in a row.
        onClick={({ currentTarget }) => void (currentTarget.value = '')}
        onChange={({ currentTarget }) => void uploadValid(currentTarget.files?.[0])}
      />
    </div>
  );
}
