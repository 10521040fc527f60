import type { ReactNode } from 'react';
import { Logo } from '../../ui/emptyStates/Logo.tsx';
import './frame.css';

interface LoginizationWrapperProps {
  /** The address of an illustration. */
  image: string;
  /** Takes the place of the illustration beside the content. */
  customImageElement?: ReactNode;
  /** Narrow screens show the illustration too, above the content. */
  displayContentImage?: boolean;
  children: ReactNode;
}

/** What stands around every page of signing in and up: a picture beside the content where there is room for it. */
export function LoginizationWrapper(props: LoginizationWrapperProps) {
  const { image, customImageElement, displayContentImage = false, children } = props;
  return (
    <main className="main auth-page">
      <Logo className="auth-logo" />
      <div className="auth-picture hide-xs">{customImageElement || <img src={image} alt="illustration" />}</div>
      <div className="auth-content">
        <div className="auth-column">
          {displayContentImage && <img className="auth-content-image" src={image} alt="" />}
          {children}
        </div>
      </div>
    </main>
  );
}
