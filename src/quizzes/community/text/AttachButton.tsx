/*
 * Hands one chosen picture at a time to `onChoose`. In the native app a menu offers gallery and
 * camera, and the device helpers get the callback directly. In a browser the button clicks a
 * hidden file input, and the file has to pass validation before it is handed on.
 */
import { useRef } from 'react';
import { pickPhoto, takePhoto } from '../../../core/device/camera.ts';
import { IS_NATIVE } from '../../../core/device/native.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { validateUploadFile } from '../../../core/upload/validateUploadFile.ts';
import { Button, type ButtonProps } from '../../../ui/buttons/Button.tsx';
import { Dropdown } from '../../../ui/dropdowns/Dropdown.tsx';
import { MenuEntry } from '../../../ui/dropdowns/MenuEntry.tsx';
import { DropdownSection } from '../../../ui/kit/overlays/dropdown/DropdownSection.tsx';

interface AttachButtonProps {
  isLoading: boolean;
  /**
   * In a browser it is not called if the choice is cancelled or the file is refused.
   */
  onChoose: (file: File) => void;
}

/** Chooses a picture: a file of the device or, on phones, a photo that is there or yet to be taken. */
export function AttachButton({ isLoading, onChoose }: AttachButtonProps) {
  const { t } = useTranslation();
  // Only the browser's input uses it, but hooks have to run in the same order on each render, so
  // it stands above the early return.
  const input = useRef<HTMLInputElement>(null);
  // Shared by both forms: it is the header of the menu in the native app and the trigger of the
  // file input elsewhere, so the two look alike and show the same loading state.
  const button: ButtonProps = {
    type: 'icon-link',
    btnType: 'button',
    iconName: 'attachment',
    tabIndex: 0,
    'aria-label': t('modals.add_image.title'),
    loading: isLoading,
  };
  if (IS_NATIVE)
    return (
      <Dropdown
        menuPosition="right"
        menuHeight="auto"
        drawerTitle={t('group_details.drawer_title')}
        closeOnSelectItem
        disabled={isLoading}
        customHeader={<Button {...button} />}
      >
        <DropdownSection>
          <MenuEntry
            iconName="gallery"
            title={t('modals.add_image.upload_from_gallery')}
            onClick={() => void pickPhoto(onChoose)}
          />
          <MenuEntry
            iconName="photo-camera"
            title={t('modals.add_image.take_photo')}
            onClick={() => void takePhoto(onChoose)}
          />
        </DropdownSection>
      </Dropdown>
    );
  // The file is undefined when the input holds none. The `accept` of the input merely guides the
  // file chooser, which can still let another type through, hence the check here.
  const chooseValid = async (file: File | undefined) => {
    if (file && (await validateUploadFile(file, 'image'))) onChoose(file);
  };
  return (
    <>
      <Button {...button} onClick={() => input.current?.click()} />
      <input
        ref={input}
        className="attachment-input"
        type="file"
        accept="image/*"
        hidden
        // Or the same file could not be chosen twice in a row.
        onClick={({ currentTarget }) => void (currentTarget.value = '')}
        onChange={({ currentTarget }) => void chooseValid(currentTarget.files?.[0])}
      />
    </>
  );
}
