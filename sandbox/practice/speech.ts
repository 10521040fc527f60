/*
 * Makes a sound for a word without a speech service. The first route answers with an address on
 * the same server, and the second one, fetched from there, returns a WAV file that hum computes
 * from the letters.
 */
import type { SandboxApp } from '../server/request.ts';

const samplesPerSecond = 8000;
const secondsPerLetter = 0.07;

/** In place of speech: a hum with one note for each letter. */
export function mountSpeech(app: SandboxApp) {
  app.get('/api/v3/external_services/speak', (c) => {
    // Encoding keeps a word with a space, an accent or an & whole inside the query.
    const word = encodeURIComponent(c.req.query('word') ?? '');
    return c.json({ url: `${new URL(c.req.url).origin}/sandbox/speech?word=${word}` });
  });
  app.get('/sandbox/speech', (c) => c.body(hum(c.req.query('word') ?? ''), 200, { 'Content-Type': 'audio/wav' }));
}

function hum(word: string): ArrayBuffer {
  // 8000 times 0.07 is 560 samples, so a word of three letters has 1680 samples and lasts 0.21
  // seconds.
  const perLetter = samplesPerSecond * secondsPerLetter;
  const samples = Uint8Array.from({ length: word.length * perLetter }, (_, index) => {
    // Pitches run from 180 to 387 hertz in steps of 9. The letter a has code 97, which leaves 1
    // after dividing by 24, so it sounds at 189.
    const pitch = 180 + (word.charCodeAt(Math.floor(index / perLetter)) % 24) * 9;
    // Samples of eight bits are unsigned with silence at 128; a swing of 50 stays between 78 and
    // 178 and cannot overflow the byte.
    return 128 + 50 * Math.sin((2 * Math.PI * pitch * index) / samplesPerSecond);
  });
  const file = new DataView(new ArrayBuffer(44 + samples.length));
  const text = (at: number, letters: string) =>
    [...letters].forEach((letter, index) => void file.setUint8(at + index, letter.charCodeAt(0)));
  text(0, 'RIFF');
  // The size counts what follows this field: 36 more bytes of header and the samples. Numbers in a
  // WAV file are little-endian, hence true in these calls.
  file.setUint32(4, 36 + samples.length, true);
  text(8, 'WAVEfmt ');
  file.setUint32(16, 16, true);
  // Uncompressed, one channel, one byte a sample.
  file.setUint16(20, 1, true);
  file.setUint16(22, 1, true);
  file.setUint32(24, samplesPerSecond, true);
  // Bytes per second, equal to the sample rate because a sample is one byte on one channel.
  file.setUint32(28, samplesPerSecond, true);
  file.setUint16(32, 1, true);
  file.setUint16(34, 8, true);
  text(36, 'data');
  // An empty word gives 0 here, and the file is then just its header of 44 bytes.
  file.setUint32(40, samples.length, true);
  new Uint8Array(file.buffer).set(samples, 44);
  return file.buffer;
}
