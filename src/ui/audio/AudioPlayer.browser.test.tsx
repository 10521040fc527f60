/*
 * Runs the audio player in a real browser, with a real sound file, and reads the results from the
 * `audio` element itself. The first test covers seeking and speed, the second what the button does
 * after the sound has ended.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import '../../core/i18n.ts';
import '../kit/base/theme.css';
import { draw } from '../kit/base/draw.tsx';
import { AudioPlayer, type AudioPlayerProps } from './AudioPlayer.tsx';

const timeLine = page.getByRole('slider');
/** A real sound of 29 seconds. */
async function listen(props: AudioPlayerProps) {
  // The slider's maximum is the duration, which is 0 until the browser knows it; waiting for 29
  // keeps the tests from starting too early.
  const { host } = draw(<AudioPlayer src="/sandbox/media/at-the-station.mp3" {...props} />);
  await expect.element(timeLine).toHaveAttribute('max', expect.stringMatching(/^29/));
  return { host, audio: host.querySelector('audio') as HTMLAudioElement };
}

test('the sound follows the finger once, when it rests, and plays as fast as chosen', async () => {
  const { host, audio } = await listen({});
  const jumped = vi.fn();
  audio.addEventListener('seeking', jumped);
  // Each change restarts the player's 500 ms wait, so the second one cancels the jump to 10 and a
  // single `seeking` event is left.
  await timeLine.fill('10');
  await timeLine.fill('20');
  expect(host.querySelector('.timeline')?.className).toContain('no-animation');
  await expect.poll(() => audio.currentTime).toBe(20);
  await expect.element(page.getByText('0:20 / 0:29')).toBeVisible();
  expect(jumped).toHaveBeenCalledOnce();

  await page.getByRole('button', { name: 'Speed: 1.0x' }).click();
  await page.getByRole('button', { name: '1.25x' }).click();
  expect(audio.playbackRate).toBe(1.25);
  await expect.element(page.getByRole('button', { name: 'Speed: 1.25x' })).toBeVisible();
});

test.each([
  [true, 1],
  [false, 0],
])('after its end a sound can be played again: %s', async (replay, times) => {
  // Without the speed menu the play button is the only button, so the role alone finds it.
  const { audio } = await listen({ options: { replay, rewinding: false, speed: false } });
  // Sent by hand, this spares the test from playing all 29 seconds.
  audio.dispatchEvent(new Event('ended'));
  const play = vi.spyOn(audio, 'play').mockResolvedValue();
  const button = page.getByRole('button');
  await expect.element(button).toHaveAttribute('aria-disabled', String(!replay));
  // Without `force` the click would wait for the button to become enabled, which `aria-disabled`
  // prevents when replay is off.
  await button.click({ force: true });
  expect(play).toHaveBeenCalledTimes(times);
  await expect.element(timeLine).toBeDisabled();
});
