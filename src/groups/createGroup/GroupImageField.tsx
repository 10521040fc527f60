/*
 * Connects the form's picture with the image dialog, which leaves its result in the store as
 * `imageSrc`. An effect copies a new `imageSrc` into the form; the button shown depends on whether
 * the form holds a picture.
 */
import { useEffect, useEffectEvent } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { handleAddImageModal } from '../../lists/images/actions.ts';
import { selectAddImage } from '../../lists/images/selectors.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import type { FieldProps } from '../../ui/forms/Form.tsx';
import { GroupPicture } from '../shared/GroupPicture.tsx';

/** The picture of the group, which another dialog finds or uploads. */
export function GroupImageField({ input }: FieldProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { imageSrc, loading } = useSelector(selectAddImage);
  // Lets the effect call the latest `onChange` without running again whenever that function
  // changes.
  const take = useEffectEvent(input.onChange);
  // An empty `imageSrc` is passed over, so resetting the store does not wipe the picture of an
  // existing group.
  useEffect(() => {
    if (imageSrc) take(imageSrc);
  }, [imageSrc]);
  const url = String(input.value);
  // Clears both places: a picture left in the store would come back when the field is mounted
  // again.
  const remove = () => {
    input.onChange(null);
    dispatch(handleAddImageModal({ imageSrc: null, type: null }));
  };
  return (
    <div className="group-image-field">
      <GroupPicture url={url} size="medium" />
      {url ? (
        <Button
          type="icon-link"
          btnType="button"
          tabIndex={0}
          iconName="trash-can"
          aria-label={t('general.remove')}
          onClick={remove}
        />
      ) : (
        <Button
          type="link"
          color="grey"
          btnType="button"
          tabIndex={0}
          iconName="upload"
          loading={loading}
          title={t('modals.create_group_modal.upload_btn')}
          onClick={() => dispatch(handleAddImageModal({ open: true, imageSrc: null, itemId: null, type: 'groups' }))}
        />
      )}
    </div>
  );
}
