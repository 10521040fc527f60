import { useEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { pickPhoto, takePhoto } from '../../core/device/camera.ts';
import { IS_NATIVE } from '../../core/device/native.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { validateUploadFile } from '../../core/upload/validateUploadFile.ts';
import { Input } from '../../ui/kit/inputs/Input.tsx';
import { Modal } from '../../ui/kit/overlays/modal/Modal.tsx';
import type { WithCreateList } from '../editor/reducer.ts';
import { selectCreateList } from '../editor/reducer.ts';
import { handleAddImageModal, searchImages, uploadImage } from './actions.ts';
import { FoundImages } from './FoundImages.tsx';
import { selectAddImage } from './selectors.ts';

/** Chooses a picture for whoever opened it: by a search, from the device, or with its camera. */
export default function AddImage() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { open, itemId, hideMenuItems } = useSelector(selectAddImage);
  const search = useImageSearch(open, useWordOfRow(itemId));
  // An upload that ends while the dialog is open for something else changes the slice's own target.
  const [target] = useState(itemId);

  const upload = (picture: File | string) => {
    dispatch(handleAddImageModal({ open: false }));
    dispatch(uploadImage(picture, target));
  };
  const fileInput = useRef<HTMLInputElement>(null);
  const uploadValid = async (file: File | undefined) => {
    if (file && (await validateUploadFile(file, 'image'))) upload(file);
  };

  // The other ways open a window of the device. Behind it the search goes on.
  const [tab, setTab] = useState(0);
  useEffect(() => {
    if (tab === 1 && IS_NATIVE) void pickPhoto(upload);
    else if (tab === 1) fileInput.current?.click();
    else if (tab === 2) void takePhoto(upload);
    setTab(0);
  });
  const tabs = [t('modals.add_image.tabs.search'), t('modals.add_image.tabs.upload')];
  if (IS_NATIVE) tabs.push(t('modals.add_image.tabs.camera'));
  return (
    <Modal
      isOpen={open}
      title={t('modals.add_image.title')}
      showSubmit={false}
      showCancel={false}
      menuItems={hideMenuItems ? [] : tabs.map((title, index) => ({ title, index }))}
      activeTabIndex={tab}
      setActiveTabIndex={setTab}
      onClose={() => dispatch(handleAddImageModal({ open: false, itemId: null, imageSrc: null, type: null }))}
    >
      <Input
        type="search"
        color="grey"
        focusOnMount
        placeholder={t('modals.add_image.placeholder')}
        value={search.text}
        delayedSearchValue={searchDelayMs}
        onChange={search.setText}
      />
      <FoundImages text={search.text} onChoose={upload} />
      <input
        ref={fileInput}
        type="file"
        accept="image/*"
        hidden
        // Or the same file could not be chosen twice in a row.
        onClick={({ currentTarget }) => void (currentTarget.value = '')}
        onChange={({ currentTarget }) => void uploadValid(currentTarget.files?.[0])}
      />
    </Modal>
  );
}

/** A word of the row that the dialog was opened for. */
function useWordOfRow(itemId: unknown) {
  const rows = useSelector((state: WithCreateList) => selectCreateList(state).listWords);
  return rows.find(({ id }) => id === itemId)?.words.find((word) => word !== '') ?? '';
}

const searchDelayMs = 700;

/** Begins with `firstText`. */
function useImageSearch(open: boolean, firstText: string) {
  const dispatch = useDispatch();
  const [text, setText] = useState(firstText);
  useEffect(() => {
    if (open && text) dispatch(searchImages(text));
  }, [dispatch, open, text]);
  return { text, setText };
}
