import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { IS_IOS, IS_NATIVE } from '../../core/device/native.ts';
import { DEVICE_INFO } from '../../core/device/platform.ts';
import { createNotification } from '../../core/failures/toasts.ts';
import { APPLE_CLIENT_ID, FACEBOOK_APP_ID } from '../../core/settings.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { loadApple, loadFacebook } from '../providers.ts';
import { firstSocialVerifyRequest, setSocialLoginState } from './actions.ts';
import { askApple, askFacebook } from './askProvider.ts';
import './socialSignInButtons.css';

/** The ways to sign in with an account elsewhere, as far as the deployment has a key for them. */
export function SocialSignInButtons() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const showFailure = () => dispatch(createNotification({ title: t('500.title'), error: true }));
  return (
    <div className="btn-group social-btn-group wrap">
      {FACEBOOK_APP_ID && <FacebookSignInButtons onFailure={showFailure} />}
      {APPLE_CLIENT_ID && <AppleSignInButtons onFailure={showFailure} />}
    </div>
  );
}

interface ButtonsProps {
  onFailure: () => void;
}

function FacebookSignInButtons({ onFailure }: ButtonsProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const signIn = async () => {
    // Only on phones, where the provider's dialog covers the page. In a browser its window can get lost behind the
    // page, and the buttons must stay usable.
    if (IS_NATIVE) dispatch(setSocialLoginState({ socialLoading: true }));
    try {
      const credentials = await askFacebook();
      dispatch(credentials ? firstSocialVerifyRequest(credentials) : setSocialLoginState({ socialLoading: false }));
    } catch {
      onFailure();
      dispatch(setSocialLoginState({ socialLoading: false }));
    }
  };
  return <SocialButton provider="facebook" title={t('sign_in.with_facebook')} load={loadFacebook} onClick={signIn} />;
}

function AppleSignInButtons({ onFailure }: ButtonsProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const signIn = async () => {
    try {
      const credentials = await askApple();
      if (credentials) dispatch(firstSocialVerifyRequest(credentials));
    } catch {
      onFailure();
    }
  };
  if (IS_NATIVE && !IS_IOS) return null;
  return <SocialButton provider="apple" title={t('sign_in.with_apple')} load={loadApple} onClick={signIn} />;
}

interface SocialButtonProps {
  provider: 'apple' | 'facebook';
  title: string;
  load: () => Promise<unknown>;
  onClick: () => void;
}

function SocialButton({ provider, title, load, onClick }: SocialButtonProps) {
  // Browsers allow a new window only directly after a click, so the provider's script must be there before it: it loads
  // on hover or focus, and on touch screens with the page.
  const getReady = () => void (IS_NATIVE || load().catch(() => {}));
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => {
    if (DEVICE_INFO.touch) getReady();
  }, []);
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: what is pressed is the button inside
    <span onPointerEnter={getReady} onFocus={getReady}>
      <Button
        type={IS_IOS ? 'social-ios' : 'social'}
        className={provider}
        iconName={`icon-social-media ${provider}${IS_IOS ? '-ios' : ''}`}
        title={<span className="show-l">{title}</span>}
        aria-label={title}
        btnType="button"
        tabIndex={0}
        onClick={onClick}
      />
    </span>
  );
}
