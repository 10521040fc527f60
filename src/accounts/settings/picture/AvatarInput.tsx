/*
 * Shows the user's avatar with a button that opens the picture dialog. Besides the user's record
 * it reads the dialog's state, the settings and the picture upload, so that a new look can be seen
 * before the record has been loaded again.
 */
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { selectUser } from '../../../core/user/selectors.ts';
import { selectAddImage } from '../../../lists/images/selectors.ts';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Avatar } from '../../../ui/kit/display/Avatar.tsx';
import { selectProfileSettings } from '../reducer.ts';
import { toggleChooseProfileImageModal } from './actions.ts';
import { selectProfileImageChoice } from './reducer.ts';
import './avatarInput.css';

export function AvatarInput() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { image_url, profile_color, profile_letter } = useSelector(selectUser).profile_image ?? {};
  // selectedColor wins over profile_color below until a failed save, or a new request for the
  // offered colours, sets it back to null.
  const { selectedColor, loadingAvatarColor } = useSelector(selectProfileImageChoice);
  // Colour and picture are saved by different actions, with a flag each in different slices;
  // either one keeps the button loading.
  const { loadingAvatarImage } = useSelector(selectProfileSettings);
  const { imageSrc } = useSelector(selectAddImage);
  return (
    <div className="avatar-input">
      <Avatar
        size="medium"
        image={imageSrc || image_url}
        letter={profile_letter}
        backgroundColor={selectedColor ?? profile_color}
      />
      <Button
        type="link"
        btnType="button"
        color="purple"
        tabIndex={0}
        iconName="create"
        title={t('profile_settings.avatar_input.change_btn')}
        loading={loadingAvatarImage || loadingAvatarColor}
        onClick={() => dispatch(toggleChooseProfileImageModal({ open: true }))}
      />
    </div>
  );
}
