/*
 * Turns a list of words into a song with timed lyrics, pictures and a tune that can be played. The
 * routes share one map of songs by id, which they take from the world of the request. A song
 * enters it when one is generated, or when somebody first asks for a song that a word list names.
 * The address of the music carries the length in seconds, and the tune is computed from that
 * number on each request, so no sound is stored.
 */
import type { SongRequest, StudySong } from '../../src/tutoring/songs/records.ts';
import { listsOf } from '../lists/store.ts';
import { sendInParts } from '../server/files.ts';
import { refuse, type SandboxApp, userOf } from '../server/request.ts';
import { stateOf } from '../server/world.ts';

/**
 * The melody is eight notes of half a second, so it comes round exactly once in every line.
 */
const lineSeconds = 4;
const introSeconds = 4;
const songsOf = stateOf(() => new Map<number, StudySong>());

/** Every word gets a line of its own. */
function compose(id: number, { list_id, words }: SongRequest): StudySong {
  // With three words the lines run from 4 to 8, 8 to 12 and 12 to 16, and both the duration and
  // the music address say 16. These sums have to change together, or the tune ends before or after
  // the lyrics.
  return {
    id,
    list_id,
    song_title: `The song of ${words[0]}`,
    cover_image_url: '/pictures/song.svg',
    word_images: Object.fromEntries(words.map((word, index) => [word, pictureOf(word, index)])),
    lyrics: words.map((word, index) => ({
      text: `${['Sing along with', 'Never forget', 'I am dreaming of'][index % 3]} <em>${word}</em>`,
      start: introSeconds + index * lineSeconds,
      end: introSeconds + (index + 1) * lineSeconds,
    })),
    music_file_url: `/sandbox/songs/${introSeconds + words.length * lineSeconds}.wav`,
    duration: introSeconds + words.length * lineSeconds,
    can_be_favorited: true,
  };
}

function pictureOf(word: string, index: number) {
  // The first name in this order wins: 'sunfish' gets the fish, not the sun. Words without a
  // drawing alternate between two general pictures by their place.
  const drawn = ['bicycle', 'fish', 'house', 'sun', 'tree'].find((name) => word.includes(name));
  return `/pictures/${drawn ? `word-${drawn}` : index % 2 ? 'song-2' : 'song'}.svg`;
}

/** Songs that are made out of words, with a tune of their length. */
export function mountSongs(app: SandboxApp) {
  app.post('/lyrics/generate-lyrics', async (c) => {
    userOf(c);
    const songs = songsOf(c.get('world'));
    const song = compose(100 + songs.size, await c.req.json());
    songs.set(Number(song.id), song);
    return c.json(song);
  });
  app.get('/api/v3/public/rell_ix/:id', (c) => {
    const id = Number(c.req.param('id'));
    const songs = songsOf(c.get('world'));
    const list = listsOf(c.get('world')).find((list) => list.songs.some((song) => song.id === id));
    // A song that only a word list knows is composed once, from the first word of at most eight
    // entries, and keeps the title from the list.
    if (!songs.has(id) && list) {
      const words = list.words.slice(0, 8).map(({ words }) => words[0] ?? '');
      const song_title = list.songs.find((song) => song.id === id)?.title;
      songs.set(id, { ...compose(id, { list_id: list.id, words }), song_title });
    }
    const song = songs.get(id);
    if (!song) return refuse(404, { error: 'There is no such song' });
    return c.json({ rell_ix_song: { ...song, is_favorite: list !== undefined }, no_index: false });
  });
  app.post('/api/v3/rell_ix/:id/favorite_song', (c) => {
    const song = songsOf(c.get('world')).get(Number(c.req.param('id')));
    const list = listsOf(c.get('world')).find(({ id }) => id === song?.list_id);
    if (!song || !list) return refuse(404, { error: 'There is no such song' });
    const { song_title: title = '', duration = 0, cover_image_url } = song;
    // The song counts as a favorite from now on, because the route above looks for its id in the
    // lists.
    list.songs.push({ id: Number(song.id), title, duration, cover_picture_url: cover_image_url ?? undefined });
    return c.body(null, 204);
  });
  app.get('/sandbox/songs/:seconds{\\d+\\.wav}', (c) =>
    sendInParts(c, playTune(Number.parseInt(c.req.param('seconds'), 10)), 'audio/wav'),
  );
}

const rate = 8000;
const melody = [262, 330, 392, 330, 349, 440, 392, 0];

/** Half a second a note, in 8 bits. */
function playTune(seconds: number) {
  const length = rate * seconds;
  const file = Buffer.alloc(44 + length);
  file.write('RIFF', 0);
  // A WAV file states its size without the first 8 bytes, so that is the other 36 of the header
  // and the samples.
  file.writeUInt32LE(36 + length, 4);
  file.write('WAVEfmt ', 8);
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20);
  file.writeUInt16LE(1, 22);
  file.writeUInt32LE(rate, 24);
  file.writeUInt32LE(rate, 28);
  file.writeUInt16LE(1, 32);
  file.writeUInt16LE(8, 34);
  file.write('data', 36);
  file.writeUInt32LE(length, 40);
  for (let index = 0; index < length; index++) {
    const now = index / rate;
    const hertz = melody[Math.floor(now * 2) % melody.length] ?? 0;
    // Samples of 8 bits are unsigned, with silence at 128. Each note fades to about a seventh
    // before the next one starts; at 1.25 seconds the third note, 392, is sounding.
    file[44 + index] = 128 + Math.round(40 * Math.sin(2 * Math.PI * hertz * now) * Math.exp(-4 * (now % 0.5)));
  }
  return new Uint8Array(file);
}
