/*
 * Draws the title, the dependent fields and the submit button, both for the sign-up page and for
 * the settings. When the stored details arrive, it dispatches them to be matched with the
 * countries and types on offer; the result returns through the sign-up state as the initial
 * values. Until there are countries, a skeleton takes the place of the fields.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import type { Values } from '../../core/forms.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { selectUser } from '../../core/user/selectors.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import type { WithConfirmation } from '../../ui/dialogs/confirmation/reducer.ts';
import { selectConfirmation } from '../../ui/dialogs/confirmation/reducer.ts';
import { Form, useFormStatus } from '../../ui/forms/Form.tsx';
import { SkeletonList } from '../../ui/kit/base/SkeletonList.tsx';
import type { UserDetails } from '../settings/records.ts';
import { signUpEducationValidate } from '../shared/validation.ts';
import type { WithSignUp } from '../signUp/reducer.ts';
import { selectSignUp } from '../signUp/selectors.ts';
import { clearEducationFormField, getUserEducationDetails, SIGN_UP_EDUCATION_FORM } from './actions.ts';
import { EducationFields } from './EducationFields.tsx';
import { EducationTitle } from './EducationTitle.tsx';
import './signUpEducationForm.css';

interface SignUpEducationFormProps {
  onSubmit: (values: Values) => void;
  /** The stored details. The form waits for them. */
  userDetails?: UserDetails;
  /** The user has just signed up. */
  isNewUser?: boolean;
  /** The form is a page of its own, which asks for the class again. */
  updateEducationForm?: boolean;
  /** The form is part of the settings, and asks before it changes the country. */
  settingsForm?: boolean;
  hideTopBar?: boolean;
  submitBtnTitle?: string;
}

/** Asks where somebody learns or teaches. Each answer decides what is asked next. */
export function SignUpEducationForm(props: SignUpEducationFormProps) {
  const { userDetails, settingsForm = false, updateEducationForm = false, hideTopBar } = props;
  const dispatch = useDispatch();
  // Gives the submit handler the state of that very moment. A second submit that comes before the
  // next render still finds `saveEducationLoading` set and is dropped.
  const { getState } = useStore<WithSignUp>();
  const { countries, educationInitialDetails } = useSelector(selectSignUp);
  const user = useSelector(selectUser);
  // The stored details decide once they are there; before that the user's record does.
  const isTeacher = Boolean((userDetails ?? user).is_teacher);

  // Runs again whenever new details come in, for example when they are reloaded after saving in
  // the settings.
  useEffect(() => {
    if (userDetails) dispatch(getUserEducationDetails(userDetails, updateEducationForm));
  }, [userDetails, updateEducationForm, dispatch]);
  // Outside the settings the fields are cleared when the form goes away. In the settings the
  // effect returns no cleanup, so nothing is cleared on leaving.
  useEffect(() => {
    if (!settingsForm) return () => void dispatch(clearEducationFormField());
  }, [settingsForm, dispatch]);

  return (
    <Form
      name={SIGN_UP_EDUCATION_FORM}
      className="education-form"
      initial={educationInitialDetails}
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

/**
 * Judges the form with the same validator as the form itself, so the button and the submit agree.
 */
function SubmitButton({ title, isChangeDemanded }: { title?: string; isChangeDemanded: boolean }) {
  const { t } = useTranslation();
  const { countries, educationTypeLoading, saveEducationLoading } = useSelector(selectSignUp);
  const isAsking = useSelector((state: WithConfirmation) => selectConfirmation(state).isOpenConfirmationModal);
  const { isValid, isDirty } = useFormStatus(SIGN_UP_EDUCATION_FORM, signUpEducationValidate);
  // While types are loading or the question about the country is open, the answers may still
  // change, so nothing can be submitted. In the settings a valid form must also differ from its
  // initial values; during sign-up a form that was filled in beforehand can be sent as it is.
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
