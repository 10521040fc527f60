import { type ReactNode, useEffect } from 'react';
import { IS_NATIVE } from '../../core/device/native.ts';
import { DEVICE_INFO } from '../../core/device/platform.ts';
import { forgetLostUser } from '../../core/session/session.ts';
import { GetAppBanner } from '../../ui/cards/GetAppBanner.tsx';
import { Logo } from '../../ui/pictures/Logo.tsx';
import './loginizationWrapper.css';

interface LoginizationWrapperProps {
  /** The address of an illustration. */
  image: string;
  /** Takes the place of the illustration beside the content. */
  customImageElement?: ReactNode;
  /** Narrow screens show the illustration too, above the content. */
  displayContentImage?: boolean;
  /** Invites people who use the browser of a phone to install the application. */
  displayAppBanner?: boolean;
  children: ReactNode;
}

/** The frame of all pages for signing in and up: an illustration beside the content where there is room for it. */
export function LoginizationWrapper(props: LoginizationWrapperProps) {
  const { image, customImageElement, displayContentImage, displayAppBanner, children } = props;
  useEffect(forgetLostUser, []);
  return (
    <main className="main auth-page">
      <Logo className="auth-logo" />
      <div className="auth-picture hide-xs">{customImageElement || <img src={image} alt="illustration" />}</div>
      {displayAppBanner && !IS_NATIVE && DEVICE_INFO.touch && <GetAppBanner className="hide-s" />}
      <div className="auth-content">
        <div className="auth-column">
          {displayContentImage && <img className="auth-content-image" src={image} alt="" />}
          {children}
        </div>
      </div>
    </main>
  );
}
