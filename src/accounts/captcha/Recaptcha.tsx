import { useEffect, useEffectEvent, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch } from 'react-redux';
import { IS_NATIVE } from '../../core/platform.ts';
import { RECAPTCHA_KEY } from '../../core/settings.ts';
import { createNotification } from '../../core/toasts.ts';
import { loadCaptcha } from '../providers.ts';

/** How often one submission is sent again by itself. */
const RESEND_LIMIT = 3;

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

  useEffect(() => {
    const startAnew = () => {
      resends.current = 0;
    };
    document.addEventListener('submit', startAnew, true);
    return () => document.removeEventListener('submit', startAnew, true);
  }, []);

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
    if (resends.current === RESEND_LIMIT) return giveUp();
    if (IS_NATIVE) return resend();
    let isOver = false;
    const once =
      <T extends unknown[]>(react: (...outcome: T) => void) =>
      (...outcome: T) => {
        if (!isOver) react(...outcome);
        isOver = true;
      };
    const run = async () => {
      const captcha = await loadCaptcha();
      if (!place.current || isOver) return;
      const widget = captcha.render(place.current, {
        sitekey: RECAPTCHA_KEY,
        size: 'invisible',
        callback: once((token: string) => resend(token)),
        'error-callback': once(() => end()),
        'expired-callback': once(() => end()),
      });
      captcha.execute(widget);
    };
    run().catch(once(() => giveUp()));
    return () => {
      isOver = true;
    };
  }, [needToExecuteRecaptcha]);

  // A place takes one widget only.
  return !IS_NATIVE && needToExecuteRecaptcha && <div key={String(needToExecuteRecaptcha)} ref={place} />;
}
