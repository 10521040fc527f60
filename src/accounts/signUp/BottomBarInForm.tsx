/*
 * Draws the foot of a sign-up form: the consent text, the submit button, a link to signing in
 * unless a social sign-in is being completed, and a captcha notice on the web when a key is set.
 * It holds no state of its own; validity, loading and age come in as props. The button submits the
 * form around it, while the key listener reaches that form by its name.
 */
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { selectLocation } from '../../core/addresses/history.ts';
import { IS_NATIVE } from '../../core/device/native.ts';
import {
  AGREEMENT_URL,
  PRIVACY_POLICY_TEACHER_URL,
  PRIVACY_POLICY_URL,
  RECAPTCHA_KEY,
  TERMS_URL,
} from '../../core/settings.ts';
import { Trans, useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { CustomLink } from '../../ui/buttons/CustomLink.tsx';
import { submitForm } from '../../ui/forms/Form.tsx';
import { isCalledFree } from './birthday.ts';
import './bottomBarInForm.css';

interface BottomBarInFormProps {
  /** The name of the form that this bar belongs to. */
  form: string;
  valid: boolean;
  loading: boolean;
  age?: number | null;
  isTeacher?: boolean;
  isSocialLogin: boolean;
  btnTitle?: string;
}

/** What somebody agrees to by pressing the button below it. */
export function BottomBarInForm(props: BottomBarInFormProps) {
  const { form, valid, loading, age, isTeacher = false, isSocialLogin, btnTitle } = props;
  const { t } = useTranslation();
  // The age has a fraction: 19 still gives `free_account`, 19.5 gives `account` unless this is a
  // teacher.
  const context = isCalledFree(age, isTeacher) ? 'free_account' : 'account';
  // An empty `btnTitle` falls back as well. The consent text quotes the same title, so the two
  // cannot differ.
  const title = btnTitle || t('sign_up.create', { context });
  // `getSignInReturnPath` works from these two, so the link to signing in has to carry both.
  const { search, state } = useSelector(selectLocation);
  useEnterAnywhere(form, loading);
  return (
    <div className="bottom-bar-in-form">
      <Consent isTeacher={isTeacher} signUpBtnTitle={title} />
      <div className="bottom-bar-buttons">
        <Button btnType="submit" title={title} disabled={!valid} loading={loading} tabIndex={0} />
        {!isSocialLogin && (
          <Button
            type="link"
            className="purple"
            link={`/sign-in${search}`}
            linkState={state as object}
            title={t('sign_up.have_account_btn')}
            tabIndex={0}
          />
        )}
      </div>
      {!IS_NATIVE && RECAPTCHA_KEY && <CaptchaNotice />}
    </div>
  );
}

/** Enter also submits the form when no element has the focus. Fields and buttons handle the key themselves. */
function useEnterAnywhere(form: string, loading: boolean) {
  useEffect(() => {
    // While a request runs there is no listener at all; the effect runs again when `loading`
    // changes.
    if (loading) return;
    // A held key fires further events with `repeat` set. Without a focused element, the body is
    // the target.
    const submit = ({ key, repeat, target }: KeyboardEvent) => {
      if (key === 'Enter' && !repeat && target === document.body) submitForm(form);
    };
    document.addEventListener('keydown', submit);
    // Without this, each change of `form` or `loading` would leave another listener behind.
    return () => document.removeEventListener('keydown', submit);
  }, [form, loading]);
}

function Consent({ isTeacher, signUpBtnTitle }: { isTeacher: boolean; signUpBtnTitle: string }) {
  // `Trans` gets the same four children in the same order for both audiences; only the class and
  // one address differ.
  const ofTeachers = isTeacher ? undefined : 'hide';
  return (
    <p className="consent">
      <Trans i18nKey="sign_up.privacy" values={{ signUpBtnTitle }}>
        <span className={ofTeachers} />
        <CustomLink linkOutside to={AGREEMENT_URL} className={ofTeachers} />
        <CustomLink linkOutside to={isTeacher ? PRIVACY_POLICY_TEACHER_URL : PRIVACY_POLICY_URL} />
        <CustomLink linkOutside to={TERMS_URL} />
      </Trans>
    </p>
  );
}

const CaptchaNotice = () => (
  <p className="captcha-notice">
    <Trans i18nKey="sign_up.captcha_notice">
      <CustomLink linkOutside to="https://policies.google.com/privacy" />
      <CustomLink linkOutside to="https://policies.google.com/terms" />
    </Trans>
  </p>
);
