/*
 * Builds what the practice page needs to know about a run: the starting configuration, the
 * sections of settings with their possible values, and the words with their languages. The two
 * sides of a list are named by sidesOf throughout, so the locales in a configuration match the
 * keys under which describeLists stores the words. Labels and names follow the language of the
 * viewer, while the configuration itself holds plain codes and values. Nothing is stored here; the
 * callers keep the configuration.
 */
import type { AllConfiguration, ConfigurationSection, WordListExercise } from '../../src/practice/records.ts';
import { localeRecord } from '../lists/records.ts';
import { type Language, learntSideOf, listsOf, type StoredList } from '../lists/store.ts';
import { type Viewer, wordFor } from '../server/request.ts';

type ModeCode = WordListExercise['exercise_type_code'];

/** The names of the two sides of a list: its languages or, when both are the same, term and definition. */
const sidesOf = ([first, second]: StoredList['languages']): [string, string] =>
  first === second ? ['term', 'definition'] : [first, second];

/**
 * Settings of a new run. The values are starting points which the client can replace later; those
 * with a fixed choice, such as num_rounds and flash_word_speed, start on a value that
 * describeConfiguration offers.
 */
export function createConfiguration(languages: StoredList['languages'], code: ModeCode): AllConfiguration {
  const [first, second] = sidesOf(languages);
  const answer_subject_index = learntSideOf(languages);
  // The answer is asked in the side being learnt. For languages nl and en with learnt side 1, the
  // question is in nl and the answer in en; with side 0 they change places. When both languages
  // are equal, the same choice is made between term and definition.
  const [question_locale, answer_locale] = answer_subject_index ? [first, second] : [second, first];
  return {
    question_locale,
    answer_locale,
    question_subject_index: null,
    answer_subject_index,
    mixed: false,
    num_rounds: 1,
    flash_word_speed: 3000,
    stop_timer: false,
    repeat: false,
    dont_know_answer: true,
    is_right_answer: false,
    auto_speak_question: false,
    auto_speak_answer: false,
    punctuation_marks: true,
    capitals: false,
    punctuation: false,
    diacritics: false,
    shuffle: false,
    ...(code === 'learn' && {
      learn_flash_cards: true,
      learn_multiple_choice: true,
      learn_hints: true,
      learn_test: true,
    }),
  };
}

/** Labels of the settings, in English and Dutch. */
const labels: Partial<Record<keyof AllConfiguration, [string, string]>> = {
  answer_locale: ['Answer in', 'Antwoord in'],
  mixed: ['Both directions', 'Beide richtingen'],
  num_rounds: ['Repeat the questions', 'Herhaal de vragen'],
  flash_word_speed: ['Show next question after', 'Toon volgende vraag na'],
  learn_flash_cards: ['Flash cards', 'Flitskaarten'],
  learn_multiple_choice: ['Multiple choice', 'Meerkeuze'],
  learn_hints: ['Hints', 'Hints'],
  learn_test: ['Full word', 'Hele woord'],
  capitals: ['Capitals', 'Hoofdletters'],
  punctuation: ['Punctuation', 'Leestekens'],
  diacritics: ['Accents', 'Accenten'],
  stop_timer: ['Go to the next question myself', 'Zelf naar de volgende vraag'],
  repeat: ['Repeat until everything is correct', 'Herhaal tot alles goed is'],
  shuffle: ['Shuffle the words', 'Woorden door elkaar'],
  dont_know_answer: ['"I don\'t know" button', 'Knop "Weet ik niet"'],
  is_right_answer: ['Count a wrong answer as correct', 'Fout antwoord goed rekenen'],
  auto_speak_question: ['Speak the question', 'Spreek de vraag uit'],
  auto_speak_answer: ['Speak the answer', 'Spreek het antwoord uit'],
  punctuation_marks: ['Keyboard of special characters', 'Toetsenbord met speciale tekens'],
};

/**
 * Describes the settings as sections for the page. The current values are not included, since the
 * page gets the whole configuration beside this description.
 */
