/*
 * Presses speaker buttons drawn with the real reducer and workers, while `Audio` and `fetch` are
 * replaced. The stubbed server returns the requested word as the recording's url, so `speaking`
 * can list the words being played by the `src` of their players. A first press has to be polled
 * because the answer comes later; stopping and replaying a loaded word happen at once.
 */
import { configureStore } from '@reduxjs/toolkit';
import { Provider } from 'react-redux';
import { afterEach, expect, test, vi } from 'vitest';
import { createWorkerMiddleware } from '../../../core/workerMiddleware.ts';
import { draw } from '../../kit/base/draw.tsx';
import { getSongSuccess } from './actions.ts';
import { PlayButton } from './PlayButton.tsx';
import { playButtonReducer } from './reducer.ts';
import { speechWatchers } from './workers.ts';

/** Speaks without sound, and for as long as nobody stops it. */
class SilentPlayer {
  static all: SilentPlayer[] = [];
  currentTime = 0;
  isPlaying = false;
  onplay?: () => void;
  onpause?: () => void;
  onerror?: () => void;
  constructor(readonly src: string) {
    SilentPlayer.all.push(this);
  }
  async play() {
    this.isPlaying = true;
    // `onplay` runs within the call, so a replay can be checked right after the press.
    this.onplay?.();
  }
  pause() {
    this.isPlaying = false;
    this.onpause?.();
  }
  removeAttribute() {}
  load() {}
}
const speaking = () => SilentPlayer.all.filter(({ isPlaying }) => isPlaying).map(({ src }) => src);
const asked = vi.fn(async (address: string) => Response.json({ url: new URL(address).searchParams.get('word') }));

function drawWords(...words: string[]) {
  vi.stubGlobal('Audio', SilentPlayer);
  vi.stubGlobal('fetch', asked);
  const store = configureStore({
    reducer: { playButtonReducer },
    middleware: (defaults) => defaults({ serializableCheck: false }).concat(createWorkerMiddleware(speechWatchers)),
  });
  const page = (shown: string[]) => (
    <Provider store={store}>
      {shown.map((word) => (
        <PlayButton key={word} id={word} word={word} lang="en-GB" />
      ))}
    </Provider>
  );
  const { host, redraw } = draw(page(words));
  const press = (index: number) => host.querySelectorAll('button')[index]?.click();
  return { press, show: (...shown: string[]) => redraw(page(shown)), store };
}
afterEach(() => {
  vi.unstubAllGlobals();
  // Forgets the calls but keeps the implementation, so each test counts its own requests.
  asked.mockClear();
  SilentPlayer.all = [];
});

test('a second press stops the word, a third plays it again without asking the server', async () => {
  // The "&" would cut the word short at the server if it went into the address unescaped.
  const { press } = drawWords('fish & chips');
  press(0);
  await expect.poll(speaking).toEqual(['fish & chips']);
  press(0);
  expect(speaking()).toEqual([]);
  press(0);
  expect(speaking()).toEqual(['fish & chips']);
  expect(asked).toHaveBeenCalledTimes(1);
});

test('one word is spoken at a time, and none once its button has gone', async () => {
  const { press, show, store } = drawWords('tree', 'sun');
  press(0);
  await expect.poll(speaking).toEqual(['tree']);
  press(1);
  await expect.poll(speaking).toEqual(['sun']);
  // Takes away the button of "sun", whose clean-up pauses the player and clears the song and its
  // id.
  show('tree');
  expect(speaking()).toEqual([]);
  expect(store.getState().playButtonReducer).toMatchObject({ songId: undefined, isAudioPlaying: false });
});

test('a recording that comes late neither cuts off a later word nor speaks to nobody', async () => {
  let answerLate = (_: Response) => {};
  // Holds back only the first answer; the request for "sun" gets the usual one.
  asked.mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)));
  const { press, show, store } = drawWords('tree', 'sun');
  press(0);
  press(1);
  await expect.poll(speaking).toEqual(['sun']);
  const late = Response.json({ url: 'tree' });
  answerLate(late);
  await expect.poll(() => late.bodyUsed).toBe(true);
  // `bodyUsed` tells that reading the answer has begun; one more timer lets what follows from it
  // run before the check.
  await new Promise((resolve) => setTimeout(resolve));
  expect(speaking()).toEqual(['sun']);

  show();
  // The song is in the store before the new button mounts, so the button takes it for its `former`
  // one and stays silent.
  store.dispatch(getSongSuccess('tree', { url: 'tree' }));
  show('tree');
  expect(speaking()).toEqual([]);
});

test('nobody waits for a recording that cannot be played, and the next press asks for another one', async () => {
  const { press, store } = drawWords('tree');
  press(0);
  await expect.poll(speaking).toEqual(['tree']);
  SilentPlayer.all[0]?.onerror?.();
  await expect.poll(() => store.getState().playButtonReducer.isAudioPlaying).toBe(false);
  // The error removed `requestData` along with the song, so this press finds no word to replay and
  // sends a request.
  press(0);
  await expect.poll(speaking).toEqual(['tree']);
  expect(asked).toHaveBeenCalledTimes(2);
});

test('a recording that is not ready yet is asked for again', async () => {
  asked.mockResolvedValueOnce(Response.json({ url: '' }));
  const { press } = drawWords('slow');
  press(0);
  await expect.poll(speaking, { timeout: 3000 }).toEqual(['slow']);
});
