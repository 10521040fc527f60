/*
 * Shows the sign-up page and dispatches what its form holds. The values live in the store, and
 * `send` collects them there, adding the locale, the query and two flags about missing details.
 * The role comes from the query or from the switch and is kept in the sign-up state, where it
 * decides the picture, the title and the fields. If the location tells of a social sign-in that
 * the store does not know, a spinner takes the place of the form until the account is resumed.
 */
import { useEffect, useEffectEvent, useLayoutEffect } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { selectLocation } from '../../core/addresses/history.ts';
import { navigate } from '../../core/addresses/navigation.ts';
import { useIsNarrowerThan } from '../../core/device/platform.ts';
import { EVENT_NAMES, sendEventRequest } from '../../core/events/events.ts';
import type { WithForms } from '../../core/forms.ts';
import { bracketQuery } from '../../core/requests/query.ts';
import { getTrackingParams } from '../../core/session/tracking.ts';
import { Trans, useTranslation } from '../../core/translation/useTranslation.tsx';
import { Spinner } from '../../ui/kit/base/Spinner.tsx';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { LanguageSelector } from '../../ui/page/languages/LanguageSelector.tsx';
import { useSearchQuery } from '../../ui/page/visitors/useSearchQuery.ts';
import { jetpackIcon, teacherIcon } from '../../ui/pictures/illustrations.ts';
import { Recaptcha } from '../captcha/Recaptcha.tsx';
import { LoginizationWrapper } from '../frame/LoginizationWrapper.tsx';
import { resumeSocialSignUp } from '../social/actions.ts';
import { cleanSignUpState, SIGN_UP_FORM, setIsTeacher, signUpError, signUpRequest } from './actions.ts';
import { isCalledFree } from './birthday.ts';
import type { WithSignUp } from './reducer.ts';
import { SignUpForm } from './SignUpForm.tsx';
import { selectSignUp } from './selectors.ts';
import { useChosenLocale } from './useChosenLocale.ts';
import './signUp.css';

export default function SignUp() {
  const dispatch = useDispatch();
  const { getState } = useStore<WithForms & WithSignUp>();
  const { isTeacher, isSocialLogin, initialValues, needToExecuteRecaptcha } = useSelector(selectSignUp);
  const { query } = useSearchQuery();
  const locale = useChosenLocale();
  // Has to stay above the layout effect below. Effects run in the order of their calls, and the
  // cleaning in this hook would otherwise wipe out the role that the query has just set.
  const isResuming = useSocialSignUp();

  // Runs before the browser paints, so a link with `role=teacher` does not flash the student's
  // form. Any other role leaves `isTeacher` as it is. A changed `query` runs all of it again, the
  // event included.
  useLayoutEffect(() => {
    if (query.role === 'teacher') dispatch(setIsTeacher({ isTeacher: true }));
    const event_name = EVENT_NAMES.REGISTRATION_PAGE_VIEWED;
    dispatch(sendEventRequest({ event_name, public_user: true, ...getTrackingParams(true) }));
  }, [query, dispatch]);

  const send = (recaptchaToken?: string) => {
    // Read on demand: selecting the values with a hook would render the whole page on every
    // keystroke.
    const { form, signUpReducer } = getState();
    // On a double click the disabled button has not been drawn yet.
    if (signUpReducer.loading) return;
    // Judged by what the form started with, not by what was typed. An account that came with an
    // address but no birthday gives false here and true below; a form with the plain initial
    // values gives true twice.
    const needUpdateEmail = !initialValues.email;
    const needUpdateBirthday = !initialValues.birthday;
    // Spreading undefined adds nothing, so a form without values is no error. The flags and the
    // locale come last and win over fields of the same name.
    const data = { ...form[SIGN_UP_FORM]?.values, needUpdateEmail, needUpdateBirthday, locale };
    dispatch(signUpRequest({ data, recaptchaToken, query }));
  };
  return (
    <LoginizationWrapper image={isTeacher ? teacherIcon : jetpackIcon}>
      <HelmetWrapper title="titles.register_account_details" description="meta_descriptions.register_account_details" />
      <Recaptcha
        needToExecuteRecaptcha={needToExecuteRecaptcha}
        submitCallback={send}
        resetAction={() => dispatch(signUpError())}
      />
      <SignUpTitle />
      {!isSocialLogin && !isResuming && <RoleSwitch />}
      {isResuming ? <Spinner classname="medium" /> : <SignUpForm onSubmit={() => send()} />}
      <LanguageSelector />
    </LoginizationWrapper>
  );
}

/** After a reload, the account that a social sign-in has made is loaded again. Tells whether that is under way. */
function useSocialSignUp() {
  const dispatch = useDispatch();
  const { isSocialLogin } = useSelector(selectSignUp);
  const { state } = useSelector(selectLocation);
  const isSocial = Boolean((state as { isSocial?: boolean } | null)?.isSocial);
  // Turns false as soon as the store has `isSocialLogin`, and then the form replaces the spinner.
  const isResuming = isSocial && !isSocialLogin;
  const begin = useEffectEvent(() => {
    // Whoever has gone back from it may want an account of another kind.
    if (isSocialLogin && !isSocial) dispatch(cleanSignUpState());
  });
  // For the first mount only: run again on later changes of the flags, it could empty the state in
  // the middle of a sign-up.
  useLayoutEffect(() => begin(), []);
  useEffect(() => {
    if (isResuming) dispatch(resumeSocialSignUp());
  }, [isResuming, dispatch]);
  return isResuming;
}

function SignUpTitle() {
  const { age, isTeacher } = useSelector(selectSignUp);
  return (
    <h1>
      <Trans i18nKey="sign_up.title_create_free_account">
        <span className={isCalledFree(age, isTeacher) ? 'free-word' : 'hide'} />
      </Trans>
    </h1>
  );
}

function RoleSwitch() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { isTeacher } = useSelector(selectSignUp);
  const { query } = useSearchQuery();
  const { state } = useSelector(selectLocation);
  const isNarrow = useIsNarrowerThan(377);
  const choose = (isTeacherNow: boolean) => {
    // The effect in `SignUp` acts on `teacher` alone, so the way back to student has to be
    // dispatched here.
    dispatch(setIsTeacher({ isTeacher: isTeacherNow }));
    // What else it says, such as the list that made the visitor sign up, stays.
    const search = bracketQuery({ ...query, role: isTeacherNow ? 'teacher' : undefined });
    // An empty `search` adds no question mark.
    navigate(`/sign-up${search && `?${search}`}`, state ?? {});
  };
  // Each pair holds a value of `isTeacher` and its label, so exactly one button is pressed.
  const roles = [
    [false, t(isNarrow ? 'sign_up.student' : 'sign_up.i_am_student')],
    [true, t(isNarrow ? 'sign_up.teacher' : 'sign_up.i_am_teacher')],
  ] as const;
  return (
    <div className="role-switch">
      {roles.map(([role, title]) => (
        <button
          key={title}
          type="button"
          className={`btn-toggle full-width ${role === isTeacher ? 'active' : ''}`}
          aria-pressed={role === isTeacher}
          onClick={() => choose(role)}
        >
          {title}
        </button>
      ))}
    </div>
  );
}
