/*
 * Lets the user choose a look for the avatar, previews it and sends it off on save. A colour comes
 * from the row of offered ones; a picture arrives through the store after an upload or a search
 * started in PhotoOptions. The preview takes the local choice first, then the stored look, then
 * the first offered colour. Saving dispatches one action and closes the dialog without waiting for
 * the answer; the button in AvatarInput shows the progress.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { selectUser } from '../../../core/user/selectors.ts';
import { clearAddImageModalState } from '../../../lists/images/actions.ts';
import { selectAddImage } from '../../../lists/images/selectors.ts';
import { Spinner } from '../../../ui/kit/base/Spinner.tsx';
import { useOnChange } from '../../../ui/kit/base/useOnChange.ts';
import { Avatar } from '../../../ui/kit/display/Avatar.tsx';
import { Modal } from '../../../ui/kit/overlays/modal/Modal.tsx';
import { getPreferredColors, setAvatarColor, setAvatarImage, toggleChooseProfileImageModal } from './actions.ts';
import { PhotoOptions } from './PhotoOptions.tsx';
import { selectProfileImageChoice } from './reducer.ts';
import './chooseProfileImageModal.css';

/** Either a picture or a colour behind the user's letter. */
interface Look {
  picture?: string | null;
  color?: string;
}

export default function ChooseProfileImageModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { profile_image = {} } = useSelector(selectUser);
  const { open, loadingAvatarColor, loadingPreferredColors, preferredColors } = useSelector(selectProfileImageChoice);
  const { open: isSearching, loading: isUploading, imageSrc } = useSelector(selectAddImage);
  // Undefined means that nothing has been chosen yet.
  const [choice, setChoice] = useState<Look>();
  // A picture that was uploaded or found takes the place of what was chosen before.
  useOnChange(imageSrc, () => imageSrc && setChoice({ picture: imageSrc }));
  // The search dialog has its own open flag and leaves this one as it is. So the effect does not
  // run again during a search, and a picture found there is kept until this dialog closes.
  useEffect(() => {
    if (!open) return;
    dispatch(clearAddImageModalState());
    dispatch(getPreferredColors());
    // A picture that is not saved is forgotten, also when it is still on its way.
    return () => void dispatch(clearAddImageModalState());
  }, [open, dispatch]);

  const { image_url, profile_color, profile_letter } = profile_image;
  // A stored picture hides the stored colour. Choosing that same colour therefore counts as a
  // change, and saving it removes the picture.
  const stored: Look = image_url ? { picture: image_url } : { color: profile_color };
  // With neither picture nor colour stored, the first offered colour is proposed. The list ['red',
  // 'blue'] gives 'red', which differs from the stored undefined, so it can be saved at once.
  // While the list is empty, both are undefined and saving stays disabled.
  const { picture, color } = choice ?? (image_url || profile_color ? stored : { color: preferredColors[0] });
  const isUnchanged = picture === stored.picture && color === stored.color;
  const close = () => dispatch(toggleChooseProfileImageModal({ open: false }));
  const save = () => {
    if (color) dispatch(setAvatarColor(color));
    else if (picture) dispatch(setAvatarImage(picture));
    // The action above already carries the address of the picture, so it does not matter to the
    // save that closing clears the upload state.
    close();
  };
  const chooseColor = (chosen: string) => {
    // An upload that ends later would replace the colour.
    dispatch(clearAddImageModalState());
    setChoice({ color: chosen });
  };
  const colourTitle = t('modals.choose_profile_image_modal.color_section_title');
  return (
    <Modal
      type="image"
      className="choose-profile-image-modal"
      isOpen={open && !isSearching}
      title={t('modals.choose_profile_image_modal.title')}
      customImageElement={() => (
        <Avatar size="large" image={picture} letter={profile_letter} backgroundColor={color} loading={isUploading} />
      )}
      cancelBtnTitle={t('modals.default_cancel_btn_title')}
      submitBtnTitle={t('general.save')}
      disabled={isUnchanged}
      submitLoading={!isUnchanged && (isUploading || loadingAvatarColor)}
      onClose={close}
      onCancelClick={close}
      onSubmitClick={save}
    >
      <h3>{colourTitle}</h3>
      <div className="color-row">
        {loadingPreferredColors ? (
          <Spinner />
        ) : (
          preferredColors.map((offered, index) => (
            <button
              key={offered}
              type="button"
              className={offered === color ? 'selected' : undefined}
              aria-label={`${colourTitle} ${index + 1} / ${preferredColors.length}`}
              aria-pressed={offered === color}
              style={{ backgroundColor: offered }}
              onClick={() => chooseColor(offered)}
            >
              {offered === color && <i aria-hidden="true" className="icon icon-check" />}
            </button>
          ))
        )}
      </div>
      <h3>{t('modals.choose_profile_image_modal.photo_options.title')}</h3>
      <PhotoOptions />
    </Modal>
  );
}
