/*
 * Collects six digits and asks the store for the room one second after the last change. The digits
 * and the error on show are local, while loading and refusals come from the store. A refusal is
 * shown only as long as it belongs to the digits in the boxes, and while it is shown no further
 * request goes out.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { navigate } from '../../../core/addresses/navigation.ts';
import { IS_NATIVE } from '../../../core/device/native.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { Label } from '../../../ui/kit/base/Label.tsx';
import { Spinner } from '../../../ui/kit/base/Spinner.tsx';
import { useOnChange } from '../../../ui/kit/base/useOnChange.ts';
import { LanguageSelector } from '../../../ui/page/languages/LanguageSelector.tsx';
import { PageMain } from '../../../ui/page/PageMain.tsx';
import { Logo } from '../../../ui/pictures/Logo.tsx';
import { getBattleRoomData } from '../../actions.ts';
import { selectLiveBattle } from '../../room/selectors.ts';
import { CodeBoxes } from './CodeBoxes.tsx';
import { codeLength, splitCode } from './codeDigits.ts';
import './enterCode.css';

/** Whoever corrects a digit has a moment before the code is tried. */
const pauseMs = 1000;

/** Asks for the code of a room, and opens the room once all six digits stand there. */
export function EnterCodeScreen() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { loadingSendCode, enterCodeError } = useSelector(selectLiveBattle);
  // After a refusal that is already in the store, the boxes start with the refused code, ready to
  // be corrected; otherwise all six start empty.
  const [digits, setDigits] = useState(() => splitCode(enterCodeError?.roomCode));
  // A copy of its own, because typing must hide the error at once while the store may still hold
  // it.
  const [shownError, setShownError] = useState(enterCodeError);
  const code = digits.join('');
  useOnChange(enterCodeError, (error) => {
    // Empty boxes take over the code that was refused, as nothing typed can be overwritten.
    if (!code) setDigits(splitCode(error?.roomCode));
    // The late refusal of a code that has been corrected says nothing about the one that stands there now.
    setShownError(!code || error?.roomCode === code ? error : null);
  });

  // It depends on the array and not on the joined code: each input makes a new array, so typing 5
  // over 5 restarts the timer too.
  useEffect(() => {
    // Each digit gives another moment, also one that replaces the same.
    const typed = digits.join('');
    // Empty boxes add nothing to the text, so a gap such as 12_456 gives length 5 and waits.
    if (typed.length !== codeLength || shownError) return;
    const timer = setTimeout(() => dispatch(getBattleRoomData(typed, true)), pauseMs);
    // Without this, the code from before a correction would be sent as well.
    return () => clearTimeout(timer);
  }, [digits, shownError, dispatch]);

  return (
    <PageMain className="page-wrap live-page enter-code-page">
      {IS_NATIVE && (
        <Button
          type="icon-link"
          btnType="button"
          iconName="arrow-back"
          className="back-btn"
          tabIndex={0}
          aria-label={t('general.back')}
          onClick={() => navigate('/more-menu')}
        />
      )}
      <div className="enter-code-content">
        <h1 className="live-logo">
          <Logo />
          <Label className="white purple" title={t('titles.live')} />
        </h1>
        <CodeBoxes
          digits={digits}
          hasError={shownError !== null}
          onChange={(next) => {
            // Clearing the error along with the change lets the effect start its timer again.
            setDigits(next);
            setShownError(null);
          }}
        />
        <div className="code-state" role="status">
          {loadingSendCode && <Spinner classname="white" />}
          {shownError && !loadingSendCode && (
            <p>
              <Icon name={shownError.code === 404 ? 'alert' : 'lock-closed'} />
              {shownError.code === 404 ? t('live_battle.enter_code.not_found_message') : shownError.message}
            </p>
          )}
        </div>
      </div>
      <LanguageSelector />
    </PageMain>
  );
}
