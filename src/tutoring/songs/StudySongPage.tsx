import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { navigateReplace } from '../../core/addresses/navigation.ts';
import type { PageProps } from '../../core/addresses/routing.ts';
import { IS_ANDROID, native } from '../../core/device/native.ts';
import { applyStatusBarStyle } from '../../core/device/theme.ts';
import { selectTheme } from '../../core/shared/selectors.ts';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { clearAiSongState, getSongDetails } from './actions.ts';
import { selectSong } from './reducer.ts';
import { SongDetails } from './SongDetails.tsx';
import { SongProgressScreen } from './SongProgressScreen.tsx';
import { useLoadedPictures } from './usePictures.ts';

/** A song: first how it is made or loaded, then the song itself. */
export default function StudySongPage({ parameters: { songId }, isPublic, setIsOpenRegisterModal }: PageProps) {
  const { song, isMissing } = useSong(songId);
  const hasPictures = useLoadedPictures(song);
  useDarkBars();
  const [isShown, setIsShown] = useState(false);
  const show = () => {
    // Going back from the song leads to its list, not to its making.
    if (!songId && song) navigateReplace(`/study-songs/${song.id}`);
    setIsShown(true);
  };
  return (
    <>
      <HelmetWrapper
        title={song?.song_title ? 'titles.song_study' : 'titles.song_generate'}
        titleProps={{ songTitle: song?.song_title }}
        noIndex={song?.no_index}
      />
      {isShown && song && !isMissing ? (
        <SongDetails song={song} isPublic={isPublic} setIsOpenRegisterModal={setIsOpenRegisterModal} />
      ) : (
        <SongProgressScreen
          isSongDetailsPage={songId !== undefined}
          loading={!hasPictures}
          error={isMissing}
          successCallback={show}
        />
      )}
    </>
  );
}

/** The song of the address or, without one, the song that is being made. */
function useSong(songId: string | undefined) {
  const dispatch = useDispatch();
  const { data, error } = useSelector(selectSong);
  const song = data && 'word_images' in data && (!songId || String(data.id) === songId) ? data : undefined;
  const load = useEffectEvent((id: string) => {
    // Another one may still be in the making, and would take its place.
    if (!song) dispatch(clearAiSongState());
    dispatch(getSongDetails(id));
  });
  useEffect(() => {
    if (songId) load(songId);
  }, [songId]);
  useEffect(() => () => void dispatch(clearAiSongState()), [dispatch]);
  // A song that has just been made plays also when it cannot be loaded once more. After a reload nothing is being made.
  return { song, isMissing: (error && !song?.music_file_url) || (!songId && !data) };
}

/** The page is dark in either theme, and the phone's own bars go with it. */
function useDarkBars() {
  const theme = useSelector(selectTheme);
  const leave = useEffectEvent(() => applyStatusBarStyle(theme));
  useEffect(() => {
    applyStatusBarStyle('dark');
    if (IS_ANDROID) native.androidBars.setBars({ color: '#2f0f53', content: 'light' }).catch(() => {});
    return () => leave();
  }, []);
}
