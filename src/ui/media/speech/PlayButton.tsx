import { type MouseEvent, memo, type RefObject, useEffect, useRef, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { isSafari } from '../../../core/device/platform.ts';
import { Button } from '../../buttons/Button.tsx';
import type { ButtonColor } from '../../kit/base/ButtonBase.tsx';
import { joinClasses } from '../../kit/base/joinClasses.ts';
import {
  getSong,
  pauseSong,
  type Recording,
  removeSong,
  type SpeakerId,
  setIsAudioPlaying,
  setSongId,
} from './actions.ts';
import type { WithSpeech } from './reducer.ts';
import { selectSpeech } from './reducer.ts';
import { isCurrentSpeaker, useSpeakerLook } from './speakerLook.ts';
import './playButton.css';

interface PlayButtonProps {
  id: SpeakerId;
  /** The text to speak. */
  word: string;
  /** A speech language, such as "en-GB". */
  lang?: string;
  className?: string;
  colorBtn?: ButtonColor;
  disabled?: boolean;
  /** 0 lets the keyboard reach it. In long lists Tab passes it by. */
  tabIndex?: number;
  /** A visitor is asked to sign up instead. */
  isPublic?: boolean;
  setIsOpenRegisterModal?: (isOpen: boolean) => void;
}
interface WithBattle {
  liveBattleReducer?: { battleRoomData?: { code?: string | number } | null };
}

/** Speaks a word; pressed while it speaks, it stops. */
export const PlayButton = memo(function PlayButton(props: PlayButtonProps) {
  const { id, word, lang, className, colorBtn = 'light-grey', disabled, isPublic } = props;
  const dispatch = useDispatch();
  const store = useStore<WithSpeech & WithBattle>();
  const look = useSpeakerLook(id);
  // This recording was there before the button: it must not play by itself now.
  const [former] = useState(() => store.getState().playButtonReducer.song);
  const audio = useRef<HTMLAudioElement>(null);

  const press = (event: MouseEvent<HTMLElement>) => {
    event.stopPropagation();
    if (isPublic) return props.setIsOpenRegisterModal?.(true);
    event.currentTarget.blur();
    const { playButtonReducer: speech, liveBattleReducer } = store.getState();
    const isOwn = isCurrentSpeaker(speech, id);
    const isSameWord = speech.requestData?.word === word && speech.requestData.lang === lang;
    dispatch(setSongId(id));
    if (audio.current && isOwn && speech.isAudioPlaying) {
      audio.current.pause();
      audio.current.currentTime = 0;
    }
    // Safari plays a recording only once, so there it is requested again.
    else if (audio.current && isSameWord && speech.song && !isSafari()) audio.current.play().catch(ignoreRefusal);
    else dispatch(getSong({ id, word, lang, code: liveBattleReducer?.battleRoomData?.code }));
  };
  return (
    <>
      <Button
        type="icon-link"
        iconName="volume-up"
        btnType="button"
        color={colorBtn}
        className={joinClasses('play-btn', look === 'active' && 'active', className)}
        loading={look === 'busy'}
        disabled={disabled}
        dataName="play_btn"
        tabIndex={props.tabIndex}
        onClick={press}
      />
      {look !== 'idle' && <Recorded id={id} audio={audio} former={former} />}
    </>
  );
});

interface RecordedProps {
  id: SpeakerId;
  audio: RefObject<HTMLAudioElement | null>;
  former: Recording | undefined;
}

/** Plays what arrives for the current button, until another word is asked for or the button leaves the screen. */
function Recorded({ id, audio, former }: RecordedProps) {
  const dispatch = useDispatch();
  const store = useStore<WithSpeech>();
  const { song, loading, paused } = useSelector(selectSpeech);

  useEffect(() => {
    if (loading || !song?.url || song === former) return;
    const player = new Audio(song.url);
    player.preload = 'auto';
    player.onplay = () => dispatch(setIsAudioPlaying(true));
    player.onpause = () => dispatch(setIsAudioPlaying(false));
    player.onended = player.onpause;
    // Removed, because a screen may be waiting for the end of the recording.
    player.onerror = () => dispatch(removeSong());
    player.play().catch(ignoreRefusal);
    audio.current = player;
    return () => {
      player.onpause = null;
      player.onerror = null;
      player.pause();
      player.removeAttribute('src');
      player.load();
      audio.current = null;
      dispatch(setIsAudioPlaying(false));
    };
  }, [dispatch, audio, song, former, loading]);

  useEffect(() => {
    if (!paused || !audio.current) return;
    audio.current.pause();
    dispatch(pauseSong(false));
  }, [dispatch, audio, paused]);

  useEffect(
    () => () => {
      if (!isCurrentSpeaker(store.getState().playButtonReducer, id)) return;
      dispatch(removeSong());
      dispatch(setSongId());
    },
    [dispatch, store, id],
  );
  return null;
}

/** Some browsers play nothing before the user has pressed something. The next press plays it. */
const ignoreRefusal = () => {};
