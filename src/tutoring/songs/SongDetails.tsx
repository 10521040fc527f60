/*
 * Plays a song and keeps the lyrics, the picture and the progress bar in step with it.
 * useSongSound gives the position and the props of the audio element; followSong turns that
 * position into the indexes `sung` and `next`, which SongLyrics marks. At position 0 neither the
 * bar nor the lines get a way to seek. For a visitor of a public page, the buttons ask for
 * registration instead of acting.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { navigate } from '../../core/addresses/navigation.ts';
import type { PageProps } from '../../core/addresses/routing.ts';
import { EVENT_NAMES, sendEventRequest } from '../../core/events/events.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { toggleShareModal } from '../../ui/dialogs/share/actions.ts';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { ThemeProvider } from '../../ui/kit/base/ThemeProvider.tsx';
import { ProgressBar } from '../../ui/kit/display/ProgressBar.tsx';
import { favoriteUnfavoriteSong } from './actions.ts';
import { findPicture, followSong } from './followSong.ts';
import type { StudySong } from './records.ts';
import { selectSong } from './reducer.ts';
import { SongLyrics } from './SongLyrics.tsx';
import { useSongSound } from './useSongSound.ts';
import './songDetails.css';

interface Props extends Pick<PageProps, 'isPublic' | 'setIsOpenRegisterModal'> {
  song: StudySong;
}

/** The song with its lyrics, which follow the sound. */
export function SongDetails({ song, isPublic, setIsOpenRegisterModal }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { favoriteSongLoading } = useSelector(selectSong);
  const { isPlaying, position, element, toggle, seek } = useSongSound();
  const [hasStarted, setHasStarted] = useState(false);
  // A `duration` of 0 also guards the bar: `duration &&` then yields 0 instead of dividing by it.
  // With 120 seconds, position 30 gives 25 percent, and choosing 50 percent seeks to second 60.
  const { lyrics = [], duration = 0 } = song;
  const { sung, next } = followSong(lyrics, position);
  // When no lyric line is being sung, `lyrics[sung]` is undefined and the last word picture stays.
  // The cover serves until the first word picture is found.
  const picture = useWordPicture(song, lyrics[sung]?.text, position > 0) ?? song.cover_image_url;
  const id = String(song.id);
  useDarkPage();
  // Returns a click handler and runs nothing itself, so `isPublic` is weighed at the click.
  // Seeking is not wrapped; it is only offered once the position has left 0.
  const forMembers = (act: () => void) => () => (isPublic ? setIsOpenRegisterModal?.(true) : act());
  const play = forMembers(() => {
    // Must come before `toggle`, while `isPlaying` still tells the state before the click. Each
    // start counts, also one after a pause; pausing sends nothing.
    if (!isPlaying) dispatch(sendEventRequest({ event_name: EVENT_NAMES.SONG_PLAYED, song_id: id }));
    // Never set back, so the page keeps its 'started' class during a pause.
    setHasStarted(true);
    toggle();
  });
  const goToList = forMembers(() => navigate(`/lists/${song.list_id}`));
  const share = forMembers(() => {
    // The cover may be null in the song, but is passed on as undefined.
    const sharedObject = { id, cover: song.cover_image_url ?? undefined, title: song.song_title };
    dispatch(toggleShareModal({ open: true, type: 'song', sharedObject }));
  });
  return (
    <ThemeProvider theme="dark">
      <main className={joinClasses('song-page dark', hasStarted && 'started')}>
        <div className="song-player">
          <Button
            type="icon-link"
            btnType="button"
            iconName="arrow-back"
            className="song-back-narrow"
            aria-label={t('study_song.back_btn_title')}
            tabIndex={0}
            onClick={goToList}
          />
          {picture && <img className="song-picture" src={picture} alt="" />}
          <div className="song-title">
            <p>{t('study_song.sub_title')}</p>
            <h1>"{song.song_title}"</h1>
          </div>
          <ProgressBar
            className={position ? undefined : 'song-not-begun'}
            lineSize="medium"
            aria-label={song.song_title}
            value={duration && (100 * position) / duration}
            getSelectedPosition={position ? (percent) => seek((percent * duration) / 100) : undefined}
          />
          <div className="song-buttons">
            {song.can_be_favorited && (
              <Button
                type="icon-link"
                color="green"
                btnType="button"
                iconName={song.is_favorite ? 'heart-filled' : 'heart'}
                aria-label={t('general.save')}
                aria-pressed={Boolean(song.is_favorite)}
                loading={favoriteSongLoading}
                tabIndex={0}
                onClick={forMembers(() => dispatch(favoriteUnfavoriteSong(id, !song.is_favorite)))}
              />
            )}
            <audio src={song.music_file_url} {...element} />
            <Button
              type="icon-link"
              btnType="button"
              iconName={isPlaying ? 'pause-circle-filled' : 'play-circle-filled'}
              className="song-play"
              aria-label={isPlaying ? t('exercise.pause_btn') : t('general.listen')}
              disabled={!song.music_file_url}
              tabIndex={0}
              onClick={play}
            />
            <Button type="icon-link" color="green" btnType="button" iconName="share" tabIndex={0} onClick={share} />
          </div>
          <Button
            type="link"
            color="purple"
            btnType="button"
            iconName="arrow-back"
            className="song-back-wide"
            title={t('study_song.back_btn_title')}
            tabIndex={0}
            onClick={goToList}
          />
        </div>
        <SongLyrics lyrics={lyrics} sung={sung} next={next} seek={position ? seek : undefined} />
      </main>
    </ThemeProvider>
  );
}

/** The picture of the word that was sung last. */
function useWordPicture({ word_images }: StudySong, line: string | undefined, hasBegun: boolean) {
  const [shown, setShown] = useState<string>();
  const picture = line && findPicture(line, word_images);
  // Setting state during rendering makes React render again at once, without first painting the
  // old picture. The comparison skips this when the picture is already stored.
  if (picture && picture !== shown) setShown(picture);
  // Back at position 0 the memory is emptied, so that a replay begins with the cover and not with
  // the last picture of the previous round.
  if (!hasBegun && shown) setShown(undefined);
  return hasBegun ? (picture ?? shown) : undefined;
}

/** Scroll bars and form controls are dark as well. */
function useDarkPage() {
  useEffect(() => {
    // Set on the body because that lies outside the ThemeProvider of this page.
    document.body.dataset.colorScheme = 'dark';
    return () => {
      // Removes the attribute instead of restoring an earlier value, so no other code should rely
      // on its own value here while a song is shown.
      delete document.body.dataset.colorScheme;
    };
  }, []);
}
