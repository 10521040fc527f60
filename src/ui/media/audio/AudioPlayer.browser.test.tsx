/*
 * Runs the player in a real browser and checks it through its slider, its buttons and the audio
 * element. `listen` draws the player and returns only once the length is known, because until then
 * the slider ends at 0 and accepts no later place. The tests of late mounting and of a failed
 * fetch draw the player themselves. Moves reach the sound after a delay, so its position is
 * polled.
 */
import { Suspense, use } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import '../../../core/translation/tables.ts';
import '../../kit/base/theme.css';
import { draw } from '../../kit/base/draw.tsx';
import { AudioPlayer, type AudioPlayerProps } from './AudioPlayer.tsx';

const timeLine = page.getByRole('slider');
/** A real sound of 29 seconds. */
async function listen(props: AudioPlayerProps) {
  const { host } = draw(<AudioPlayer src="/sandbox/media/at-the-station.mp3" {...props} />);
  await expect.element(timeLine).toHaveAttribute('max', expect.stringMatching(/^29/));
  return { host, audio: host.querySelector('audio') as HTMLAudioElement };
}

test('the sound follows the finger once, when it rests, and plays as fast as chosen', async () => {
  const { host, audio } = await listen({});
  const jumped = vi.fn();
  audio.addEventListener('seeking', jumped);
  const line = timeLine.element() as HTMLInputElement;
  // At once: on a busy machine the finger would rest in between.
  for (const seconds of [10, 10]) {
    // `stepUp` counts in steps: 10 seconds at a step of 0.1 are 100 steps. It fires no event, so
    // the next line sends the one React listens to. The slider goes from 0 to 10 and then to 20.
    line.stepUp(seconds / Number(line.step));
    line.dispatchEvent(new Event('input', { bubbles: true }));
  }
  await expect.poll(() => host.querySelector('.timeline')?.className).toContain('no-animation');
  await expect.poll(() => audio.currentTime).toBe(20);
  await expect.element(page.getByText('0:20 / 0:29')).toBeVisible();
  // The move to 20 cleared the timer of the move to 10, so only one jump reached the audio
  // element.
  expect(jumped).toHaveBeenCalledOnce();

  await page.getByRole('button', { name: 'Speed: 1.0x' }).click();
  await page.getByRole('button', { name: '1.25x' }).click();
  expect(audio.playbackRate).toBe(1.25);
  await expect.element(page.getByRole('button', { name: 'Speed: 1.25x' })).toBeVisible();
});

/** The rest of the page, for which React holds back the player. */
const Others = ({ loading }: { loading: Promise<string> }) => use(loading);

test('a sound that has loaded before its player is on the page has its length all the same', async () => {
  // Made outside the component, because `use` needs the same promise at each render.
  const others = new Promise<string>((resolve) => setTimeout(resolve, 0, 'loaded'));
  draw(
    <Suspense>
      <AudioPlayer src="/sandbox/media/at-the-station.mp3" />
      <Others loading={others} />
    </Suspense>,
  );
  await expect.element(timeLine).toHaveAttribute('max', expect.stringMatching(/^29/));
});

test('the arrow keys move about in a sound', async () => {
  const { audio } = await listen({});
  // A key starts from the pending target if there is one, not from the sound's old place: 0, 5,
  // 10, then back to 5.
  await userEvent.type(timeLine, '{ArrowRight}{ArrowRight}{ArrowLeft}');
  await expect.poll(() => audio.currentTime).toBe(5);
});

test('a sound that cannot be fetched does not pretend to play, and is fetched again at the next press', async () => {
  const { host } = draw(<AudioPlayer src="/sandbox/media/none.mp3" />);
  const source = host.querySelector('source') as HTMLSourceElement;
  const refused = () => new Promise((resolve) => source.addEventListener('error', resolve, { once: true }));
  await refused();
  // Listens before the press, so that the second error cannot be missed.
  const again = refused();
  await page.getByRole('button', { name: 'Listen' }).click();
  await again;
  await expect.element(page.getByRole('button', { name: 'Listen' })).toBeVisible();
});

test.each([
  [true, 1],
  [false, 0],
])('after its end a sound can be played again: %s', async (replay, times) => {
  const { audio } = await listen({ options: { replay, rewinding: false, speed: false } });
  audio.dispatchEvent(new Event('ended'));
  const play = vi.spyOn(audio, 'play').mockResolvedValue();
  const button = page.getByRole('button');
  await expect.element(button).toHaveAttribute('aria-disabled', String(!replay));
  // `force` skips the wait for an enabled button, so the click also reaches `toggle` when that has
  // to ignore it.
  await button.click({ force: true });
  expect(play).toHaveBeenCalledTimes(times);
  await expect.element(timeLine).toBeDisabled();
});
