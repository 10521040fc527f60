/*
 * Offers a few playing speeds in a dropdown whose button shows the current one. The choice is kept
 * here, starting at normal speed, and goes to the parent through `onChange`, which applies it to
 * the sound; the parent passes no speed back.
 */
import { useState } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Dropdown } from '../../dropdowns/Dropdown.tsx';
import { Icon } from '../../kit/base/Icon.tsx';

interface SpeedMenuProps {
  setCanModalClose?: (canClose: boolean) => void;
  /** Gets how many times as fast the sound is to play. */
  onChange: (factor: number) => void;
}

const factors = [0.5, 0.75, 1, 1.25, 1.5];
/**
 * A plain 1 would give "1x"; it is written as "1.0x", while 0.75 gives "0.75x".
 */
const formatFactor = (factor: number) => `${factor === 1 ? '1.0' : factor}x`;

export function SpeedMenu({ setCanModalClose, onChange }: SpeedMenuProps) {
  const { t } = useTranslation();
  const [factor, setFactor] = useState(1);
  const title = t('components.audio_player.playback_rate_title');
  const normal = t('components.audio_player.normal_speed');
  const speeds = factors.map((value) => ({
    value,
    title: value === 1 ? `${formatFactor(value)} (${normal})` : formatFactor(value),
  }));
  return (
    <Dropdown<{ section: string; body: typeof speeds }, true>
      className="playback-rate"
      menuPosition="left"
      nested
      options={[{ section: title, body: speeds }]}
      value={{ value: factor }}
      onChange={({ value }) => {
        // Updates the button's label and the value of the menu; `onChange` alone would change the
        // sound but leave the old speed on the button.
        setFactor(value);
        onChange(value);
      }}
      handleStatus={setCanModalClose}
      drawerTitle={title}
      foldoutClassName="playback-rate-foldout"
      customHeader={
        <button type="button" className="playback-rate-btn" aria-label={`${title}: ${formatFactor(factor)}`}>
          <Icon name="speedometer" />
          <span className="btn-title">{formatFactor(factor)}</span>
        </button>
      }
    />
  );
}
