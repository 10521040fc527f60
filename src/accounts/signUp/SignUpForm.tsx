/*
 * Draws the fields of the sign-up form and leaves the sending to `onSubmit`. A change in the date
 * puts the age into the sign-up state, from where it returns to choose the label of the email
 * field and the wording of the bottom bar. Leaving the email field asks about the address, and for
 * teachers the answer may come back as a warning in the same state.
 */
import { useDispatch, useSelector, useStore } from 'react-redux';
import type { WithForms } from '../../core/forms.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Field, Form, useFormStatus } from '../../ui/forms/Form.tsx';
import { renderCheckboxField } from '../../ui/forms/FormFields.tsx';
import { renderInputField } from '../../ui/forms/TextFields.tsx';
import { Icon } from '../../ui/kit/base/Icon.tsx';
import { withRefusals } from '../refusals.ts';
import { signUpValidate } from '../shared/validation.ts';
import { checkEmailIfExistRequest, SIGN_UP_FORM, setAge } from './actions.ts';
import { BottomBarInForm } from './BottomBarInForm.tsx';
import { type EnteredDate, getAgeInYears } from './birthday.ts';
import { DateOfBirthFields } from './DateOfBirthFields.tsx';
import { EmailInUseMessage } from './EmailInUseMessage.tsx';
import { NameFields } from './NameFields.tsx';
import { selectSignUp } from './selectors.ts';

/**
 * An age of 12.92 asks for a parent's address, one of 13.1 does not.
 */
const PARENT_EMAIL_AGE_LIMIT = 13;
/**
 * Made once, outside the component, so that `Form` and `useFormStatus` share one function that
 * stays the same between renders.
 */
const validate = withRefusals(SIGN_UP_FORM, signUpValidate);

/** Asks for a new account, or for what an account of a social sign-in still lacks. */
export function SignUpForm({ onSubmit }: { onSubmit: () => void }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { getState } = useStore<WithForms>();
  const { initialValues, isSocialLogin, isTeacher, age, loading } = useSelector(selectSignUp);
  const { isValid } = useFormStatus(SIGN_UP_FORM, validate);

  // While the date is incomplete, the former age stays.
  const updateAge = () => {
    // With "201" as the year the result is undefined and nothing is dispatched; with "2013" it is
    // an age with a fraction.
    const newAge = getAgeInYears(getState().form[SIGN_UP_FORM]?.values as EnteredDate);
    if (newAge) dispatch(setAge({ age: newAge }));
  };
  // The birthday and the email are left out only if the sign-in is social and has supplied them,
  // which matches the two flags that `SignUp` sends. An ordinary sign-up shows both, whatever the
  // initial values are.
  return (
    <Form name={SIGN_UP_FORM} className="sign-up-form" initial={initialValues} validate={validate} onSubmit={onSubmit}>
      {!(isSocialLogin && initialValues.birthday) && <DateOfBirthFields checkDateOfBirth={updateAge} />}
      <NameFields />
      {!(isSocialLogin && initialValues.email) && <EmailField isTeacher={isTeacher} age={age} />}
      {!isSocialLogin && (
        <Field
          name="password"
          component={renderInputField}
          type="password"
          label={t('sign_up.password')}
          floatingLabel
          autoComplete="new-password"
          noBlur={false}
        />
      )}
      <Field
        name="marketing_email_preference"
        component={renderCheckboxField}
        text={t('sign_up.marketing_email_preference')}
      />
      <BottomBarInForm
        form={SIGN_UP_FORM}
        valid={isValid}
        loading={loading}
        age={age}
        isTeacher={isTeacher}
        isSocialLogin={isSocialLogin}
      />
    </Form>
  );
}

/**
 * An empty field asks nothing on blur. The warning depends on the role too, so switching to
 * student hides it although it stays in the state.
 */
function EmailField({ isTeacher, age }: { isTeacher: boolean; age: number | null }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { teacherWarningMessage } = useSelector(selectSignUp);
  // An unknown age does not count as a child's, so the plain label stays until the date is
  // complete.
  const isChild = age !== null && age < PARENT_EMAIL_AGE_LIMIT;
  return (
    <>
      <Field
        name="email"
        component={renderInputField}
        type="email"
        label={t(
          isTeacher
            ? 'sign_up.e_mail_address_teacher'
            : isChild
              ? 'sign_up.e_mail_address_parents'
              : 'sign_up.e_mail_address',
        )}
        floatingLabel
        autoComplete="email"
        noBlur={false}
        refusal={<EmailInUseMessage />}
        onBlur={({ target }) => target.value && dispatch(checkEmailIfExistRequest(target.value))}
      />
      {isTeacher && teacherWarningMessage && (
        <p className="teacher-warning">
          <Icon name="alert" />
          {t(teacherWarningMessage)}
        </p>
      )}
    </>
  );
}
