/*
 * Serves the list editor: its language options, saving and loading a list, word suggestions and
 * pictures. What the editor sends passes through describe for the list's own fields and through
 * storeWords for its pairs; asData goes the other way, so that a partial change can be laid over
 * what is stored. The ids of the pairs are the delicate part, since results refer to words by id.
 */
import type { LanguageOption, ListData } from '../../src/lists/editor/records.ts';
import { type SandboxApp, userOf, type Viewer, viewerOf } from '../server/request.ts';
import type { World } from '../server/world.ts';
import { ownListOf } from './lists.ts';
import { localeRecord } from './records.ts';
import { type Language, listsOf, nextListId, nextWordId, type StoredList, type StoredWord } from './store.ts';

/** The letters that a Dutch keyboard lacks. The place of a language is its id, counted from 1. */
const characters: [Language, string][] = [
  ['nl', 'éèëïöü'],
  ['en', ''],
  ['de', 'äöüß'],
  ['fr', 'àâæçéèêëîïôœùûü'],
  ['es', 'áéíñóúü¿¡'],
];
/**
 * The subject that a language stands for when a list names none itself. Languages that are missing
 * here suggest no subject.
 */
const subjectIds: Partial<Record<Language, number>> = { en: 1, fr: 2, de: 3 };
/**
 * "nl" is 1 and "fr" is 4. A language that is not in the table gives 0, as findIndex then returns
 * -1.
 */
const idOf = (language: Language) => characters.findIndex(([code]) => code === language) + 1;

const languageOptions = (viewer: Viewer): LanguageOption[] =>
  characters.map(([language, letters]) => {
    const { name, flag_code } = localeRecord(language, viewer);
    // toUpperCase turns "ß" into the two letters "SS", so its capital is given by hand. That keeps
    // both rows equally long, with each capital at the place of its small letter.
    const uppercase = [...letters].map((letter) => (letter === 'ß' ? 'ẞ' : letter.toUpperCase()));
    // The id of a locale is that of its language plus 100, so German has 3 and 103. The route that
    // loads a list's data uses the same sum, and the two must stay equal.
    return {
      id: idOf(language),
      name,
      locale: { id: 100 + idOf(language), code: language },
      country: { flag_code },
      special_characters: { lowercase: [...letters], uppercase },
      fallback: language === 'en',
    };
  });

