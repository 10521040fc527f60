import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { ButtonBase } from '../base/ButtonBase.tsx';
import { joinClasses } from '../base/joinClasses.ts';
import { useTheme } from '../base/ThemeProvider.tsx';
import './Toast.css';

export interface ToastProps {
  id?: string;
  title: ReactNode;
  subtitle?: ReactNode;
  /** It tells of a failure. */
  error?: boolean;
  image?: string | null;
  link?: unknown;
  /** The text of the link line, which shows where a `link` is given. */
  linkTitle?: ReactNode;
  /** What a click anywhere on the card does. */
  onClick?: (() => void) | null;
  customElement?: ReactNode;
  /** How long the card stays, in ms; without it until it is closed. */
  timeout?: number;
  /** Called once, when the card has left. */
  onClose: () => void;
}

const LEAVING_MS = 200;

export function Toast(props: ToastProps) {
  const { title, subtitle, error, image, link, linkTitle, onClick, customElement, timeout, onClose } = props;
  const { theme } = useTheme();
  const [isLeaving, setIsLeaving] = useState(false);
  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (timeout === undefined) return;
    const timer = setTimeout(() => setIsLeaving(true), timeout);
    return () => clearTimeout(timer);
  }, [timeout]);
  useEffect(() => {
    if (!isLeaving) return;
    const timer = setTimeout(() => close(), LEAVING_MS);
    return () => clearTimeout(timer);
  }, [isLeaving]);

  const texts = (
    <>
      <span className="title">{title}</span>
      {subtitle && <span className="subtitle">{subtitle}</span>}
      {Boolean(link) && linkTitle && <span className="link">{linkTitle}</span>}
    </>
  );
  return (
    <div
      className={joinClasses('vorp-toast', error && 'error', onClick && 'clickable', isLeaving && 'unmount', theme)}
      role={error ? 'alert' : 'status'}
    >
      {image ? <img src={image} alt="" /> : error && <i aria-hidden="true" className="icon icon-incorrect" />}
      {onClick ? (
        <button type="button" className="texts" onClick={() => onClick()}>
          {texts}
        </button>
      ) : (
        <div className="texts">{texts}</div>
      )}
      {customElement}
      <ButtonBase
        type="icon-link"
        className="toast-close"
        iconName="close"
        btnType="button"
        onClick={() => setIsLeaving(true)}
      />
    </div>
  );
}
