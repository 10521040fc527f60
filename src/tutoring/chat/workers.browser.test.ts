/*
 * Runs the real store and chat workers in a browser against the sandbox server, which logs
 * requests and can be told to fail. Each test sets up faults, dispatches actions, and compares the
 * logged calls, the toasts and the chat state with what it expects. The tests share one store and
 * one log, so `beforeEach` resets the user and the faults and notes where the log stands.
 */
import { beforeEach, expect, test } from 'vitest';
import type { LoggedRequest } from '../../../sandbox/server/world.ts';
import { COOKIE_KEYS, removeCookie } from '../../core/session/cookies.ts';
import { clearUserData } from '../../core/session/session.ts';
import { setAccessToken } from '../../core/session/tokens.ts';
import { completeStore, store } from '../../store.ts';
import { aiTutorAnalytics, setAiChatModal } from '../actions.ts';
import { aiConversation, aiTutorInit, getAiChatHistory } from './actions.ts';
import { selectAiChat } from './reducer.ts';

await completeStore();

const set = (name: string, body: object = {}, method = 'POST') =>
  fetch(`/sandbox/${name}`, { method, headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(body) });
/**
 * With `times` 1 the next try succeeds; the test of lasting refusal passes 0 and sees the repeated
 * call refused too.
 */
const refuse = (path: string, times: number, status = 401) => set('faults', { path, status, times });
const calls = async () => {
  const requests: LoggedRequest[] = await (await fetch('/sandbox/requests')).json();
  // Keeps the calls to the chat and its token service; path and query are joined so that tests can
  // compare plain strings.
  return requests.filter(({ path }) => /ai-chat|ai_service/.test(path)).map(({ path, query }) => path + query);
};
const chat = () => selectAiChat(store.getState());
const toasts = () => store.getState().notificationReducer.notifications.length;

/**
 * Length of the log once the setup is done. The log isn't emptied, so `newCalls` cuts off the
 * earlier entries, the setup's own token request among them.
 */
let before = 0;
const newCalls = async () => (await calls()).slice(before);
beforeEach(async () => {
  store.dispatch(clearUserData());
  await set('faults', {}, 'DELETE');
  setAccessToken('emma-token');
  // Resolves through the success callback, so a failed setup shows up as a timeout.
  await new Promise<void>((callback) => store.dispatch(aiTutorInit({ preventLoadHistory: true, callback })));
  before = (await calls()).length;
});

/**
 * Sends a message and resolves with the reply's full text, or '' when none came.
 */
const say = (message: string) =>
  new Promise<string>((resolve) => {
    let text = '';
    // Subscribed before the dispatch, so no change is missed. The first change with the loading
    // flag down ends the wait, so the action has to raise the flag at once.
    const stop = store.subscribe(() => {
      const { message: reply, loadingAiMessageCombined } = chat();
      // Keeps the last text seen, for when the message has left the state by the time loading
      // ends.
      text = reply?.text ?? text;
      if (loadingAiMessageCombined) return;
      stop();
      resolve(text);
    });
    store.dispatch(aiConversation({ message, aiMessage: '' }));
  });
const refresh = 'ai_service_token/refresh?service=ai_tutor';

test('a refused message is said once more with a renewed token', async () => {
  await refuse('/ai-chat/conversation', 1);
  expect(await say('Hello')).toMatch(/^Good question! .+ breathe\. $/s);
  // Refused call, renewal, then the same call again.
  expect(await newCalls()).toEqual(['/ai-chat/conversation', refresh, '/ai-chat/conversation']);
});

test('a service that keeps refusing is not asked for ever, and the chat can go on', async () => {
  await refuse('/ai-chat/conversation', 0);
  const toastsBefore = toasts();
  expect(await say('Hello')).toBe('');
  // One renewal and one repeat, then it gives up.
  expect(await newCalls()).toEqual(['/ai-chat/conversation', refresh, '/ai-chat/conversation']);
  expect([toasts() - toastsBefore, chat().loadingAiMessage]).toEqual([1, false]);
});

test('when the renewal is refused, a new token is bound to what the chat is about now', async () => {
  // The department and the page's subject differ on purpose: the token request below carries
  // Biology, so the chosen department wins.
  store.dispatch(setAiChatModal({ chosenDepartment: 'Biology', source: { topicId: 3, subject: { name: 'English' } } }));
  await refuse('/ai-chat/conversation-history', 1);
  await refuse('ai_service_token/refresh', 1);
  store.dispatch(getAiChatHistory({ isTopicPage: false }));
  await expect.poll(() => chat().conversation).toBeTruthy();
  expect(await newCalls()).toEqual([
    '/ai-chat/conversation-history',
    refresh,
    'ai_service_token/auth?service=ai_tutor&subject=Biology&tutor_available=false&topic_id=3',
    '/ai-chat/conversation-history',
  ]);
});

test('an error page is no reply of the tutor, and what the tutor calls an error is', async () => {
  await refuse('/ai-chat/conversation', 1, 500);
  const toastsBefore = toasts();
  expect([await say('Hello'), toasts() - toastsBefore]).toEqual(['', 1]);
  // The page of a school's web filter comes as a success.
  const headers = { 'Content-Type': 'text/html; charset=utf-8' };
  // Status 200 with HTML, so the content type has to give it away.
  await set('faults', { path: '/ai-chat/conversation', status: 200, headers, times: 1 });
  expect(await say('Hello')).toBe('');
  // `toastsBefore` dates from before the first message, so 1 is the count after all three.
  expect([await say('error'), toasts() - toastsBefore]).toEqual([expect.stringContaining('HANDLE_ERROR_RESEND'), 1]);
});

test('older pages start anew from a newest one', async () => {
  const load = async (last_evaluated_key?: unknown) => {
    store.dispatch(getAiChatHistory({ isTopicPage: false, last_evaluated_key }));
    await expect.poll(() => chat().loadingChatHistory).toBeFalsy();
    return [chat().conversation?.history.length, chat().conversationHistory?.history.length];
  };
  // Without a key the page lands in `conversation`, with one in `conversationHistory`. The last
  // load, again without a key, must empty the older pages.
  expect(await load()).toEqual([20, undefined]);
  expect(await load(chat().conversation?.last_evaluated_key)).toEqual([20, 20]);
  expect(await load()).toEqual([20, undefined]);
});

test('signing out breaks off a reply, and without a token nothing is told about the user', async () => {
  // A long reply, so that it is still coming in when the user signs out.
  store.dispatch(aiConversation({ message: 'long', aiMessage: '' }));
  await expect.poll(() => chat().message).toBeTruthy();
  store.dispatch(clearUserData());
  removeCookie(COOKIE_KEYS.chatAccessToken);
  store.dispatch(aiTutorAnalytics({ action: 'human_tutor_switch' }));
  // The match is anchored at the start, so leftovers of the broken-off reply would fail it.
  expect(await say('Hello')).toMatch(/^Good question! .+ breathe\. $/s);
  expect(await newCalls()).not.toContain('/ai-chat/analytics');
});
