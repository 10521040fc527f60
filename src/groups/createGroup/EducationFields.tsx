/*
 * Offers type of education, level, grade and school one after another, each choice narrowing the
 * next. The country of the user decides which types are requested, and the levels and grades are
 * then looked up inside the loaded types. The current choices are read from the form in the store,
 * so values set at the start and values picked later take the same path. Changing a choice empties
 * those below it, because they belong to the former one.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { DEFAULT_COUNTRY_ID } from '../../accounts/shared/ownEducation.ts';
import { changeFormField, type WithForms } from '../../core/forms.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { renderDropdownField, renderSwitchField } from '../../ui/forms/FormFields.tsx';
import { SkeletonList } from '../../ui/kit/base/SkeletonList.tsx';
import { selectGroupOverview } from '../overview/reducer.ts';
import { CREATE_GROUP_FORM, type GroupFormValues, getGroupEducationTypes } from './actions.ts';
import { GroupField } from './GroupField.ts';
import { findGrades, findLevels } from './groupForm.ts';
import { SchoolField } from './SchoolField.tsx';

/** What an ordinary group is for, down to the class, and what its members may do. */
export function EducationFields() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { userData, educationTypes } = useSelector(selectGroupOverview);
  // Stays empty until the user's details are there, so that no types are requested for the default
  // country too early. The default counts only for a loaded user without a country.
  const countryId = userData && (userData.country_id ?? DEFAULT_COUNTRY_ID);
  useEffect(() => {
    if (countryId) dispatch(getGroupEducationTypes({ countryId }));
  }, [countryId, dispatch]);

  // The form may not be in the store yet at the first render; the choices are then all undefined.
  const form = useSelector((state: WithForms) => state.form[CREATE_GROUP_FORM]);
  const { educationType, level, grade, school }: Partial<GroupFormValues> = form?.values ?? {};
  // Writes `null` and does not just leave the field out: for an existing group
  // `buildGroupSettings` sends `null` on, which clears the old level or grade, while an undefined
  // one is not sent.
  const empty = (...fields: (keyof GroupFormValues)[]) => {
    for (const field of fields) dispatch(changeFormField(CREATE_GROUP_FORM, field, null));
  };
  // This return has to stay below the hooks, which React needs in the same order on each render.
  if (!countryId || !educationTypes) return <SkeletonList count={2} type="dropdown-form" />;

  // Without a match both lists are empty. A level or grade that the form already holds keeps its
  // field visible even then.
  const levels = findLevels(educationTypes, educationType);
  const grades = findGrades(levels, level);
  return (
    <>
      <GroupField
        component={renderDropdownField}
        name="educationType"
        label={t('modals.create_group_modal.education_type')}
        drawerTitle={t('modals.create_group_modal.drawer_education_type')}
        options={educationTypes}
        menuHeight="220px"
        onChange={() => empty('level', 'grade')}
      />
      {(levels.length > 0 || level) && (
        <GroupField
          component={renderDropdownField}
          name="level"
          label={t('modals.create_group_modal.level')}
          drawerTitle={t('modals.create_group_modal.drawer_level')}
          options={levels}
          optionValueKey="school_track_id"
          menuHeight="200px"
          onChange={() => empty('grade')}
        />
      )}
      {(grades.length > 0 || grade) && (
        <GroupField
          component={renderDropdownField}
          name="grade"
          label={t('modals.create_group_modal.grade')}
          drawerTitle={t('modals.create_group_modal.drawer_grade')}
          options={grades}
          optionValueKey="grade_id"
          menuHeight="160px"
        />
      )}
      {/* It stays while the school in it is being replaced. */}
      {(grade || school || form?.initial.school) && <SchoolField countryId={countryId} />}
      <GroupField name="shared" component={renderSwitchField} title={t('modals.create_group_modal.shared')} />
      <GroupField name="auto_join" component={renderSwitchField} title={t('modals.create_group_modal.auto_join')} />
    </>
  );
}
