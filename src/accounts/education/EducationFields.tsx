/*
 * Shows the dropdowns of a school form one after the other, each depending on the choices before
 * it. Every choice goes through the same path: a function works out the new details, these are
 * written into the form, and the lists for the following fields are set to match. Both the form
 * and the sign-up state therefore change together, and a field that wrote to only one of them
 * would let them drift apart. A new country also has its education types fetched, and may need a
 * confirmation first.
 */
import { useDispatch, useSelector } from 'react-redux';
import { changeFormField } from '../../core/forms.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { useConfirmation } from '../../ui/dialogs/confirmation/useConfirmation.ts';
import { Field } from '../../ui/forms/Form.tsx';
import { renderDropdownField } from '../../ui/forms/FormFields.tsx';
import { SkeletonList } from '../../ui/kit/base/SkeletonList.tsx';
import type { Country, EducationDetails, EducationLevel, EducationType, SchoolClass } from '../records.ts';
import { selectSignUp } from '../signUp/selectors.ts';
import { getEducationTypes, SIGN_UP_EDUCATION_FORM, setEducationInfo } from './actions.ts';
import { chooseCountry, chooseLevel, chooseType, listChoices } from './choices.ts';
import { SchoolField } from './SchoolField.tsx';

interface EducationFieldsProps {
  /** Teachers are not asked for a level and a class. */
  isTeacher: boolean;
  /** Asks before it changes the country. */
  isCountryConfirmed: boolean;
}

/** From the country down to the school, as far as there is something to choose. */
export function EducationFields({ isTeacher, isCountryConfirmed }: EducationFieldsProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const confirm = useConfirmation();
  const { countries, education_types, levels, classes, educationDetails, educationTypeLoading } =
    useSelector(selectSignUp);

  // Writes each key that the details contain, even if its value is undefined, which is how a later
  // choice can be cleared. A key that is missing leaves its form field as it was, so the callers
  // below spread the former details.
  const choose = (details: EducationDetails) => {
    for (const [field, value] of Object.entries(details))
      dispatch(changeFormField(SIGN_UP_EDUCATION_FORM, field, value));
    dispatch(setEducationInfo(listChoices(details)));
  };
  // The order matters. The lists are emptied after choose, which sets lists of its own, so that
  // nothing of the former country can still be picked. The request comes last and is handed no
  // country, so the new one has to be stored by then.
  const changeCountry = (country: Country) => {
    choose(chooseCountry(country));
    dispatch(setEducationInfo({ education_types: [], schools: [] }));
    dispatch(getEducationTypes());
  };
  const confirmCountry = (country: Country) =>
    confirm({
      classnames: 'change-country',
      title: t('profile_settings.school.confirmation_modal.title'),
      description: t('profile_settings.school.confirmation_modal.description'),
      submitBtnTitle: t('profile_settings.school.confirmation_modal.submit_btn'),
      submitBtnIcon: '',
      submitBtnColor: 'green',
      onConfirm: () => changeCountry(country),
      // The dropdown may already show the new country, so the form gets the former one back.
      // Nothing else needs undoing, since choose runs only on confirmation.
      onCancel: () => dispatch(changeFormField(SIGN_UP_EDUCATION_FORM, 'country', educationDetails.country)),
    });
  const dropdown = { component: renderDropdownField, menuHeight: '300px', color: undefined } as const;
  // The school is asked for only after the level, unless there is none to ask for. With exactly
  // one level no dropdown appears, so the details must already contain it, or the school stays
  // hidden: two levels and none chosen hide it, an empty list shows it.
  const isLevelKnown = isTeacher || educationDetails.level || levels.length === 0;
  return (
    <>
      <Field
        {...dropdown}
        name="country"
        label={t('general.country')}
        drawerTitle={t('general.country')}
        options={countries}
        optionTitleKey="name"
        withSearch={countries.length > 10}
        searchFocusOnMount
        onChange={(country) => (isCountryConfirmed ? confirmCountry : changeCountry)(country as Country)}
      />
      {educationTypeLoading && education_types.length === 0 && <SkeletonList type="dropdown-form" count={1} />}
      {education_types.length > 0 && (
        <Field
          {...dropdown}
          name="education_type"
          label={t('sign_up_education.type_education')}
          drawerTitle={t('sign_up_education.type_education')}
          options={education_types}
          onChange={(type) => choose(chooseType(educationDetails, type as EducationType))}
        />
      )}
      {!isTeacher && levels.length > 1 && (
        <Field
          {...dropdown}
          name="level"
          label={t('sign_up_education.level')}
          drawerTitle={t('sign_up_education.level')}
          options={levels}
          optionValueKey="school_track_id"
          onChange={(level) => choose(chooseLevel(educationDetails, level as EducationLevel))}
        />
      )}
      {!isTeacher && classes.length > 1 && (
        <Field
          {...dropdown}
          name="class"
          label={t('sign_up_education.class')}
          drawerTitle={t('sign_up_education.class')}
          options={classes}
          optionValueKey="grade_id"
          onChange={(schoolClass) => choose({ ...educationDetails, class: schoolClass as SchoolClass })}
        />
      )}
      {educationDetails.education_type?.can_have_school && isLevelKnown && (
        <SchoolField choose={(school) => choose({ ...educationDetails, school })} />
      )}
    </>
  );
}
