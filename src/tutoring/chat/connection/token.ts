import { getCurrentIsoTime } from '../../../core/dates/dates.ts';
import { handleError } from '../../../core/failures/errors.ts';
import { ExpectedFailure } from '../../../core/failures/expectedFailure.ts';
import { statusOf } from '../../../core/requests/api.ts';
import { COOKIE_KEYS, getCookie, isHttps, removeCookie, setCookie } from '../../../core/session/cookies.ts';
import { inTurn } from '../../../core/session/inTurn.ts';
import { getLocalStorageItem, removeLocalStorageItem, setLocalStorageItem } from '../../../core/session/storage.ts';
import type { WorkerTools } from '../../../core/workers.ts';
import type { TutorContext } from '../../actions.ts';
import type { TokenContext } from '../records.ts';
import { selectAiChat } from '../reducer.ts';

/*
 * The chat service knows a user by a token of its own, which is bound to what the chat is about:
 *
 *   none ──────────────┐                            refused ── renew ──► held
 *                      ├── obtain, with a context ──► held       │
 *   held ── 04:00 ─► stale                                      refused again ── obtain ──► held
 */

const timestampKey = 'ai-chat-timestamp';
const freshFromHour = 4;

export const getChatToken = () => getCookie(COOKIE_KEYS.chatAccessToken);

/** Whether a token of that time belongs to a former day. Until four o'clock every token does. */
export const isStale = (obtainedAt: string, now: Date) =>
  Date.parse(obtainedAt) < new Date(now).setHours(freshFromHour, 0, 0, 0);

/** Whether there is a token of today. A former one is dropped. */
export function hasFreshToken(now = new Date()) {
  const obtainedAt = getLocalStorageItem(timestampKey);
  if (!getChatToken()) return false;
  if (!obtainedAt || !isStale(obtainedAt, now)) return true;
  removeLocalStorageItem(timestampKey);
  removeCookie(COOKIE_KEYS.chatAccessToken);
  return false;
}

/** Changes of the token wait for each other, in all tabs: the last one that was asked for holds. */
const changeToken = <T>(work: () => Promise<T>) => inTurn('chatAccessToken', work);

export const obtainToken = (context: TokenContext, tools: WorkerTools) =>
  changeToken(() => fetchToken(`auth?${describeContext(context)}`, tools));

async function fetchToken(path: string, { apiRequest }: WorkerTools) {
  const { data } = await apiRequest<{ access_token?: string }>(`ai_service_token/${path}`);
  if (!data?.access_token) throw new ExpectedFailure('The reply holds no chat token');
  setCookie(COOKIE_KEYS.chatAccessToken, data.access_token, { secure: isHttps() });
  setLocalStorageItem(timestampKey, getCurrentIsoTime());
}

/** The service decodes each value twice: the API client encodes the whole path once more. */
export function describeContext(context: TokenContext) {
  const { subject, tutorAvailable, topicId, streamId, bookId, exerciseId } = context;
  const fields = {
    service: 'ai_tutor',
    subject,
    tutor_available: tutorAvailable,
    topic_id: topicId,
    stream_id: streamId,
    book_id: bookId,
    exercise_id: exerciseId,
  };
  const known = Object.entries(fields).filter(([, value]) => value !== undefined);
  return new URLSearchParams(known.map(([name, value]) => [name, String(value ?? '')])).toString();
}

/** What a page is about. */
export const describeSource = (source: TutorContext | null, tutorAvailable: boolean): TokenContext => ({
  subject: source?.subject?.name,
  tutorAvailable,
  topicId: source?.topicId,
  streamId: source?.streamId,
  bookId: source?.bookId,
  exerciseId: source?.exerciseId,
});

/** The service takes no token of this user. The user has been told. */
export class TokenRefused extends ExpectedFailure {}

/** Calls the chat service. When it refuses the token, that is renewed and the call repeated, once. */
export async function withChatToken<T>(call: (token: string | undefined) => Promise<T>, tools: WorkerTools) {
  const refused = getChatToken();
  try {
    return await call(refused);
  } catch (failure) {
    if (statusOf(failure) !== 401) throw failure;
  }
  try {
    await refreshAiChatToken(refused, tools);
    return await call(getChatToken());
  } catch (failure) {
    tools.put(handleError(failure, 'notification'));
    throw new TokenRefused();
  }
}

const refreshAiChatToken = (refused: string | undefined, tools: WorkerTools) =>
  changeToken(async () => {
    // Another call has renewed it meanwhile, perhaps in another tab.
    if (getChatToken() !== refused) return;
    try {
      await fetchToken('refresh?service=ai_tutor', tools);
    } catch (failure) {
      if (statusOf(failure) !== 401) throw failure;
      const { source, chosenDepartment, chosenDepartmentTutorAvailable } = tools.select(selectAiChat);
      const context = describeSource(source, chosenDepartmentTutorAvailable);
      const subject = chosenDepartment ?? context.subject;
      await fetchToken(`auth?${describeContext({ ...context, subject })}`, tools);
    }
  });
