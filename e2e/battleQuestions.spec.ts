/*
 * Plays a quiz in three browsers, a host and two guests, from opening the room to looking back at
 * the answers. The host's buttons move the game on and the guests' pages follow, so the test keeps
 * waiting for what one browser shows before it acts in another.
 */
import type { Page } from 'playwright/test';
import { calm, join } from './battleWorld.ts';
import { button, expect, openByHistory, test } from './world.ts';

test.use({ contextOptions: calm });

const choose = (player: Page, option: string) => player.getByRole('button', { name: option }).click();

test('a quiz is played with options and blanks, one question is skipped, and everybody looks at the answers', async ({
  page: host,
  browser,
  sandbox,
}) => {
  // Three browsers at once.
  test.slow();
  // A countdown of one second saves time; two minutes for a question keep slow browsers from
  // running out of it.
  await sandbox.set('battles/pace', { countdownSeconds: 1, questionSeconds: 120 });
  await sandbox.signIn('noor');
  await host.goto('/en/learn/quizzes/5');
  const play = button(host, 'Play in the classroom');
  const release = await sandbox.holdBack('live_battle_rooms');
  // Two presses while the first request is held back must make one room, which the count below
  // confirms.
  await play.dblclick();
  // Whoever has gone on is not led into the room.
  await openByHistory(host, '/lists/2');
  await expect(play).toHaveAttribute('aria-busy');
  release();
  // The end of the busy state tells that the answer has come; only then does the unchanged address
  // mean that it led nobody away.
  await expect(play).not.toHaveAttribute('aria-busy');
  await expect(host).toHaveURL(/\/lists\/2/);
  expect(await sandbox.requests('POST live_battle_rooms')).toHaveLength(1);

  await host.goBack();
  await play.click();
  await expect(host).toHaveURL(/\/live\/\d{6}$/);
  const code = host.url().slice(-6);
  const ann = await join(browser, code, 'Ann');
  const bo = await join(browser, code, 'Bo');
  await button(host, 'Start').click();

  // The room only watches the question on the host's screen.
  await expect(host.getByRole('button', { name: 'Music on television' })).toBeDisabled();
  await choose(ann, 'Music on television');
  // Two players and one answer leave 1. Waiting for it makes sure that the answer has reached the
  // server before the reload.
  await expect(host.getByText('TO GO 1')).toBeVisible();
  await ann.reload();
  await expect(ann.getByRole('button', { name: 'Music on television' })).toHaveAttribute('aria-pressed', 'true');
  await expect(ann.getByRole('button', { name: 'Music on paper' })).toBeDisabled();
  await choose(bo, 'Music on the radio');
  // Points appear once nobody is left to answer.
  await expect(ann.getByText(/^\+\d+ points$/)).toBeVisible();
  await expect(bo.getByText('Correct answer:').first()).toBeVisible();
  await button(host, 'View question').click();
  await expect(host.getByRole('dialog').getByRole('button', { name: 'Music on paper' })).toBeDisabled();
  await host.keyboard.press('Escape');
  await button(host, 'Next').click();
  await expect(bo.getByText(/You're \d+ points behind Ann/)).toBeVisible();
  await button(host, 'Next').click();

  await ann.getByRole('textbox').fill('walkman');
  await ann.keyboard.press('Enter');
  await expect(host.getByText('TO GO 1')).toBeVisible();
  await button(host, 'More options').click();
  await button(host, 'Skip question').click();
  await expect(bo.getByText('The host skipped the question')).toBeVisible();
  await button(host, 'Next').click();

  await expect(host.getByRole('listitem').filter({ hasText: 'Most answers right' })).toContainText('Ann');
  await button(bo, 'Go to answers').click();
  await bo.getByRole('button', { name: /walkman|tape player/ }).click();
  // The skipped question counts as missed for Bo, who had not answered it.
  await expect(bo.getByText('Missed')).toBeVisible();
  await button(bo, 'Quit game').click();
  await button(bo, 'Find a new game').click();
  await expect(bo).toHaveURL(/\/live$/);

  await button(host, 'Go to answers').click();
  await host.getByRole('button', { name: /1981/ }).click();
  await expect(host.locator('.user-result-card', { hasText: 'Bo' })).toContainText('Music on the radio');
  await button(host, 'Quit game').click();
  await expect(host).toHaveURL(/\/quizzes\/5\//);
});
