/*
 * Shows the dialog in which a successor is picked from the managers in the store, and dispatches
 * setGroupOwner with that person's id. The store holds what the opener gave and the progress of
 * the request, while the pick itself is local state. Success lowers the open flag in the reducer;
 * a failure leaves the dialog open with the pick intact. Both the unmount and the modal's
 * clearState put the store part back to its empty state.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { truncateText } from '../../core/text/titles.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Dropdown } from '../../ui/dropdowns/Dropdown.tsx';
import { ButtonBase } from '../../ui/kit/base/ButtonBase.tsx';
import { Avatar } from '../../ui/kit/display/Avatar.tsx';
import { DropdownSection, DropdownSectionItem } from '../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import { Modal } from '../../ui/kit/overlays/modal/Modal.tsx';
import type { GroupMember } from '../records.ts';
import { cleanSetGroupOwnerModalState, setGroupOwner, toggleSelectOwnerModal } from './actions.ts';
import { selectSelectOwner } from './reducer.ts';
import './selectOwnerModal.css';

/** The owner hands the group over to one of the co-managers. */
export function SelectOwnerModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // institute serves as a yes or no here: with one, the text key ends in
  // remove_owner_description_institute and the button gets the trash icon; with null, the key has
  // no suffix and the icon is that of a person.
  const { open, groupId, institute, managers, callback, submitLoading } = useSelector(selectSelectOwner);
  // Undefined until a click in the list, which keeps the submit button disabled. The submit
  // handler tests it again together with groupId, since either can be empty and setGroupOwner
  // needs both.
  const [chosen, setChosen] = useState<GroupMember>();
  // Back leaves the page with the dialog open.
  useEffect(() => () => void dispatch(cleanSetGroupOwnerModalState()), [dispatch]);

  // Sends open alone, so the reducer's merge keeps the group and the managers in place until they
  // are cleared.
  const close = () => dispatch(toggleSelectOwnerModal({ open: false }));
  return (
    <Modal
      className="select-owner-modal small"
      isOpen={open}
      title={t('general.are_you_sure')}
      cancelBtnTitle={t('general.cancel')}
      onCancelClick={close}
      onClose={close}
      submitBtnTitle={t(`group_details.${institute ? 'remove_owner_btn' : 'remove_manager_role_btn'}`)}
      submitBtnIcon={institute ? 'icon-trash-can' : 'icon-person-remove'}
      submitBtnColor="red"
      submitLoading={submitLoading}
      disabled={!chosen}
      onSubmitClick={() => chosen && groupId && dispatch(setGroupOwner({ groupId, userId: chosen.id, callback }))}
      clearState={() => {
        // The pick lives outside the store, where the clean action can't reach it. Left in place,
        // it would preselect a person of the previous group at the next opening.
        setChosen(undefined);
        dispatch(cleanSetGroupOwnerModalState());
      }}
    >
      <p className="select-owner-text">{t(`group_details.remove_owner_description${institute ? '_institute' : ''}`)}</p>
      <Dropdown
        type="form"
        color="grey"
        menuHeight={320}
        drawerTitle={t('group_details.owner_dd_placeholder')}
        closeOnSelectItem
        customValue={<OwnerOption person={chosen} />}
      >
        <DropdownSection>
          {managers.map((manager) => (
            <DropdownSectionItem key={manager.id}>
              <ButtonBase
                type="link"
                btnType="button"
                activeDropDownItem={manager.id === chosen?.id}
                customContentElement={() => <OwnerOption person={manager} />}
                onClick={() => setChosen(manager)}
              />
            </DropdownSectionItem>
          ))}
        </DropdownSection>
      </Dropdown>
    </Modal>
  );
}

/** Nobody stands for the question who it will be. */
function OwnerOption({ person }: { person?: GroupMember }) {
  const { t } = useTranslation();
  // With nobody chosen, or no profile image, the empty object yields the letter '?' and leaves
  // image and colour undefined. The default stands in for undefined, not for null.
  const { image_url, profile_letter = '?', profile_color } = person?.profile_image ?? {};
  return (
    <span className="owner-option">
      <Avatar aria-hidden image={image_url} letter={profile_letter} backgroundColor={profile_color} />
      {person ? truncateText(`${person.first_name} ${person.last_name}`) : t('group_details.owner_dd_placeholder')}
    </span>
  );
}
