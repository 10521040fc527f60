import { useEffect, useEffectEvent, useRef } from 'react';
import { createPortal } from 'react-dom';
import { useDispatch } from 'react-redux';
import { IS_NATIVE } from '../../core/device/native.ts';
import { createNotification } from '../../core/failures/toasts.ts';
import { RECAPTCHA_KEY } from '../../core/settings.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { loadCaptcha } from '../providers.ts';

/** How often a submission is repeated automatically. */
const resendLimit = 3;
/** A click that comes sooner still belongs to the double click that sent the form. */
const patienceMs = 1000;

interface RecaptchaProps {
  /** The captcha runs whenever this takes another truthy value. */
  needToExecuteRecaptcha: boolean | number;
  /** Sends the form again, with the captcha's token; the phone shell has none. */
  submitCallback: (token?: string) => void;
  /** Ends the attempt that asked for the captcha and leaves the form to the user. */
  resetAction: () => void;
}

/** The invisible captcha of a form whose server answers that there were too many attempts. */
export function Recaptcha({ needToExecuteRecaptcha, submitCallback, resetAction }: RecaptchaProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const place = useRef<HTMLDivElement>(null);
  const resends = useRef(0);

  useEffect(
    () =>
      listen(['submit'], () => {
        resends.current = 0;
      }),
    [],
  );

  const resend = useEffectEvent((token?: string) => {
    resends.current++;
    resetAction();
    submitCallback(token);
  });
  const end = useEffectEvent(() => resetAction());
  const giveUp = useEffectEvent(() => {
    resetAction();
    dispatch(createNotification({ title: t('sign_in.too_many_attempts'), error: true }));
  });

  useEffect(() => {
    if (!needToExecuteRecaptcha) return;
    if (resends.current === resendLimit) return giveUp();
    if (IS_NATIVE) return resend();
    let isOver = false;
    let stopListening = () => {};
    const finish = (how: () => void) => {
      if (isOver) return;
      isOver = true;
      how();
    };
    const run = async () => {
      const captcha = await loadCaptcha();
      if (!place.current || isOver) return;
      const widget = captcha.render(place.current, {
        sitekey: RECAPTCHA_KEY,
        size: 'invisible',
        callback: (token) => finish(() => resend(token)),
        'error-callback': () => finish(() => end()),
        'expired-callback': () => finish(() => end()),
      });
      captcha.execute(widget);
      // In doubt the captcha shows a puzzle in a frame, and does not report when the user closes it. A click or a key on
      // the page itself means that it has been closed.
      const start = Date.now();
      stopListening = listen(['pointerdown', 'keydown'], () => {
        if (Date.now() - start > patienceMs) finish(() => end());
      });
    };
    run().catch(() => finish(() => giveUp()));
    return () => {
      // Leaving the page ends the attempt. Otherwise the next form with a captcha would be sent automatically, and
      // empty.
      finish(() => end());
      stopListening();
    };
  }, [needToExecuteRecaptcha]);

  if (IS_NATIVE || !needToExecuteRecaptcha) return null;
  // Outside the layout of the page. An element takes only one widget, so each attempt gets a new one.
  return createPortal(<div key={String(needToExecuteRecaptcha)} ref={place} />, document.body);
}

/** Listens on the whole page, before all other handlers. */
function listen(types: string[], hear: () => void) {
  for (const type of types) document.addEventListener(type, hear, true);
  return () => {
    for (const type of types) document.removeEventListener(type, hear, true);
  };
}
