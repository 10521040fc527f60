/*
 * Draws the form that takes a one-time code and sends it along one of two paths. A validation
 * dispatches `verifyTFACodeRequest`, whose worker finishes the sign-in; a set-up dispatches
 * `setTFACode`, and the callback given here goes on with `handleStepsAfterLogin`. A set-up also
 * asks for the TFA data on mounting, which `SetUpInstructions` reads from the shared state. Both
 * paths bring a refused code back through the same `errorCallback` into local state.
 */
import { type FormEvent, type ReactNode, useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { IS_MOBILE_DEVICE } from '../../core/device/platform.ts';
import type { ApiError } from '../../core/requests/api.ts';
import { getTFAData, setTFACode, setTFACodeError } from '../../core/shared/actions.ts';
import type { WithShared } from '../../core/shared/reducer.ts';
import { selectShared } from '../../core/shared/selectors.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { handleStepsAfterLogin } from '../../core/user/actions.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { Spinner } from '../../ui/kit/base/Spinner.tsx';
import { Checkbox } from '../../ui/kit/display/Checkbox.tsx';
import { Input } from '../../ui/kit/inputs/Input.tsx';
import { jetpackIcon } from '../../ui/pictures/illustrations.ts';
import { selectSignIn } from '../signIn/selectors.ts';
import { verifyTFACodeError, verifyTFACodeRequest } from './actions.ts';
import { CopyString } from './CopyString.tsx';
import './tfaVerification.css';

interface TfaVerificationProps {
  /** "validation" asks for a code; "setup" first shows the secret for the authenticator app. */
  type: 'validation' | 'setup';
  /** Called with false to show the sign-in form again. */
  setTFAValidation: (isShown: false) => void;
  /** The page to open afterwards. */
  path: string;
  /** The QR code of a set-up, at a width in pixels. */
  customImageElement: (width: number) => ReactNode;
}

/** The second step of signing in. */
export default function TfaVerification({ type, setTFAValidation, path, customImageElement }: TfaVerificationProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { loadingVerifyTFA } = useSelector(selectSignIn);
  const isConfirming = useSelector((state: WithShared) => selectShared(state).loadingSubmitTFACode);
  const [code, setCode] = useState('');
  const [trustDevice, setTrustDevice] = useState(false);
  const [error, setError] = useState('');
  const isSetUp = type === 'setup';
  // Each path has its own flag in the store; either one makes the button show loading and blocks
  // another submit.
  const loading = loadingVerifyTFA || isConfirming;

  useEffect(() => {
    // Only a set-up needs the secret, so a validation does not ask for it.
    if (isSetUp) dispatch(getTFAData());
  }, [dispatch, isSetUp]);
  // The effect itself does nothing; its cleanup does the work when the form goes away.
  // `verifyTFACodeError` is also the action that the worker's `until` waits for, so a verification
  // still under way is given up with the form.
  useEffect(
    () => () => {
      dispatch(verifyTFACodeError());
      dispatch(setTFACodeError());
    },
    [dispatch],
  );

  const submit = (event: FormEvent) => {
    // Without this the browser would submit the form itself and load the page anew.
    event.preventDefault();
    // A code of nothing but blanks counts as empty, and nothing is sent while a request of either
    // path is under way.
    if (!code.trim() || loading) return;
    // An answer without `error` gives an empty string, which counts as no error, so the confirm
    // button stays enabled.
    const errorCallback = ({ data }: { data: ApiError }) => setError(data.error ?? '');
    if (!isSetUp) return dispatch(verifyTFACodeRequest({ code, trustDevice, path, errorCallback }));
    dispatch(
      setTFACode({
        code: code.trim(),
        // An answer without data moves nothing on, and the form stays. With data, the remaining
        // steps get it together with the page to open.
        callback: (data) => data && dispatch(handleStepsAfterLogin({ data, path })),
        errorCallback,
      }),
    );
  };
  const goBack = () => setTFAValidation(false);

  return (
    <form className="tfa-verification" onSubmit={submit} noValidate>
      <Button
        type="simple-link"
        btnType="button"
        iconName="arrow-back"
        title={t('general.back')}
        tabIndex={0}
        onClick={goBack}
      />
      {isSetUp && !IS_MOBILE_DEVICE ? (
        customImageElement(112)
      ) : (
        <img className="tfa-picture" src={jetpackIcon} alt="" />
      )}
      <h1>{t('sign_in.two_fa.title', { context: type })}</h1>
      <p>{t('sign_in.two_fa.description_1', { context: type })}</p>
      {isSetUp && <SetUpInstructions />}
      <Input
        type="text"
        label={t('sign_in.two_fa.input_field', { context: type })}
        floatingLabel
        value={code}
        error={error}
        autoComplete="one-time-code"
        focusOnMount={!isSetUp}
        onChange={(typed) => {
          setCode(typed);
          // A shown error disables the confirm button, so typing has to clear it; otherwise a
          // refused code could be corrected but not sent again.
          setError('');
        }}
      />
      {!isSetUp && (
        <Checkbox checked={trustDevice} onChange={setTrustDevice} text={t('sign_in.two_fa.trust_this_device')} />
      )}
      <div className="btn-group right">
        <Button btnType="button" color="white" title={t('general.cancel')} tabIndex={0} onClick={goBack} />
        <Button
          btnType="submit"
          title={t('general.confirm')}
          disabled={!code.trim() || error !== ''}
          loading={loading}
          tabIndex={0}
        />
      </div>
    </form>
  );
}

/** A phone cannot scan its own screen, so there the secret can be copied. */
function SetUpInstructions() {
  const { t } = useTranslation();
  // Filled by the request that the parent's effect sends. On a phone a spinner stands until it has
  // arrived, and without a secret nothing takes the spinner's place. Elsewhere the parent shows
  // the QR code, and only the text is left to draw here.
  const { tfaData, loadingTFAData } = useSelector(selectShared);
  return (
    <>
      {IS_MOBILE_DEVICE && loadingTFAData && <Spinner />}
      {IS_MOBILE_DEVICE && !loadingTFAData && tfaData?.secret && (
        <CopyString title={t('modals.tfa_modal.code_title')} string={tfaData.secret} />
      )}
      <p>{t('sign_in.two_fa.description_2', { context: IS_MOBILE_DEVICE ? 'setup_mobile' : 'setup' })}</p>
    </>
  );
}
