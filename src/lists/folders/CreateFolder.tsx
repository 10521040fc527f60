/*
 * Shows the dialog in which a folder is made or edited. The store gives the first values, typing
 * changes local state only, and submitting dispatches an action whose success lets the reducer
 * close the dialog. Local state takes the store's values on mounting alone, so showing another
 * folder's values needs a new mount.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Switch } from '../../ui/kit/display/Switch.tsx';
import { Input } from '../../ui/kit/inputs/Input.tsx';
import { Modal } from '../../ui/kit/overlays/modal/Modal.tsx';
import { createFolder, toggleCreateFolderModal, updateFolder } from './actions.ts';
import { selectFolderDialog } from './reducer.ts';
import './createFolder.css';

/** Makes a folder, or changes the name of one and who may see it. */
export default function CreateFolder() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { open, loading, edit, id, folderTitle, folderShared, noRedirect, openFrom } = useSelector(selectFolderDialog);
  const [name, setName] = useState(folderTitle);
  const [shared, setShared] = useState(folderShared);
  // While it closes it stays as it is.
  const [isEdit] = useState(edit);
  // A new folder never counts as unchanged. When editing, turning the switch is enough of a
  // change, even if the name stays.
  const isUnchanged = edit && name === folderTitle && shared === folderShared;
  const isIncomplete = !name || isUnchanged;
  const submit = () => {
    // Enter in the input comes here without the button, so its `disabled` does not help. Checking
    // `loading` keeps a second Enter from sending the same folder twice.
    if (isIncomplete || loading) return;
    if (id === undefined) dispatch(createFolder({ shared, name }, noRedirect));
    else dispatch(updateFolder({ folderId: id, options: { shared, name }, openFrom }));
  };
  // Only closes the dialog: a request that is under way goes on.
  const close = () => dispatch(toggleCreateFolderModal(false));
  return (
    <Modal
      className="create-folder-modal"
      isOpen={open}
      title={t(`modals.create_folder_modal.${isEdit ? 'edit_title' : 'title'}`)}
      cancelBtnTitle={t('general.cancel')}
      onCancelClick={close}
      submitBtnTitle={t(isEdit ? 'general.adjust' : 'general.create')}
      submitLoading={loading}
      disabled={isIncomplete}
      onSubmitClick={submit}
      onClose={close}
    >
      <Input
        type="text"
        name="folderName"
        floatingLabel
        disabledError
        focusOnMount={open}
        label={t('modals.create_folder_modal.input_name_placeholder')}
        value={name}
        onChange={setName}
        onKeyDown={(event) => event?.key === 'Enter' && !event.nativeEvent.isComposing && submit()}
      />
      <Switch checked={shared} title={t('modals.create_folder_modal.switch_label')} onChange={setShared} />
    </Modal>
  );
}
