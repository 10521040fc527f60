/*
 * Shows a waiting, ready or failed state from `loading` and `error`, which the page passes in.
 * While loading, two independent counters drive the alternating pictures and the stage. When the
 * song is ready, a sound plays and a timer hands control back through `successCallback`; after a
 * failure only a button to go back remains.
 */
import { memo, useEffect, useEffectEvent, useState } from 'react';
import { goBack } from '../../core/addresses/navigation.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { BubbleBG } from '../../ui/celebration/BubbleBG.tsx';
import { Spinner } from '../../ui/kit/base/Spinner.tsx';
import { songFailureIcon, songSingingIcon, songWritingIcon } from '../../ui/pictures/illustrations.ts';
import './songProgressScreen.css';

interface Props {
  loading: boolean;
  error: boolean;
  /** The song is loaded by its address, not made. */
  isSongDetailsPage: boolean;
  /** Called when the learner has seen that the song is ready. */
  successCallback: () => void;
}

const stageMs = 5000;
const pictureMs = 600;
const readyMs = 3000;
/**
 * Last parts of translation keys, in order; stage 1 is found at index 0.
 */
const stages = ['first', 'second', 'third', 'fourth'] as const;

/** Passes the time while a song is made. The stages follow the clock: nobody knows how far the service is. */
export const SongProgressScreen = memo(function SongProgressScreen(props: Props) {
  const { loading, error, isSongDetailsPage } = props;
  const { t } = useTranslation();
  const isReady = !loading && !error;
  const pictureCount = useTicks(pictureMs, loading && !error);
  const stageCount = useTicks(stageMs, loading && !error);
  // The clock reaches stage 2 after 5 seconds and stage 3 after 10, then waits there. Stage 4 is
  // kept for a song that is ready.
  const stage = isReady ? 4 : Math.min(3, 1 + stageCount);
  // The page passes a new function with each render. As an effect event, `finish` calls the latest
  // one without being a dependency, so a render does not restart the 3 seconds.
  const finish = useEffectEvent(() => props.successCallback());
  useEffect(() => {
    if (!isReady) return;
    const timer = setTimeout(() => finish(), readyMs);
    // If the screen goes away or `isReady` turns false within that time, the callback is not
    // called.
    return () => clearTimeout(timer);
  }, [isReady]);
  return (
    <main className={`generate-song-page stage-${isSongDetailsPage ? 1 : stage}`}>
      <BubbleBG />
      <div className="generate-song-content" aria-live="polite">
        {!isSongDetailsPage && !error && (
          <p className="generate-song-subtitle">{t('study_song.generate_song.sub_title')}</p>
        )}
        <img src={error ? songFailureIcon : pictureCount % 2 ? songSingingIcon : songWritingIcon} alt="" />
        {/* biome-ignore lint/a11y/useMediaCaption: three notes */}
        {isReady && <audio src="/static/sounds/ready.wav" autoPlay />}
        {error && <h1>{t('study_song.generate_song.error')}</h1>}
        {!error && !isSongDetailsPage && (
          <h1>{t(`study_song.generate_song.stages.${stages[stage - 1] ?? 'first'}`)}</h1>
        )}
        {error ? (
          <Button
            color="white"
            btnType="button"
            iconName="arrow-back"
            title={t('study_song.generate_song.back_btn_title')}
            tabIndex={0}
            onClick={goBack}
          />
        ) : (
          <Spinner classname="medium white" />
        )}
      </div>
    </main>
  );
});

/** How many times `ms` have passed so far. */
function useTicks(ms: number, isRunning: boolean) {
  // Stopping keeps the count, and running again continues from it; only a new mount starts at 0.
  const [ticks, setTicks] = useState(0);
  useEffect(() => {
    if (!isRunning) return;
    // The updater form lets one interval run on, as the effect need not depend on `ticks`.
    const timer = setInterval(() => setTicks((count) => count + 1), ms);
    return () => clearInterval(timer);
  }, [ms, isRunning]);
  return ticks;
}