/** Writing a list: what the editor offers, and its drafts. */
export function mountListEditor(app: SandboxApp) {
  app.get('/api/v3/list_options', (c) => {
    // Called for its check alone; the options do not depend on who the user is.
    userOf(c);
    const preset = (language: Language) => ({ language: { id: idOf(language) } });
    return c.json({
      languages: languageOptions(viewerOf(c)),
      default_locale: preset('nl'),
      subject_locale: preset('en'),
    });
  });

  app.post('/api/v3/lists', async (c) => {
    const { id: ownerId } = userOf(c);
    const { list: data } = await c.req.json<{ list: ListData }>();
    const world = c.get('world');
    // There are no former words to match, so each pair gets a new id.
    const list: StoredList = {
      ...describe(data),
      id: nextListId(world),
      ownerId,
      words: storeWords([], data, world),
      songs: [],
      updatedAt: Date.now(),
    };
    listsOf(world).push(list);
    return c.json(savedList(list));
  });
  app.patch('/api/v3/lists/:id', async (c) => {
    const list = ownListOf(c);
    const { list: changes } = await c.req.json<{ list: Partial<ListData> }>();
    // Fields that are left out of the request keep their stored value. Without words_collection
    // the stored pairs are compared with themselves and keep their ids.
    const data = { ...asData(list), ...changes };
    // Changes the stored object itself, so the world needs no replacement. describe picks its
    // fields by name, which leaves the id and the owner as they were. The former words are read
    // before they are overwritten.
    Object.assign(list, describe(data), { words: storeWords(list.words, data, c.get('world')) });
    list.updatedAt = Date.now();
    return c.json(savedList(list));
  });
  app.get('/api/v3/lists/:id/data', (c) => {
    const { languages, words, ...list } = ownListOf(c);
    // A chosen subject goes first, then the first language that has one: Dutch with German gives
    // undefined and 3, so 3.
    const subjectId = list.subjectId ?? languages.map((language) => subjectIds[language]).find(Boolean);
    return c.json({
      ...list,
      words_collection: words,
      locales: languages.map((language) => ({ id: 100 + idOf(language), language: { id: idOf(language) } })),
      subject: subjectId ? { id: subjectId } : null,
    });
  });

  app.get('/api/v3/word_suggestions/search', (c) => {
    const { from_lang: from, to_lang: to, word = '' } = c.req.query();
    const wanted = word.toLowerCase();
    const found = listsOf(c.get('world')).flatMap(({ languages, words }) =>
      words.flatMap(({ words: pair }) => {
        // A list without the wanted language gives -1, and reading a pair at -1 gives undefined,
        // not an error.
        const [source, target] = [languages.indexOf(from as Language), languages.indexOf(to as Language)];
        const text = pair[source]?.toLowerCase() ?? '';
        // Within one language this completes what is being typed: "hui" finds "huis", but "huis"
        // does not find itself. Between two languages the whole word must match, and its
        // translation is suggested.
        const isMatch = from === to ? text.startsWith(wanted) && text !== wanted : text === wanted;
        return isMatch && pair[target] ? [pair[target]] : [];
      }),
    );
    // Several lists can hold the same word, so doubles go before the five are counted.
    return c.json([...new Set(found)].slice(0, 5));
  });
  app.get('/api/v3/external_services/pixabay_images', (c) => {
    userOf(c);
    const names = ['house', 'bicycle', 'tree', 'sun', 'fish'].map((name) => `word-${name}`);
    // The same seven pictures whatever the term is, as full addresses on the server that was
    // asked.
    const found = [...names, 'art', 'music'].map((name) => new URL(`/pictures/${name}.svg`, c.req.url).href);
    // A single letter finds nothing.
    return c.json((c.req.query('term') ?? '').trim().length > 1 ? { image_urls: found } : {});
  });
}

/**
 * Turns the editor's fields into stored ones and leaves out the words, which need the former pairs
 * as well.
 */
const describe = ({ title, description, status, shared, locales, subject_id }: ListData) => ({
  title,
  description: description ?? '',
  status: status as StoredList['status'],
  shared,
  languages: locales as StoredList['languages'],
  subjectId: subject_id ?? undefined,
});

/** The reverse. */
const asData = ({ languages, subjectId, words, ...list }: StoredList): ListData => ({
  ...list,
  locales: languages,
  subject_id: subjectId ?? null,
  words_collection: words,
});

/** A pair keeps its results, also when one of its two words is corrected. */
function storeWords(former: StoredWord[], { words_collection }: ListData, world: World): StoredWord[] {
  // A copy, because take removes from it and the list's own words must stay intact.
  const others = [...former];
  // Hands out the id of the first match and removes that pair, so that no id goes to two pairs.
  const take = (isSame: (word: StoredWord) => boolean) => {
    const place = others.findIndex(isSame);
    return place < 0 ? undefined : others.splice(place, 1)[0]?.id;
  };
  // First those that stay as they are: none of them is taken for the former text of another.
  const unchanged = words_collection.map(({ words: pair }) =>
    take(({ words }) => words.every((word, side) => word === pair[side])),
  );
  // For a changed pair, one equal word on the same side is enough. If "huis, house" had id 7 and
  // now reads "huis, home", it keeps 7. Empty words do not count as equal, and a pair that matches
  // nothing gets a new id.
  return words_collection.map(({ words: [first, second], image_url }, index) => ({
    id:
      unchanged[index] ??
      take(({ words }) => words.some((word, side) => word && word === [first, second][side])) ??
      nextWordId(world),
    words: [first, second],
    image_url,
  }));
}

/**
 * Sends the words back with their ids, from which the editor can learn those of new pairs.
 */
const savedList = ({ id, title, words }: StoredList) => ({ id, title, words_collection: words });
