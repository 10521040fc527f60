/*
 * Draws a confirmation whose state lives in the Redux store: whether it is open, whether a copy is
 * running and which groups it names come from copyListModal, and its buttons only dispatch. It
 * opens when the server answers a plain duplicateList with a prompt, and confirming sends the same
 * copy again with force.
 */
import { useDispatch, useSelector } from 'react-redux';
import { Trans, useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Modal } from '../../../ui/kit/overlays/modal/Modal.tsx';
import { teacherIcon } from '../../../ui/pictures/illustrations.ts';
import { duplicateList, toggleCopyListModal } from '../actions.ts';
import type { WithListDetails } from '../reducer.ts';
import { selectListDetails } from '../reducer.ts';

/** Asks before somebody copies a list that a teacher shares: the teacher does not see practice on the copy. */
export default function CopyListModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { open, loading, sharedGroups, listId } = useSelector(
    (state: WithListDetails) => selectListDetails(state).copyListModal,
  );
  // Undefined when there are no shared groups; the text below then names neither a teacher nor a
  // group.
  const [group] = sharedGroups;
  const close = () => dispatch(toggleCopyListModal({ open: false }));
  const copy = () => {
    // A press during a running copy must not send a second one, and without an id there is nothing
    // to copy. In both cases the modal stays open.
    if (loading || listId === undefined) return;
    dispatch(duplicateList({ id: listId, force: true }));
    close();
  };
  return (
    <Modal
      type="image"
      imgModalUrl={teacherIcon}
      isOpen={open}
      title={t('modals.copy_list_modal.title', { count: sharedGroups.length })}
      submitBtnTitle={t('modals.copy_list_modal.submit_btn')}
      submitLoading={loading}
      onSubmitClick={copy}
      cancelBtnTitle={t('modals.default_cancel_btn_title')}
      onCancelClick={close}
      onClose={close}
    >
      <p className="desc align-center">
        {group ? (
          <Trans
            i18nKey="modals.copy_list_modal.description"
            values={{ teacherFirstName: group.owner_first_name, groupName: group.name }}
            components={[<strong key="name" />]}
          />
        ) : (
          t('modals.copy_list_modal.description_plural')
        )}
      </p>
    </Modal>
  );
}
