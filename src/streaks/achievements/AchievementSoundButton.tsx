import { useRef, useState } from 'react';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';

const sounds: Record<string, string> = {
  'Badge+Dog+New.svg': '/static/sounds/dog.wav',
  'Badge+Dog+Locked+New.svg': '/static/sounds/dog.wav',
  'Badge+Horse+New.svg': '/static/sounds/horse.wav',
  'Badge+Horse+Locked+New.svg': '/static/sounds/horse.wav',
};
const clicksToSound = 5;

/** Two badges answer to the fifth click. It is a surprise, so nothing tells of it. */
export function AchievementSoundButton({ imageUrl }: { imageUrl: string }) {
  const [clicks, setClicks] = useState(0);
  const sound = useRef<HTMLAudioElement>(null);
  const address = sounds[imageUrl.split('/').at(-1) ?? ''];
  if (!address) return null;
  const count = () => {
    setClicks(clicks + 1);
    // A sound that cannot be played counts from the start again.
    if (clicks + 1 === clicksToSound) sound.current?.play().catch(() => setClicks(0));
  };
  return (
    <>
      {/* biome-ignore lint/a11y/useMediaCaption: it says nothing */}
      <audio ref={sound} src={address} preload="none" onEnded={() => setClicks(0)} />
      <button
        type="button"
        className={joinClasses('audio-btn', clicks >= clicksToSound && 'playing')}
        aria-hidden="true"
        tabIndex={-1}
        disabled={clicks >= clicksToSound}
        onClick={count}
      />
    </>
  );
}
