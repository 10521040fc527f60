/*
 * Builds the form for a group and decides with which values it starts. An existing group starts
 * with what `info` holds; a new one gets the subject from which the dialog was opened and, by
 * type, an institute or the user's own education. The type also decides which fields follow the
 * subject. Submitting, by the dialog's button or by Enter, passes the values to `save`.
 */
import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { useSubjectMenu } from '../../content/shared/useSubjectMenu.ts';
import type { Values } from '../../core/forms.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Form, SubmitOnEnter } from '../../ui/forms/Form.tsx';
import { renderDropdownField } from '../../ui/forms/FormFields.tsx';
import { renderInputField } from '../../ui/forms/TextFields.tsx';
import { selectGroupOverview } from '../overview/reducer.ts';
import { createGroupValidate } from '../shared/validation.ts';
import { CREATE_GROUP_FORM, type GroupInfo, type GroupType } from './actions.ts';
import { EducationFields } from './EducationFields.tsx';
import { GroupField } from './GroupField.ts';
import { GroupImageField } from './GroupImageField.tsx';
import { startWithOwn } from './groupForm.ts';

const GROUP_TITLE_MAX_LENGTH = 70;

interface GroupFormProps {
  info: GroupInfo;
  /**
   * Settled by the dialog, since `info.type` may be `null` for a new group.
   */
  type: GroupType;
  save: (values: Values) => void;
}

export function GroupForm({ info, type, save }: GroupFormProps) {
  const { t } = useTranslation();
  const { createGroupModal, educationTypes, institutes, userData } = useSelector(selectGroupOverview);
  const subjectMenu = useSubjectMenu('create_group');
  const { options: subjects } = subjectMenu;
  const { subjectId } = createGroupModal;
  // `edit`, `groupId` and `type` are no fields and are left out of the values. Ids are compared as
  // text because `subjectId` may be either kind, so `7` finds `'7'`; no match gives `null`. One
  // institute is chosen beforehand, two or more leave the choice open. The user's own education is
  // used only if a country is known. The values are worked out again when subjects, institutes or
  // types arrive after the first render.
  const initial = useMemo(() => {
    const { edit, groupId, type: _type, ...values } = info;
    if (edit) return values;
    const subject = subjects.find(({ id }) => String(id) === String(subjectId)) ?? null;
    if (type === 'institute') return { ...values, subject, institute: institutes?.length === 1 ? institutes[0] : null };
    return { ...values, subject, ...(userData?.country_id && startWithOwn(userData, educationTypes ?? [])) };
  }, [info, type, subjects, subjectId, institutes, userData, educationTypes]);
  // The name must stay `CREATE_GROUP_FORM`: the dialog submits by it, and the education and school
  // fields read or change values under it.
  return (
    <Form
      name={CREATE_GROUP_FORM}
      initial={initial}
      validate={createGroupValidate}
      onSubmit={save}
      className="group-form"
    >
      <GroupField name="group_image" component={GroupImageField} />
      <GroupField
        name="title"
        component={renderInputField}
        color="grey"
        floatingLabel
        focusOnMount
        inputLength={GROUP_TITLE_MAX_LENGTH}
        label={t('modals.create_group_modal.name')}
      />
      <GroupField
        name="subject"
        component={renderDropdownField}
        label={t('modals.create_group_modal.subject')}
        drawerTitle={t('modals.create_group_modal.drawer_subject')}
        {...subjectMenu}
        optionTitleKey="name"
        optionImageKey="icon_url"
        withSearch
        searchFocusOnMount
        menuHeight="260px"
      />
      {type === 'default' ? (
        <EducationFields />
      ) : (
        <GroupField
          name="institute"
          component={renderDropdownField}
          label={t('modals.create_group_modal.institute')}
          drawerTitle={t('modals.create_group_modal.institute')}
          options={institutes ?? []}
          optionTitleKey="name"
          menuHeight="200px"
          loading={!institutes}
        />
      )}
      <SubmitOnEnter />
    </Form>
  );
}
