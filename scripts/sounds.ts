// Writes the short sounds of the application to public/static/sounds/.
import { mkdirSync, writeFileSync } from 'node:fs';

const rate = 16_000;
type Sound = (second: number) => number;

/** A voice: a buzz of a pitch that changes, of which the mouth lets only some tones through. */
function sing(seconds: number, pitch: Sound, loudness: Sound, tones: readonly [hertz: number, width: number][]) {
  const samples = new Float64Array(Math.round(seconds * rate));
  // Counts the periods of the buzz so far. Adding up small parts keeps the wave unbroken while the
  // pitch changes: at 420 Hz each sample adds 420 / 16000 = 0.02625.
  let turn = 0;
  // The same noise each time, so that the files only change with this text.
  let seed = 7;
  const noise = () => {
    // The seed must not become 0, or it would stay 0. The product stays far below 2 ** 53, so the
    // remainder is exact.
    seed = (seed * 16_807) % 2_147_483_647;
    return seed / 1_073_741_823 - 1;
  };
  const buzz = samples.map((_, index) => {
    turn += pitch(index / rate) / rate;
    return (1 - 2 * (turn % 1)) * 0.8 + noise() * 0.25;
  });
  for (const [hertz, width] of tones) {
    const decay = Math.exp((-Math.PI * width) / rate);
    // Together with `decay` this makes a filter that rings at `hertz`. A greater width makes
    // `decay` smaller, so the ringing dies sooner and the tone is less sharp.
    const swing = 2 * decay * Math.cos((2 * Math.PI * hertz) / rate);
    let [last, before] = [0, 0];
    for (const [index, sample] of buzz.entries()) {
      // Both old values are read before either is replaced, so `before` gets the former `last`.
      [last, before] = [(1 - decay) * sample + swing * last - decay * decay * before, last];
      samples[index] = (samples[index] ?? 0) + last;
    }
  }
  return samples.map((sample, index) => sample * loudness(index / rate));
}

/** Rises at once and dies away. */
const burst =
  (start: number, seconds: number): Sound =>
  (now) =>
    now < start || now > start + seconds
      ? 0
      : Math.min(1, (now - start) / 0.012) * (1 - (now - start) / seconds) ** 1.5;

/**
 * Two barks, at 0 and 0.36 seconds. The remainder starts the pitch anew for the second: it climbs
 * from 180 Hz to 384 Hz within 0.04 seconds and then falls.
 */
const dog = sing(
  0.8,
  (now) => 420 - 900 * (now % 0.36) + (now % 0.36 < 0.04 ? 6000 * (now % 0.36) - 240 : 0),
  (now) => burst(0, 0.24)(now) + burst(0.36, 0.28)(now),
  [
    [650, 120],
    [1150, 160],
    [2500, 300],
  ],
);

/** A whinny trembles and falls. */
const horse = sing(
  1.7,
  (now) => (980 - 380 * now) * (1 + 0.09 * Math.sin(2 * Math.PI * 11 * now)),
  (now) => Math.min(1, now / 0.08) * Math.max(0, 1 - now / 1.7) * (0.65 + 0.35 * Math.sin(2 * Math.PI * 11 * now)),
  [
    [900, 250],
    [1700, 300],
    [3100, 500],
  ],
);

/** Three bright notes, one after another: the song is ready. */
const ready = new Float64Array(rate * 1.1).map((_, index) =>
  [523.25, 659.25, 783.99].reduce((sum, hertz, note) => {
    const now = index / rate - note * 0.13;
    // Before its start a note adds nothing; the second one begins at 0.13 seconds, the third at
    // 0.26.
    if (now < 0) return sum;
    const tone = Math.sin(2 * Math.PI * hertz * now) + 0.35 * Math.sin(4 * Math.PI * hertz * now);
    return sum + tone * Math.min(1, now / 0.01) * Math.exp(-5 * now);
  }, 0),
);

mkdirSync('public/static/sounds', { recursive: true });
for (const [name, samples] of Object.entries({ dog, horse, ready }))
  writeFileSync(`public/static/sounds/${name}.wav`, toWave(samples));

function toWave(samples: Float64Array) {
  const loudest = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
  const file = Buffer.alloc(44 + samples.length * 2);
  file.write('RIFF', 0);
  file.writeUInt32LE(36 + samples.length * 2, 4);
  file.write('WAVEfmt ', 8);
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20);
  file.writeUInt16LE(1, 22);
  file.writeUInt32LE(rate, 24);
  file.writeUInt32LE(rate * 2, 28);
  file.writeUInt16LE(2, 32);
  file.writeUInt16LE(16, 34);
  file.write('data', 36);
  file.writeUInt32LE(samples.length * 2, 40);
  // The loudest sample becomes 28000 or -28000, within the 16 bits that reach to 32767; one half
  // as loud becomes 14000.
  for (const [index, sample] of samples.entries())
    file.writeInt16LE(Math.round((sample / loudest) * 28_000), 44 + index * 2);
  return file;
}
