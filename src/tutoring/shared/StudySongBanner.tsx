/*
 * Shows a banner whose main button opens the song explanation through the store. That it was
 * closed is kept twice: component state takes the banner away at once, and session storage keeps
 * it away when it is mounted again.
 */
import { memo, useState } from 'react';
import { useDispatch } from 'react-redux';
import { getSessionStorageItem, setSessionStorageItem } from '../../core/session/storage.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Banner } from '../../ui/kit/display/Banner.tsx';
import { songHeadIcon } from '../../ui/pictures/illustrations.ts';
import { toggleStudySongModal } from '../songs/actions.ts';

const closedKey = 'doNotDisplayStudySongBanner';

/** Invites to make a song of a list. Once closed, it stays away for the rest of the browser session. */
export const StudySongBanner = memo(function StudySongBanner() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // The initializer reads storage only when the component mounts, not on later renders. Anything
  // but the text 'true', also a missing entry, leaves the banner open.
  const [isClosed, setIsClosed] = useState(() => getSessionStorageItem(closedKey) === 'true');
  if (isClosed) return null;
  return (
    <Banner
      className="study-song-banner"
      color="blue"
      withShape
      slimOnPhones
      image={songHeadIcon}
      imageDimensions={{ width: 96, height: 96 }}
      title={t('study_song_banner.title')}
      description={t('study_song_banner.description')}
      primaryBtnTitle={t('study_song_banner.action_btn_title')}
      handleOnClick={() => dispatch(toggleStudySongModal(true))}
      secondaryBtnTitle={t('study_song_banner.cancel_btn_title')}
      handleClose={() => {
        // Writing to storage causes no render, so the state has to be set as well.
        setSessionStorageItem(closedKey, true);
        setIsClosed(true);
      }}
    />
  );
});
