/*
 * Collects the names of a user, and the birthday if the profile has none, before letting them go
 * on. The user data and the user's own public profile are loaded first; until both have told
 * enough, StepPage shows only a spinner. Submitting reads the form from the store and dispatches
 * an update, whose worker opens the first page on success. After a reply of 429 the worker asks
 * for a captcha instead, and Recaptcha has the same send function as its callback.
 */
import { useEffect, useMemo } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import type { Values, WithForms } from '../../core/forms.ts';
import type { UserData } from '../../core/records.ts';
import { BRAND_NAME } from '../../core/settings.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { getUserData } from '../../core/user/actions.ts';
import { selectUser } from '../../core/user/selectors.ts';
import { Field, Form, useFormStatus } from '../../ui/forms/Form.tsx';
import { renderCheckboxField } from '../../ui/forms/FormFields.tsx';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { jetpackIcon } from '../../ui/pictures/illustrations.ts';
import { Recaptcha } from '../captcha/Recaptcha.tsx';
import { getPublicProfileInfo } from '../profile/actions.ts';
import { selectPublicProfile } from '../profile/selectors.ts';
import { withRefusals } from '../refusals.ts';
import { signUpValidate } from '../shared/validation.ts';
import { signUpError } from '../signUp/actions.ts';
import { BottomBarInForm } from '../signUp/BottomBarInForm.tsx';
import { getMonthOptions } from '../signUp/birthday.ts';
import { DateOfBirthFields } from '../signUp/DateOfBirthFields.tsx';
import { NameFields } from '../signUp/NameFields.tsx';
import type { WithSignUp } from '../signUp/reducer.ts';
import { selectSignUp } from '../signUp/selectors.ts';
import { PERSONAL_INFO_FORM, updatePersonalInfoRequest } from './actions.ts';
import { openFirstPage } from './finishSignUpSteps.ts';
import { StepPage } from './StepPage.tsx';

/**
 * Made once outside the component, so that useFormStatus and Form share one function that stays
 * the same between renders.
 */
const validate = withRefusals(PERSONAL_INFO_FORM, signUpValidate);

/** If the profile cannot be loaded, the page shows no error but asks for the birthday. */
export default function UpdatePersonalInfo() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { getState } = useStore<WithForms & WithSignUp>();
  const user = useSelector(selectUser);
  const { id, first_name, last_name, needs_to_fill_personal_info_details } = user;
  const { loading, needToExecuteRecaptcha } = useSelector(selectSignUp);
  const { isValid } = useFormStatus(PERSONAL_INFO_FORM, validate);
  const isBirthdayKnown = useIsBirthdayKnown();
  // An empty name counts as missing. Being complete is not enough to leave: with both names and a
  // birthday known, the step is still owed while needs_to_fill_personal_info_details is set.
  const isComplete = first_name && last_name && isBirthdayKnown;
  // While the server still wants these details, every other page leads back here.
  const isOwed = isBirthdayKnown === undefined ? undefined : needs_to_fill_personal_info_details || !isComplete;
  // While isBirthdayKnown is undefined the birthday counts as asked for, which has no effect yet:
  // the form is not drawn until the step is decided. The values are then computed anew when the
  // profile answers.
  const initial = useMemo(() => describeUser(user, !isBirthdayKnown), [user, isBirthdayKnown]);

  // Leaves only on a definite false. Undefined means that the profile is still awaited, and
  // leaving then would skip the question.
  useEffect(() => {
    if (!id) dispatch(getUserData());
    else if (isOwed === false) openFirstPage();
  }, [id, isOwed, dispatch]);

  // The form calls this without a token; only the captcha callback can pass one.
  const send = (recaptchaToken?: string) => {
    // Read at the moment of sending, so that a callback kept from an earlier render still sends
    // the latest values.
    const { form, signUpReducer } = getState();
    // Stops a second submission while one is under way, and any submission without an id, which
    // the address of the request needs.
    if (signUpReducer.loading || !id) return;
    // The id comes after the form values, so no field of that name can replace it.
    dispatch(updatePersonalInfoRequest({ ...form[PERSONAL_INFO_FORM]?.values, id }, recaptchaToken));
  };
  const title = t('sign_up.update_personal_info.title') || t('profile_settings.account.persona_information_title');
  return (
    <StepPage image={jetpackIcon} isOwed={isOwed} displayContentImage={false}>
      <HelmetWrapper titleContent={`${title} | ${BRAND_NAME}`} />
      <Recaptcha
        needToExecuteRecaptcha={needToExecuteRecaptcha}
        submitCallback={send}
        resetAction={() => dispatch(signUpError())}
      />
      <h1>{title}</h1>
      <Form name={PERSONAL_INFO_FORM} initial={initial} validate={validate} onSubmit={() => send()}>
        {!isBirthdayKnown && <DateOfBirthFields />}
        <NameFields />
        <Field
          name="marketing_email_preference"
          component={renderCheckboxField}
          text={t('sign_up.marketing_email_preference')}
        />
        <BottomBarInForm
          form={PERSONAL_INFO_FORM}
          valid={isValid}
          loading={loading}
          isSocialLogin
          btnTitle={t('sign_up.update_personal_info.btn_title')}
        />
      </Form>
    </StepPage>
  );
}

/** The initial values of the form. Without the birthday fields there is no birthday in them, and none is sent. */
function describeUser({ first_name, last_name, birthday }: UserData, isBirthdayAsked: boolean): Values {
  // Without a day the other parts are dropped too, and the date fields start empty.
  if (!isBirthdayAsked || !birthday?.day) return { first_name, last_name };
  // Both sides are made numbers, so an option value of "03" matches month 3. The field takes the
  // whole option, while day and year are strings: day 5 of month 3 in 2010 gives "5", that option
  // and "2010".
  const month = getMonthOptions().find(({ value }) => Number(value) === Number(birthday.month));
  return { first_name, last_name, day: String(birthday.day), month, year: String(birthday.year ?? '') };
}

/** The user's own profile tells; undefined until it has loaded. */
function useIsBirthdayKnown() {
  const dispatch = useDispatch();
  const { id, username } = useSelector(selectUser);
  const profile = useSelector(selectPublicProfile);
  useEffect(() => {
    if (username) dispatch(getPublicProfileInfo(username));
  }, [username, dispatch]);
  if (!id) return undefined;
  // Without a username the profile cannot be requested, so waiting would never end; false makes
  // the form ask for the birthday.
  if (!username) return false;
  const { loadingHeaderInfo, userInfo } = profile;
  // The slice may still hold another user's profile.
  const isOwn = userInfo.id === undefined || userInfo.id === id;
  // A profile that is loading or belongs to somebody else leaves the question open. An empty one
  // that is not loading counts as the user's own and gives false, so the birthday is asked for.
  return loadingHeaderInfo || !isOwn ? undefined : Boolean(userInfo.birthday?.day);
}
