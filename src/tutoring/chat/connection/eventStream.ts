import { RequestFailure, send } from '../../../core/requests/api.ts';

/** After such a silence of the chat service nothing more will come. */
export const silenceMs = 30_000;

export const buildChatHeaders = (token: string | undefined) => ({
  'Content-Type': 'text/event-stream',
  Authorization: `Bearer ${token}`,
});

/**
 * Sends a message to the chat service and opens the reply, which comes in pieces for as long as the tutor writes.
 * Whoever stops reading breaks off the request, and so does a long silence.
 */
export async function openAiEventStream(address: string, body: object, token: string | undefined, signal: AbortSignal) {
  const silence = limitSilence(signal);
  const options = { kind: 'raw', headers: buildChatHeaders(token), signal: silence.signal } as const;
  const response = await send(address, 'POST', { ...body }, options);
  const { status, ok, headers } = response;
  // The tutor's own words about a failure come with any other status. All else is no reply, such as an error page. That
  // of a school's web filter comes as a success.
  const isPage = headers.get('Content-Type')?.startsWith('text/html');
  const isReply = status !== 401 && !isPage && (ok || headers.get('is-error') === '1');
  if (!isReply) throw new RequestFailure({ status, data: {} });
  if (!response.body) throw new RequestFailure();
  return { headers, pieces: readPieces(response.body, silence.restart) };
}

/** Once the reply has ended, its abort changes nothing. */
function limitSilence(signal: AbortSignal) {
  const request = new AbortController();
  const abort = () => request.abort();
  signal.addEventListener('abort', abort);
  let timer = setTimeout(abort, silenceMs);
  return {
    signal: request.signal,
    /** Something has come. */
    restart: () => {
      clearTimeout(timer);
      timer = setTimeout(abort, silenceMs);
    },
  };
}

/** The text of the reply, one piece for each time that something has come in. */
export async function* readPieces(body: ReadableStream<Uint8Array>, onNews = () => {}) {
  const reader = body.getReader();
  // Keeps the first bytes of a character until the others are there.
  const decoder = new TextDecoder();
  let rest = '';
  try {
    for (let isDone = false; !isDone; ) {
      const read = await reader.read().catch(() => {
        throw new RequestFailure();
      });
      onNews();
      isDone = read.done;
      const text = rest + decoder.decode(read.value, { stream: !isDone });
      // A line may still grow until its end is there.
      const end = isDone ? text.length : text.lastIndexOf('\n') + 1;
      rest = text.slice(end);
      const piece = splitEventStreamLines(text.slice(0, end)).map(readFragment).join('');
      if (piece) yield piece;
    }
  } finally {
    void reader.cancel().catch(() => {});
  }
}

const splitEventStreamLines = (text: string) =>
  text
    .split('\n')
    .map((line) => line.replace('data: ', ''))
    .filter(Boolean);

/** Line breaks of the reply can only come as JSON. */
function readFragment(line: string): string {
  try {
    const value: unknown = JSON.parse(line);
    return typeof value === 'string' ? value : JSON.stringify(value);
  } catch {
    return line;
  }
}
