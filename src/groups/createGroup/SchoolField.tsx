/*
 * Typing asks for matching schools in the given country, and the answer fills the options through
 * the store.
 */
import { useDispatch, useSelector } from 'react-redux';
import { changeFormField } from '../../core/forms.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { renderAutocompleteField } from '../../ui/forms/FormFields.tsx';
import { selectGroupOverview } from '../overview/reducer.ts';
import { CREATE_GROUP_FORM, getGroupSchools } from './actions.ts';
import { GroupField } from './GroupField.ts';

/** Searches schools by name. What was typed and not picked is judged when the group is saved. */
export function SchoolField({ countryId }: { countryId: number }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { schools, schoolsLoading } = useSelector(selectGroupOverview);
  // A picked school is put into the form as an object, whose id can be saved; typed text is a mere
  // string without one. Emptied text starts no search.
  return (
    <GroupField
      name="school"
      component={renderAutocompleteField}
      label={t('modals.create_group_modal.school')}
      options={schools}
      optionTitleKey="name"
      loading={schoolsLoading}
      itemSelect={(school: object) => dispatch(changeFormField(CREATE_GROUP_FORM, 'school', school))}
      onChange={(text) => text && dispatch(getGroupSchools({ query: String(text), countryId }))}
    />
  );
}
