/*
 * Tests the video player and its dialog in a browser, with the sandbox's video element in place of
 * the host's. The tests dispatch media events on that element, which come back through the
 * player's reports, and press the buttons that a person would see. `play` has to be awaited first,
 * because the element appears only after the player script has loaded.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import '../../../core/translation/tables.ts';
import { removeAuthTokens, setAccessToken } from '../../../core/session/tokens.ts';
import '../../kit/base/theme.css';
import { draw } from '../../kit/base/draw.tsx';
import { VideoModal } from './VideoModal.tsx';
import { VideoPlayer, type VideoPlayerProps } from './VideoPlayer.tsx';

/** The video that the sandbox plays in place of the host's. */
const picture = () => document.querySelector('video');
/**
 * Sends the event alone; the element does not really start or stop. Without an element nothing
 * happens.
 */
const happen = (event: string) => picture()?.dispatchEvent(new Event(event));
async function play(props: VideoPlayerProps) {
  const drawn = draw(<VideoPlayer {...props} />);
  await expect.poll(picture).not.toBeNull();
  return drawn;
}
beforeEach(() => page.viewport(1280, 800));

test('the first play is reported once, every start by itself, and what was watched when the player goes', async () => {
  // Watched time is taken from `performance.now`, so the test moves the clock by hand.
  const now = vi.spyOn(performance, 'now').mockReturnValue(0);
  const reports = { sendEventRequest: vi.fn(), startedCallback: vi.fn(), sendCloseVideoEvent: vi.fn() };
  const { redraw } = await play({ id: 2, ...reports });
  happen('play');
  now.mockReturnValue(7900);
  happen('pause');
  happen('play');
  // The player goes while it still plays, so the open stretch counts too: 7900 ms and then 1100 ms
  // make 9000, reported as 9. Rounding each stretch down by itself would give 7 + 1 = 8.
  now.mockReturnValue(9000);
  redraw(null);
  now.mockRestore();
  expect(reports.sendEventRequest).toHaveBeenCalledOnce();
  expect(reports.startedCallback).toHaveBeenCalledTimes(2);
  await expect.poll(() => reports.sendCloseVideoEvent.mock.calls).toEqual([[9]]);
});

test('at the end users can share the video, visitors sign up, and both watch it again', async () => {
  removeAuthTokens();
  const shareVideo = vi.fn();
  await play({ id: 2, shareVideo });
  happen('ended');
  await expect
    .element(page.getByRole('link', { name: 'Register' }))
    .toHaveAttribute('href', expect.stringMatching('/sign-up$'));
  // Counts the restart on the media element and keeps it from really playing.
  const restart = vi.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
  await page.getByRole('button', { name: 'View again' }).click();
  expect(restart).toHaveBeenCalledOnce();
  expect(document.querySelector('.video-player-banner')).toBeNull();

  setAccessToken('token');
  // Playing again took the banner down; this second end draws it anew, now with the token in
  // place.
  happen('ended');
  // The button over the player has the same name, and the banner's comes later in the document.
  await page.getByRole('button', { name: 'Share this video' }).last().click();
  expect(shareVideo).toHaveBeenCalledOnce();
  removeAuthTokens();
});

test('without anything to share or say, nothing covers the end', async () => {
  const endedCallback = vi.fn();
  await play({ id: 2, endedCallback });
  happen('ended');
  expect(endedCallback).toHaveBeenCalledOnce();
  expect(document.querySelector('.video-player-banner')).toBeNull();
});

test('chapters stand in a column, on phones in a row, and lead to their place', async () => {
  await play({ id: 1 });
  await page.getByRole('button', { name: 'Precipitation (0:31)' }).click();
  expect(picture()?.currentTime).toBe(31);
  const row = () => document.querySelector('.video-chapters.vorp-swiper');
  expect(row()).toBeNull();
  await page.viewport(400, 800);
  await expect.poll(row).not.toBeNull();
});

test('a press beside the video closes its dialog, one on the video does not', async () => {
  const setIsVideoModalOpen = vi.fn();
  draw(<VideoModal id={1} open setIsVideoModalOpen={setIsVideoModalOpen} />);
  await expect.poll(() => document.querySelector('.media-modal')?.className).toContain('open');
  // This press lands on the video and must leave the dialog open; the one at 5, 5 lands beside it.
  await userEvent.click(document.querySelector('.video') as Element, { position: { x: 50, y: 50 } });
  expect(document.querySelector('.media-modal.open')).not.toBeNull();
  await page.getByRole('dialog').click({ position: { x: 5, y: 5 } });
  await expect.poll(() => setIsVideoModalOpen.mock.calls).toEqual([[false]]);
});
