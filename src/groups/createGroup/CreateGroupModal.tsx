/*
 * Runs the dialog for a group as a small sequence of steps: waiting for the institutes, choosing a
 * type, filling in the form. The step is worked out from the loaded data and two local states on
 * each render instead of being stored. The footer button lies outside the form, so the dialog
 * reads the form's state and submits it by the shared name `CREATE_GROUP_FORM`. `GroupForm` hands
 * the values back through `save`, and here `edit` and `groupId` are added before the request goes
 * out.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { getSubjects } from '../../content/subjectOptions/actions.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { handleAddImageModal } from '../../lists/images/actions.ts';
import { submitForm, useFormStatus } from '../../ui/forms/Form.tsx';
import { SkeletonList } from '../../ui/kit/base/SkeletonList.tsx';
import { Modal } from '../../ui/kit/overlays/modal/Modal.tsx';
import { toggleCreateGroupModal } from '../actions.ts';
import { selectGroupOverview } from '../overview/reducer.ts';
import { createGroupValidate } from '../shared/validation.ts';
import {
  CREATE_GROUP_FORM,
  cleanCreateGroupModalState,
  createGroupRequest,
  type GroupType,
  getGroupUserDetails,
  getInstitutesRequest,
} from './actions.ts';
import { GroupForm } from './GroupForm.tsx';
import { GroupTypeStep } from './GroupTypeStep.tsx';
import './createGroupModal.css';

/** Makes a group, or changes one. Who works at an institute first chooses for whom the new group is. */
export default function CreateGroupModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { createGroupModal, createGroupInfo, institutes } = useSelector(selectGroupOverview);
  const { open, loading, isFromAddListModal } = createGroupModal;
  // The validator is the one that `GroupForm` uses, so the button and the form judge the values
  // alike.
  const { isValid, isDirty } = useFormStatus(CREATE_GROUP_FORM, createGroupValidate);
  // While it closes it stays as it is.
  const [info] = useState(createGroupInfo);
  const [chosenType, setChosenType] = useState<GroupType>();
  const [isTypeConfirmed, setIsTypeConfirmed] = useState(false);
  // Asks for everything on opening, since the first step already depends on the institutes and the
  // form on the user and the subjects.
  useEffect(() => {
    dispatch(getGroupUserDetails());
    dispatch(getInstitutesRequest());
    dispatch(getSubjects('create_group'));
  }, [dispatch]);

  const { edit, groupId } = info;
  // A type in `info` wins. Otherwise it stays undefined for a user with institutes until one is
  // picked, and is `default` for an empty list.
  const type = info.type ?? (institutes?.length ? chosenType : 'default');
  // The order matters: editing skips the wait and the choice, and `null` means not loaded yet,
  // unlike an empty list. With two institutes the step is `type` until confirmed, with `[]` it is
  // `form` at once.
  const step = edit ? 'form' : !institutes ? 'waiting' : institutes.length > 0 && !isTypeConfirmed ? 'type' : 'form';
  const isTypeStep = step === 'type';
  const title = edit
    ? t('modals.edit_group_modal.title')
    : isTypeStep
      ? t('modals.create_group_modal.select_type_title')
      : t(`modals.create_group_modal.title_${type ?? 'default'}`);
  const close = () => dispatch(toggleCreateGroupModal(false));
  return (
    <Modal
      className="create-group-modal"
      isOpen={open}
      title={title}
      cancelBtnTitle={t('general.cancel')}
      onCancelClick={close}
      submitBtnTitle={t(
        edit ? 'general.save' : isTypeStep ? 'general.next' : 'modals.create_group_modal.submit_btn_title',
      )}
      submitLoading={loading}
      disabled={isTypeStep ? !chosenType : step === 'waiting' || !isValid || !isDirty}
      onSubmitClick={() => (isTypeStep ? setIsTypeConfirmed(true) : submitForm(CREATE_GROUP_FORM))}
      onClose={close}
      clearState={() => {
        // The picture is kept outside the dialog's own state, so it is cleared separately. Left
        // there, it would be taken over by the image field of the next group.
        dispatch(cleanCreateGroupModalState());
        dispatch(handleAddImageModal({ imageSrc: null, itemId: null, type: null }));
      }}
    >
      {step === 'waiting' && <SkeletonList count={3} type="dropdown-form" />}
      {isTypeStep && <GroupTypeStep chosen={chosenType} choose={setChosenType} />}
      {step === 'form' && type && (
        <GroupForm
          info={info}
          type={type}
          save={(values) => {
            // Enter sends as often as it is pressed.
            if (!loading && isDirty)
              dispatch(createGroupRequest({ group: { ...values, edit, groupId }, isFromAddListModal }));
          }}
        />
      )}
    </Modal>
  );
}
