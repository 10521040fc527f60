/*
 * Serves the tutor chat, from handing out tokens to streaming replies. The token route binds a
 * random token to a user and a context, and the chat routes find both again through openChat, so a
 * token has to be fetched first. A message goes to answer, whose pieces are logged as one text and
 * then sent by write in small, slow chunks. Tokens and logs are kept together per world, and a
 * user's log is made on first use.
 */
import type { HttpBindings } from '@hono/node-server';
import type { Context } from 'hono';
import type { AiChatLogEntry } from '../../src/tutoring/chat/records.ts';
import { readLocale, refuse, type SandboxApp, type SandboxEnv, userOf, type Viewer } from '../server/request.ts';
import { stateOf } from '../server/world.ts';
import { formerTalks } from './chatHistory.ts';
import { answer, type Reply, type Said } from './chatScript.ts';

/**
 * History goes out in pages of this many entries.
 */
const pageSize = 20;
/**
 * The pause before a chunk is sent, in milliseconds, so that a reply arrives bit by bit.
 */
const writeEveryMs = 30;

/** The users' chats with the AI tutor, and the tokens with what they are bound to. */
const chatsOf = stateOf(() => ({
  tokens: new Map<string, { userId: number; context: Record<string, string> }>(),
  logs: new Map<number, AiChatLogEntry[]>(),
}));

export function mountChat(app: SandboxApp) {
  app.get('/api/v3/ai_service_token/:manner{auth|refresh}', (c) => {
    const { tokens } = chatsOf(c.get('world'));
    const userId = userOf(c).id;
    // The client encodes these values twice.
    const asked = Object.entries(c.req.query()).map(([name, value]) => [name, decodeURIComponent(value)]);
    // A Map keeps the order of insertion, so this finds the user's latest token. It has to be
    // looked up before the new one is stored, or the new one would be found.
    const former = [...tokens.values()].findLast((token) => token.userId === userId);
    // With "auth" the query becomes the context of the chat. With "refresh" the latest context is
    // carried over, or an empty one if the user had no token yet.
    const isAnew = c.req.param('manner') === 'auth';
    const access_token = crypto.randomUUID();
    tokens.set(access_token, { userId, context: isAnew ? Object.fromEntries(asked) : (former?.context ?? {}) });
    return c.json({ access_token });
  });

  app.post('/ai-chat/conversation-history', async (c) => {
    const log = logOf(c);
    const { last_evaluated_key } = await c.req.json();
    // Pages run from the newest entries backwards, and "before" is the index where the former page
    // began. With 50 entries the first page is 30 to 49 with key 30, the next 10 to 29 with key
    // 10, and the last 0 to 9 without a key, which tells the client to stop.
    const end = last_evaluated_key?.before ?? log.length;
    const start = Math.max(0, end - pageSize);
    return c.json({ history: log.slice(start, end), last_evaluated_key: start ? { before: start } : undefined });
  });

  app.post('/ai-chat/analytics', (c) => {
    // Called for the token check alone; nothing is stored.
    openChat(c);
    return c.body(null, 204);
  });

  app.post('/ai-chat/conversation', async (c) => {
    const { viewer, context } = openChat(c);
    const log = logOf(c);
    const said: Said = await c.req.json();
    const { pieces, isError, authCall, isNewTalk = false, end } = answer(said, context, viewer);
    const chat_log = { user: shownText(said.message.visitor), assistant: pieces.join('') };
    const session_id = `session-${viewer.userId}`;
    const added_on = new Date().toISOString();
    // Entries are only appended, so the id is the position plus one: 51 after 50 former entries, 1
    // in an empty log.
    const chat_log_id = log.length + 1;
    // The whole reply is logged before the first byte is sent, so the history also has the full
    // text of a reply that breaks off.
    log.push({ chat_log, chat_log_id, session_id, added_on, show_divider: isNewTalk, is_error: isError });
    const headers = { 'Content-Type': 'text/event-stream', 'session-id': session_id };
    // These facts travel as headers, because the client needs them before the body comes in.
    // Spreading false or undefined adds nothing, so the last two are absent unless they apply.
    const about = {
      'show-divider': isNewTalk ? '1' : '0',
      ...(isError && { 'is-error': '1' }),
      ...(authCall && { 'auth-call': authCall }),
    };
    return c.body(
      write(pieces, end, () => (c.env as HttpBindings).outgoing.destroy()),
      200,
      { ...headers, ...about },
    );
  });
}

/** A pressed button is sent as its record, and remembered by its text. */
const shownText = (visitor: string) => (visitor.startsWith('{') ? JSON.parse(visitor).text : visitor) || undefined;

/**
 * Finds who is chatting by the bearer token alone. The account is looked up just for its language.
 */
function openChat(c: Context<SandboxEnv>) {
  const world = c.get('world');
  const token = chatsOf(world).tokens.get(c.req.header('Authorization')?.replace('Bearer ', '') ?? '');
  if (!token) return refuse(401, { error: 'This chat token is not known' });
  const account = world.accounts.find(({ id }) => id === token.userId);
  const viewer: Viewer = { world, userId: token.userId, locale: readLocale(account?.locale?.code) };
  return { viewer, context: token.context };
}

/**
 * Returns the stored array itself, not a copy, so what the conversation route pushes is kept. The
 * former talks are written once, in the language that the viewer has at that moment.
 */
function logOf(c: Context<SandboxEnv>): AiChatLogEntry[] {
  const { viewer } = openChat(c);
  const { logs } = chatsOf(viewer.world);
  const userId = viewer.userId ?? 0;
  if (!logs.has(userId)) logs.set(userId, formerTalks(viewer));
  return logs.get(userId) ?? [];
}

/**
 * One line for each piece. The bytes are cut wherever it comes out, also within a character. A reply that breaks off or
 * falls silent does so in the middle.
 */
function write(pieces: string[], end: Reply['end'], cut: () => void) {
  // JSON escapes the line breaks within a piece, so that each piece stays on one line.
  const bytes = new TextEncoder().encode(pieces.map((piece) => `data: ${JSON.stringify(piece)}\n`).join(''));
  let sent = 0;
  return new ReadableStream<Uint8Array>({
    async pull(controller) {
      await new Promise((resolve) => setTimeout(resolve, writeEveryMs));
      // Past the middle the promise that never settles keeps this pull open, so nothing more is
      // sent and the stream is not closed. For "breaks" the connection is destroyed first.
      if (end && sent > bytes.length / 2) {
        if (end === 'breaks') cut();
        await new Promise(() => {});
      }
      // Chunks vary from 23 to 39 bytes: the first ends at 23, the second at 23 + 23 + 6 = 52, the
      // third at 52 + 23 + 1 = 76.
      const next = sent + 23 + (sent % 17);
      // slice stops at the end of the bytes by itself. The stream closes one pull after the last
      // chunk, or at once for an empty reply.
      if (sent < bytes.length) controller.enqueue(bytes.slice(sent, next));
      else controller.close();
      sent = next;
    },
  });
}
