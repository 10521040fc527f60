/*
 * Tells each speaker button how to look without waking all of them at every change.
 * `useSpeakerLook` registers the button under its id, and one subscription per store finds out
 * which ids a change concerns.
 */
import { useCallback, useSyncExternalStore } from 'react';
import { useStore } from 'react-redux';
import type { SpeakerId } from './actions.ts';
import type { WithSpeech } from './reducer.ts';

type Speech = WithSpeech['playButtonReducer'];
type SpeechStore = ReturnType<typeof useStore<WithSpeech>>;
type SpeakerLook = 'idle' | 'current' | 'busy' | 'active';

/**
 * Ids are compared as text, so 7 and "7" name the same button.
 */
export const isCurrentSpeaker = ({ songId }: Speech, id: SpeakerId) =>
  songId !== undefined && String(songId) === String(id);

function getLook(speech: Speech, id: SpeakerId): SpeakerLook {
  if (!isCurrentSpeaker(speech, id)) return 'idle';
  if (!speech.shouldHighlight) return 'current';
  return speech.isAudioPlaying ? 'active' : speech.loading ? 'busy' : 'current';
}

/** A page can have thousands of speaker buttons. Only the one that speaks and the one before it are notified. */
export function useSpeakerLook(id: SpeakerId): SpeakerLook {
  const store = useStore<WithSpeech>();
  // Kept between renders, since React subscribes anew whenever it gets another function.
  const subscribe = useCallback((notify: () => void) => listen(store, String(id), notify), [store, id]);
  return useSyncExternalStore(subscribe, () => getLook(store.getState().playButtonReducer, id));
}

const speakers = new WeakMap<SpeechStore, Map<string, Set<() => void>>>();

function listen(store: SpeechStore, id: string, notify: () => void) {
  const known = speakers.get(store) ?? watch(store);
  const listeners = known.get(id) ?? new Set();
  known.set(id, listeners.add(notify));
  return () => {
    listeners.delete(notify);
    if (!listeners.size) known.delete(id);
  };
}

function watch(store: SpeechStore) {
  const known = new Map<string, Set<() => void>>();
  speakers.set(store, known);
  let last = store.getState().playButtonReducer;
  store.subscribe(() => {
    const now = store.getState().playButtonReducer;
    if (now === last) return;
    // From "tree" to "sun" both are notified; if the id stays the same, the set holds it once.
    const concerned = new Set([String(last.songId), String(now.songId)]);
    // Set before notifying, so that a dispatch by a listener is compared with this state.
    last = now;
    // Copied, because a listener may subscribe or unsubscribe during the loop.
    for (const id of concerned) for (const notify of [...(known.get(id) ?? [])]) notify();
  });
  return known;
}
