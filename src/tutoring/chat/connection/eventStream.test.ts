/*
 * Checks how the chat service's reply becomes text and how its failures show. The reading tests
 * feed readPieces with hand-made streams, so that they decide where bytes are cut and when the
 * connection ends or breaks. The last test goes through openAiEventStream with a stubbed fetch and
 * a fake clock, because the limit on silence is set up there.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { isApiFailure } from '../../../core/requests/api.ts';
import { openAiEventStream, readPieces, silenceMs } from './eventStream.ts';

afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

/**
 * Gives out one chunk per pull and closes on the pull after the last. An empty Uint8Array still
 * counts as a chunk.
 */
const stream = (chunks: Uint8Array[], cancel = () => {}) =>
  new ReadableStream<Uint8Array>({
    pull: (controller) => {
      const chunk = chunks.shift();
      if (chunk) controller.enqueue(chunk);
      else controller.close();
    },
    cancel,
  });
const encode = (text: string) => new TextEncoder().encode(text);

async function read(chunks: Uint8Array[]) {
  let text = '';
  for await (const piece of readPieces(stream(chunks))) text += piece;
  return text;
}

test.each([
  ['nothing at all', '', ''],
  ['empty lines and empty data', 'data: \n\ndata: "a"\n\n', 'a'],
  ['line breaks, which only JSON can hold', 'data: "a\\nb"\n', 'a\nb'],
  ['what is no JSON, as it stands', 'plain\ndata: half "a" data: b\n', 'plainhalf "a" data: b'],
  ['JSON that is no text', 'data: [{"type":"CLOSE"}]\ndata: 5\n', '[{"type":"CLOSE"}]5'],
  ['a last line without an end', 'data: "a"\ndata: "b"', 'ab'],
])('reads %s', async (_case, sent, text) => expect(await read([encode(sent)])).toBe(text));

test('a reply comes out whole wherever its bytes are cut', async () => {
  const bytes = encode('data: "Zonlicht 🌱 wordt \\"suiker\\".\\n"\ndata: "Één vraag?"\n');
  // The cuts at 0 and at the full length leave one chunk empty, which must not end the reply.
  for (let at = 0; at <= bytes.length; at++)
    expect(await read([bytes.slice(0, at), bytes.slice(at)])).toBe('Zonlicht 🌱 wordt "suiker".\nÉén vraag?');
  // The four bytes of 🌱 now come in four reads, so the decoder has to hold back three of them.
  expect(await read([...bytes].map((byte) => Uint8Array.of(byte)))).toMatch(/^Zonlicht 🌱.+\nÉén vraag\?$/);
});

test('whoever stops reading breaks off the request', async () => {
  const cancel = vi.fn();
  // The second line keeps the stream open: once a stream has closed, cancelling its reader no
  // longer reaches the source.
  for await (const piece of readPieces(stream([encode('"a"\n'), encode('"b"\n')], cancel))) {
    expect(piece).toBe('a');
    break;
  }
  expect(cancel).toHaveBeenCalledTimes(1);
});

test('a line that breaks is a failure without an answer, after what has come', async () => {
  let isCut = false;
  const pull = (controller: ReadableStreamDefaultController<Uint8Array>) => {
    if (isCut) controller.error(new TypeError('network error'));
    else controller.enqueue(encode('"a"\n'));
    isCut = true;
  };
  // With a mark of 0 nothing is pulled ahead of a read, so the first read gets the line and the
  // second the error.
  const pieces = readPieces(new ReadableStream({ pull }, { highWaterMark: 0 }));
  expect((await pieces.next()).value).toBe('a');
  await expect(pieces.next()).rejects.toSatisfy(isApiFailure);
});

test('a service that falls silent is a failure without an answer, before its reply and within', async () => {
  vi.useFakeTimers();
  let reply: ReadableStreamDefaultController<Uint8Array> | undefined;
  vi.stubGlobal('fetch', (address: string, { signal }: { signal: AbortSignal }) => {
    const isCut = new Promise<never>((_resolve, reject) => signal.addEventListener('abort', reject));
    if (address === 'silent') return isCut;
    // An abort after the answer has to break the open body, as a real fetch does.
    isCut.catch((reason) => reply?.error(reason));
    return new Response(new ReadableStream({ start: (controller) => void (reply = controller) }));
  });
  const open = (address: string) => openAiEventStream(address, {}, 'token', new AbortController().signal);
  // The expectation is attached before the clock moves, or the rejection would come while nobody
  // handles it.
  const neverAnswered = expect(open('silent')).rejects.toSatisfy(isApiFailure);
  await vi.advanceTimersByTimeAsync(silenceMs);
  await neverAnswered;

  const { pieces } = await open('slow');
  for (const word of ['a', 'b', 'c']) {
    // Three waits of 29,999 ms add up to far more than the limit, so this passes only if what
    // comes in restarts the timer.
    await vi.advanceTimersByTimeAsync(silenceMs - 1);
    reply?.enqueue(encode(`"${word}"\n`));
    expect((await pieces.next()).value).toBe(word);
  }
  const cutOff = expect(pieces.next()).rejects.toSatisfy(isApiFailure);
  await vi.advanceTimersByTimeAsync(silenceMs);
  await cutOff;
});
