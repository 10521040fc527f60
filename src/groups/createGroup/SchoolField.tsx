import { type FocusEvent, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { changeFormField, type WithForms } from '../../core/forms.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Field } from '../../ui/forms/Form.tsx';
import { renderAutocompleteField } from '../../ui/forms/FormFields.tsx';
import { selectGroupOverview } from '../overview/reducer.ts';
import { CREATE_GROUP_FORM, getGroupSchools } from './actions.ts';

/** Searches schools by name. Typed text alone is no choice: a school has to be picked from the list. */
export function SchoolField({ countryId }: { countryId: number }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { getState } = useStore<WithForms>();
  const { schools, schoolsLoading } = useSelector(selectGroupOverview);
  const [isTyped, setIsTyped] = useState(false);
  const choose = (school: unknown) => {
    setIsTyped(false);
    dispatch(changeFormField(CREATE_GROUP_FORM, 'school', school));
  };
  const search = (text: unknown) => {
    setIsTyped(true);
    if (text) dispatch(getGroupSchools({ query: String(text), countryId }));
  };
  const forgetTyped = ({ currentTarget, relatedTarget }: FocusEvent) => {
    if (!isTyped || currentTarget.contains(relatedTarget)) return;
    // Back to the school that the group has, if only it was not emptied.
    const { values, initial } = getState().form[CREATE_GROUP_FORM] ?? {};
    choose(values?.school ? (initial?.school ?? null) : null);
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the field inside is the control
    <div onBlur={forgetTyped}>
      <Field
        name="school"
        component={renderAutocompleteField}
        label={t('modals.create_group_modal.school')}
        options={schools}
        optionTitleKey="name"
        loading={schoolsLoading}
        itemSelect={choose}
        onChange={search}
      />
    </div>
  );
}