export function describeConfiguration(
  code: ModeCode,
  { answer_locale, question_locale }: AllConfiguration,
  viewer: Viewer,
): ConfigurationSection[] {
  // Binds the viewer, so that the labels below need just their English and Dutch texts.
  const word = (english: string, dutch: string) => wordFor(viewer, english, dutch);
  // Settings that are more than a switch. The two locales come from the configuration itself, so
  // both sides can be chosen whichever of them is the answer at the moment.
  const values: Partial<Record<keyof AllConfiguration, (string | number)[]>> = {
    answer_locale: [question_locale, answer_locale],
    num_rounds: [1, 2, 3, 4],
    flash_word_speed: [1000, 1500, 3000, 5000],
  };
  // A key without an entry in values becomes a switch with true and false, and one without a label
  // shows its own key as its name. A new setting that takes other values therefore needs an entry
  // in values.
  const settings = (...keys: (keyof AllConfiguration)[]) =>
    keys.map((key) => ({
      key,
      name: word(...(labels[key] ?? [key, key])),
      possible_values: values[key] ?? [true, false],
    }));
  // The section with question types is sent for other modes too, but marked as hidden; its
  // settings get a value from createConfiguration only in the learn mode.
  const section = (key: string, name: string, subtext: string, ...keys: (keyof AllConfiguration)[]) => ({
    key,
    name,
    subtext,
    hidden: key === 'learning' && code !== 'learn',
    settings: settings(...keys),
  });
  // In the learn mode num_rounds is filtered out below, which leaves three general settings
  // instead of four.
  const general = ['answer_locale', 'mixed', 'num_rounds', 'flash_word_speed'] as const;
  return [
    section(
      'general',
      word('Answers', 'Antwoorden'),
      '',
      ...general.filter((key) => code !== 'learn' || key !== 'num_rounds'),
    ),
    section(
      'learning',
      word('Question types', 'Soorten vragen'),
      word('A word goes through all of them.', 'Een woord doorloopt ze allemaal.'),
      'learn_flash_cards',
      'learn_multiple_choice',
      'learn_hints',
      'learn_test',
    ),
    section(
      'checking',
      word('Checking', 'Nakijken'),
      word('What counts when an answer is checked.', 'Wat meetelt als een antwoord wordt nagekeken.'),
      'capitals',
      'punctuation',
      'diacritics',
    ),
    section(
      'practice',
      word('Practice', 'Oefenen'),
      '',
      'stop_timer',
      'repeat',
      'shuffle',
      'dont_know_answer',
      'is_right_answer',
      'auto_speak_question',
      'auto_speak_answer',
      'punctuation_marks',
    ),
  ];
}

/**
 * Returns undefined for a language code, and describeLists then falls back on the name of the
 * language.
 */
function nameOfSide(side: string, viewer: Viewer) {
  if (side === 'term') return wordFor(viewer, 'Term', 'Begrip');
  if (side === 'definition') return wordFor(viewer, 'Meaning', 'Betekenis');
}

/**
 * Lowercase forms only; capitals are derived in describeLists. The Record type demands an entry
 * for each Language, so a new language has to be added here as well.
 */
const specialCharacters: Record<Language, string> = {
  nl: 'áéèëïóöü',
  en: 'éèï',
  de: 'äöüß',
  fr: 'àâçéèêëîïôùûœ',
  es: 'áéíñóúü¿¡',
};

/** The words of a run, and what the practice page has to know about their languages. */
export function describeLists(listIds: number[], selectedWords: string[][], viewer: Viewer) {
  // Keeps the order of listIds and drops ids for which no list is found, so a run still opens when
  // one of its lists is gone.
  const lists = listIds.flatMap((listId) => listsOf(viewer.world).find(({ id }) => id === listId) ?? []);
  // Words are matched by their text and not by id. Both texts have to be equal and in the same
  // order; the line break between them keeps "a b" with "c" apart from "a" with "b c". A pair that
  // was edited after the run began no longer matches.
  const isSelected = (pair: string[]) =>
    !selectedWords.length || selectedWords.some((selected) => selected.join('\n') === pair.join('\n'));
  const list_languages: WordListExercise['list_languages'] = {};
  const special_characters: WordListExercise['special_characters'] = {};
  for (const { id, languages } of lists)
    list_languages[id] = languages.map((language, index) => {
      // The name of the side at this position: the language code, or term and definition when the
      // two languages are equal.
      const locale = sidesOf(languages)[index] ?? language;
      const characters = [...specialCharacters[language]];
      // Some letters have no single capital: ß becomes SS, which is two long and is dropped, so
      // German has four lowercase characters and three capitals. Signs such as ¿ stay the same and
      // are kept in both rows.
      const uppercase = characters
        .map((character) => character.toLocaleUpperCase())
        .filter((text) => text.length === 1);
      special_characters[locale] = { lowercase: characters, uppercase };
      // The flag falls back on the language code when the record has none.
      const { name, code, flag_code = language } = localeRecord(language, viewer);
      return { locale, name: nameOfSide(locale, viewer) ?? name, code, flag_code };
    });
  // All lists end up in one flat array, and list_id tells where a word came from. The filter uses
  // the stored pair, before its texts are divided over the two sides.
  const words = lists.flatMap(({ id: list_id, languages, words: pairs }) =>
    pairs
      .filter((pair) => isSelected(pair.words))
      .map(({ id, words: [first, second], image_url }) => {
        const [firstSide, secondSide] = sidesOf(languages);
        // The keys must differ. With nl on both sides and the language as the key, the second text
        // would overwrite the first, which is why such lists use term and definition.
        return { id, list_id, image_url, data: { [firstSide]: first, [secondSide]: second } };
      }),
  );
  // True as soon as one of the lists has the same language on both sides, even if the others do
  // not.
  const combined = lists.some(({ languages: [first, second] }) => first === second);
  return { words, list_languages, special_characters, combined };
}
