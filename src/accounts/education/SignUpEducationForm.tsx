import { type FocusEvent, useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { changeFormField, type Values, type WithForms } from '../../core/forms.ts';
import { selectUser } from '../../core/user/selectors.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { toggleConfirmModal } from '../../ui/dialogs/confirmation/actions.ts';
import type { WithConfirmation } from '../../ui/dialogs/confirmation/reducer.ts';
import { Field, Form, useFormStatus } from '../../ui/Form.tsx';
import { renderAutocompleteField, renderDropdownField } from '../../ui/forms/FormFields.tsx';
import { signUpEducationValidate } from '../../ui/forms/validation.ts';
import { SkeletonList } from '../../ui/kit/base/SkeletonList.tsx';
import type { Country, EducationDetails, EducationLevel, EducationType, School, SchoolClass } from '../records.ts';
import type { UserDetails } from '../settings/records.ts';
import type { WithSignUp } from '../signUp/reducer.ts';
import { selectSignUp } from '../signUp/selectors.ts';
import {
  clearEducationFormField,
  getEducationTypes,
  getSchoolsRequest,
  getUserEducationDetails,
  SIGN_UP_EDUCATION_FORM,
  setEducationInfo,
} from './actions.ts';
import { chooseCountry, chooseLevel, chooseType, listChoices } from './choices.ts';
import { EducationTitle } from './EducationTitle.tsx';
import './signUpEducationForm.css';

interface SignUpEducationFormProps {
  onSubmit: (values: Values) => void;
  /** What the user has told before. The form starts once it is there. */
  userDetails?: UserDetails;
  /** Comes straight from signing up. */
  isNewUser?: boolean;
  /** A step of its own: the class is asked for anew. */
  updateEducationForm?: boolean;
  /** Part of the settings: another country is confirmed first. */
  settingsForm?: boolean;
  hideTopBar?: boolean;
  submitBtnTitle?: string;
}

/** Asks where somebody learns or teaches. Each answer decides what is asked next. */
export function SignUpEducationForm(props: SignUpEducationFormProps) {
  const { userDetails, settingsForm = false, updateEducationForm = false, hideTopBar } = props;
  const dispatch = useDispatch();
  const { getState } = useStore<WithSignUp>();
  const { countries, educationInitialDetails } = useSelector(selectSignUp);
  const user = useSelector(selectUser);
  const isTeacher = Boolean((userDetails ?? user).is_teacher);

  useEffect(() => {
    if (userDetails) dispatch(getUserEducationDetails(userDetails, updateEducationForm));
  }, [userDetails, updateEducationForm, dispatch]);
  useEffect(() => {
    if (!settingsForm) return () => void dispatch(clearEducationFormField());
  }, [settingsForm, dispatch]);

  return (
    <Form
      name={SIGN_UP_EDUCATION_FORM}
      className="education-form"
      initial={educationInitialDetails as unknown as Values}
      validate={signUpEducationValidate}
      onSubmit={(values) => getState().signUpReducer.saveEducationLoading || props.onSubmit(values)}
    >
      {!hideTopBar && <EducationTitle isTeacher={isTeacher} isNewUser={props.isNewUser} />}
      {countries.length === 0 ? (
        <SkeletonList type="dropdown-form" count={settingsForm ? 5 : 2} />
      ) : (
        <EducationFields isTeacher={isTeacher} isCountryConfirmed={settingsForm} />
      )}
      <SubmitButton title={props.submitBtnTitle} isChangeDemanded={settingsForm} />
    </Form>
  );
}

function EducationFields({ isTeacher, isCountryConfirmed }: { isTeacher: boolean; isCountryConfirmed: boolean }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { countries, education_types, levels, classes, educationDetails, educationTypeLoading } =
    useSelector(selectSignUp);

  const choose = (details: EducationDetails) => {
    for (const [field, value] of Object.entries(details))
      dispatch(changeFormField(SIGN_UP_EDUCATION_FORM, field, value));
    dispatch(setEducationInfo(listChoices(details)));
  };
  const changeCountry = (country: Country) => {
    choose(chooseCountry(country));
    dispatch(setEducationInfo({ education_types: [], schools: [] }));
    dispatch(getEducationTypes());
  };
  const confirmCountry = (country: Country) => {
    const close = () => dispatch(toggleConfirmModal({ isOpenConfirmationModal: false }));
    dispatch(
      toggleConfirmModal({
        isOpenConfirmationModal: true,
        classnames: 'change-country',
        title: t('profile_settings.school.confirmation_modal.title'),
        description: t('profile_settings.school.confirmation_modal.description'),
        submitBtnTitle: t('profile_settings.school.confirmation_modal.submit_btn'),
        submitBtnIcon: '',
        submitBtnColor: 'green',
        submitModal: () => {
          close();
          changeCountry(country);
        },
        closeModal: () => {
          close();
          dispatch(changeFormField(SIGN_UP_EDUCATION_FORM, 'country', educationDetails.country));
        },
      }),
    );
  };
  const dropdown = { component: renderDropdownField, menuHeight: '300px', color: undefined } as const;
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

/** A search by name. What is typed counts once a school of the list has been chosen. */
function SchoolField({ choose }: { choose: (school: School | null) => void }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { getState } = useStore<WithForms>();
  const { schools, schoolLoading } = useSelector(selectSignUp);
  const readField = () => getState().form[SIGN_UP_EDUCATION_FORM]?.values.school;
  const search = (text: unknown) => {
    if (text) dispatch(getSchoolsRequest({ q: String(text) }));
    else choose(null);
  };
  const forgetUnknown = ({ currentTarget, relatedTarget }: FocusEvent) => {
    if (typeof readField() === 'string' && !currentTarget.contains(relatedTarget)) choose(null);
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the field inside is the control
    <div onBlur={forgetUnknown}>
      <Field
        name="school"
        component={renderAutocompleteField}
        label={t('sign_up_education.school')}
        options={schools}
        optionTitleKey="name"
        menuHeight="400px"
        color={undefined}
        loading={schoolLoading}
        itemSelect={(school) => choose(school as School)}
        onChange={search}
      />
    </div>
  );
}

function SubmitButton({ title, isChangeDemanded }: { title?: string; isChangeDemanded: boolean }) {
  const { t } = useTranslation();
  const { countries, educationTypeLoading, saveEducationLoading } = useSelector(selectSignUp);
  const isAsking = useSelector((state: WithConfirmation) => state.confirmationReducer.isOpenConfirmationModal);
  const { isValid, isDirty } = useFormStatus(SIGN_UP_EDUCATION_FORM, signUpEducationValidate);
  const isReady = countries.length > 0 && !educationTypeLoading && !isAsking;
  return (
    <div className="btn-group right">
      <Button
        btnType="submit"
        title={title || t('sign_up_education.continue')}
        disabled={!isReady || !isValid || (isChangeDemanded && !isDirty)}
        loading={saveEducationLoading}
        tabIndex={0}
      />
    </div>
  );
}
