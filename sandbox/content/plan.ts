/* What the school teaches. Everything is named here once, and linked by these names in curriculum.ts. */

/** Name in English and Dutch, the name of its pictures, and the code of a language. */
export const subjects: [english: string, dutch: string, picture: string, locale?: string][] = [
  ['English', 'Engels', 'en', 'en'],
  ['French', 'Frans', 'fr', 'fr'],
  ['German', 'Duits', 'de', 'de'],
  ['Biology', 'Biologie', 'biology'],
  ['History', 'Geschiedenis', 'history'],
  ['Mathematics', 'Wiskunde', 'math'],
  ['Geography', 'Aardrijkskunde', 'geography'],
  ['Physics', 'Natuurkunde', 'physics'],
  ['Chemistry', 'Scheikunde', 'chemistry'],
  ['Economics', 'Economie', 'economics'],
  ['Spanish', 'Spaans', 'es', 'es'],
  ['Dutch', 'Nederlands', 'nl', 'nl'],
  ['Latin', 'Latijn', 'latin', 'la'],
  ['Music', 'Muziek', 'music'],
  ['Another subject', 'Een ander vak', 'art'],
];

/** Subject, category, part, topics. Each topic builds on those before it in its part. */
export const topics: Record<string, Record<string, Record<string, string[]>>> = {
  English: {
    'Reading and writing': {
      Texts: ['Skimming a text', 'Signal words', 'Understanding announcements'],
      Letters: ['An informal e-mail', 'A letter of complaint', 'Punctuation'],
    },
    Grammar: {
      'Words in their place': ['Word order', 'A, an or the', 'Some and any'],
      Tenses: [
        'The present simple',
        'The present continuous',
        'The past simple',
        'The present perfect',
        'Past simple or present perfect? How to choose the right tense in a story about something that happened to you',
        'Talking about the future',
      ],
    },
    Speaking: { 'On the way': ['Ordering in a restaurant', 'Asking the way', 'Travelling by train'] },
  },
  French: {
    Grammaire: { 'Les verbes': ['Avoir et être', 'Le passé composé'], 'Les articles': ['Du, de la, des'] },
    Vocabulaire: { 'En ville': ['Au marché', 'À la gare'] },
  },
  German: {
    Grammatik: {
      Fälle: ['Der, die, das', 'Nominativ und Akkusativ', 'Dativ'],
      Verben: ['Trennbare Verben', 'Das Perfekt'],
    },
  },
  Biology: {
    Plants: { 'How plants live': ['Roots and stems', 'Photosynthesis', 'From flower to fruit'] },
    'The human body': {
      'Blood and air': ['Heart and blood vessels', 'Breathing'],
      Food: ['Teeth', 'Digestion', 'Enzymes'],
    },
    'Cells and genes': { Cells: ['The parts of a cell', 'Cell division'], Heredity: ['DNA and genes', 'Family trees'] },
  },
  History: {
    Antiquity: {
      Beginnings: ['Hunters and farmers', 'The first cities'],
      'Greece and Rome': ['Life in a Greek polis', 'The Roman army'],
    },
    'The modern age': {
      Revolutions: ['The printing press', 'The French Revolution', 'The Industrial Revolution'],
      'The twentieth century': ['The First World War', 'The Cold War'],
    },
  },
  Mathematics: {
    Numbers: { 'Parts of a whole': ['Fractions', 'Percentages', 'Powers and roots'] },
    Algebra: {
      Equations: ['Linear equations', 'Quadratic equations'],
      Graphs: ['Lines', 'Parabolas'],
    },
    Geometry: { Triangles: ['The theorem of Pythagoras', 'Similar triangles'], Circles: ['Circumference and area'] },
    Statistics: { Data: ['Mean, median and mode'], Chance: ['Probability trees'] },
  },
  Geography: {
    Water: { 'Rivers and sea': ['The water cycle', 'Rivers', 'Dykes and polders'] },
    Earth: { 'Plates in motion': ['Earthquakes', 'Volcanoes'], Climate: ['Climate zones', 'Weather maps'] },
    People: { Cities: ['Why cities grow'], Migration: ['Leaving and arriving'] },
  },
  Physics: { Forces: { Motion: ['Speed', 'The laws of Newton'] }, Electricity: { Circuits: ['Current and voltage'] } },
};

/** A title, and its paragraphs with their topics. A chapter may lack a title, and a paragraph topics. */
type ChapterPlan = [title: string | null, paragraphs?: Record<string, string[]>];

/**
 * A method is tied to the rest of the plan by text alone. Each topic in its chapters must be
 * spelled exactly as in the topics of its subject, accents and punctuation included. To the
 * compiler these are plain strings, so a typing error still compiles. Years are given once for the
 * whole method: the first entry has three levels, three editions and three years, and this type
 * has no place for chapters that belong to one level or edition only.
 */
interface MethodPlan {
  /**
   * Tells methods apart, which the subject cannot do, since the first two entries are both for
   * English. Keep names different from each other. They may be long: the last entry has more than
   * a hundred characters and there is no short form beside it, so whatever shows a name must cope
   * with that as well as with two or three words.
   */
  name: string;
  /**
   * Written out again in each entry, as there is no list of publishers to refer to. Every
   * publisher here has at least two methods, and always for different subjects. A new spelling
   * must therefore go into all of its entries, or code that compares these texts will see two
   * publishers.
   */
  publisher: string;
  /**
   * The English name, so the first column of subjects and not the Dutch one. The same word is the
   * key into topics. Not every subject has topics: Chemistry and Music, for example, are in
   * subjects but have no key there, so a method for one of them needs its topics added first.
   */
  subject: string;
  /**
   * Where it is given, it is "book-" and the picture name of the subject: Mathematics has the
   * picture "math" and the cover "book-math". It is written out and not derived, so a picture
   * renamed in subjects does not change it here. The second and the last method have none, so code
   * that reads this must expect undefined.
   */
  cover?: string;
  /**
   * Each string is one level, also when it has a slash: "havo/vwo" is a single level here, next to
   * "havo" and "vwo", which occur on their own as well. Do not split at the slash. The method for
   * Mathematics lists "havo/vwo" and "vwo", and splitting would give it "vwo" twice.
   */
  levels: string[];
  /** The newest has topics and explanations, those before only lists. */
  editions: number[];
  /**
   * Pairs in an array keep the order in which they are written: the first method has year 2 before
   * 1 and 3. A record with years as keys would put them in rising order. Paragraphs are keys of a
   * record, so two in one chapter cannot share a name. They keep their written order too, unless a
   * name is a whole number: a paragraph called "1914" would move to the front.
   */
  years: [year: number, chapters: ChapterPlan[]][];
}

/**
 * Chapter titles are also used outside the plan: pastExercises.ts looks up "At the table" and
 * "Plants" by title and takes the first match, so renaming one, or adding a second with the same
 * title, can change what was practised there. A topic may return in several chapters and years, as
 * "The present simple" does. Expect gaps as well: the last chapter of year 2 in the first method
 * has null for a title, and "Research of your own" has an empty list of topics.
 */
export const methods: MethodPlan[] = [
  {
    name: 'Word by Word',
    publisher: 'Morgenrood',
    subject: 'English',
    cover: 'book-en',
    levels: ['havo/vwo', 'vmbo-t', 'vwo'],
    editions: [4, 3, 2],
    years: [
      [
        2,
        [
          [
            'Meeting people',
            { 'Who are you?': ['The present simple', 'Word order'], 'Keep in touch': ['An informal e-mail'] },
          ],
          [
            'In town',
            {
              'Left, right, straight on': ['Asking the way'],
              'What is going on?': ['The present continuous', 'A, an or the'],
            },
          ],
          [
            'Travelling',
            {
              Tickets: ['Travelling by train', 'Understanding announcements'],
              'On time': ['Talking about the future'],
            },
          ],
          [
            'Something went wrong',
            { Complaints: ['A letter of complaint', 'Punctuation'], Excuses: ['The present perfect'] },
          ],
          [
            'At the table',
            {
              'The menu': ['Ordering in a restaurant', 'Some and any'],
              'Yesterday’s dinner': [
                'The past simple',
                'Past simple or present perfect? How to choose the right tense in a story about something that happened to you',
              ],
              'Read and talk': ['Skimming a text', 'Signal words'],
            },
          ],
          [null, { Revision: ['The present simple', 'The past simple', 'The present perfect'] }],
        ],
      ],
      [
        1,
        [
          ['Hello!', { 'My name is': ['The present simple'], 'My day': ['Word order'] }],
          ['My family', { 'At home': ['A, an or the'] }],
          ['My school', { 'In the classroom': ['The present continuous', 'Some and any'] }],
        ],
      ],
      [
        3,
        [
          [
            'News',
            { Headlines: ['Skimming a text', 'Signal words'], Reports: ['The past simple', 'The present perfect'] },
          ],
          ['Work', { 'A letter that works': ['An informal e-mail', 'A letter of complaint'] }],
          ['The future', { 'Big plans': ['Talking about the future'] }],
        ],
      ],
    ],
  },
  {
    name: 'Open Windows',
    publisher: 'Windroos',
    subject: 'English',
    levels: ['havo', 'vwo'],
    editions: [2],
    years: [
      [
        4,
        [
          ['Stories', { 'Once upon a time': ['The past simple'] }],
          ['Opinions', { Essays: ['Signal words', 'Punctuation'] }],
        ],
      ],
    ],
  },
  {
    name: 'Bonjour la classe',
    publisher: 'Morgenrood',
    subject: 'French',
    cover: 'book-fr',
    levels: ['havo/vwo'],
    editions: [3, 2],
    years: [
      [
        1,
        [
          ['Salut !', { Présentations: ['Avoir et être'] }],
          ['Au marché', { 'Je voudrais …': ['Au marché', 'Du, de la, des'] }],
          ['En vacances', { 'Le voyage': ['À la gare', 'Le passé composé'] }],
        ],
      ],
    ],
  },
  {
    name: 'Schritt für Schritt',
    publisher: 'Windroos',
    subject: 'German',
    cover: 'book-de',
    levels: ['havo/vwo', 'vmbo-t'],
    editions: [5],
    years: [
      [
        3,
        [
          ['Familie und Freunde', { 'Wer ist das?': ['Der, die, das', 'Nominativ und Akkusativ'] }],
          ['Unterwegs', { 'Mit dem Zug': ['Dativ', 'Trennbare Verben'], Gestern: ['Das Perfekt'] }],
        ],
      ],
    ],
  },
  {
    name: 'Leven in beeld',
    publisher: 'Havik & Co',
    subject: 'Biology',
    cover: 'book-biology',
    levels: ['havo/vwo', 'vmbo-t'],
    editions: [2, 1],
    years: [
      [
        2,
        [
          [
            'Plants',
            { 'Under the ground': ['Roots and stems'], 'In the sun': ['Photosynthesis', 'From flower to fruit'] },
          ],
          ['Blood and air', { 'Round and round': ['Heart and blood vessels'], 'In and out': ['Breathing'] }],
          ['Food', { 'A long way': ['Teeth', 'Digestion', 'Enzymes'] }],
        ],
      ],
      [
        3,
        [
          ['Cells', { 'Small rooms': ['The parts of a cell', 'Cell division'] }],
          ['Heredity', { 'Why you look like you': ['DNA and genes', 'Family trees'], 'Research of your own': [] }],
        ],
      ],
    ],
  },
  {
    name: 'Sporen van toen',
    publisher: 'Havik & Co',
    subject: 'History',
    cover: 'book-history',
    levels: ['havo/vwo'],
    editions: [1],
    years: [
      [
        1,
        [
          ['Hunters, farmers, citizens', { 'Before writing': ['Hunters and farmers', 'The first cities'] }],
          ['Greece and Rome', { Greece: ['Life in a Greek polis'], Rome: ['The Roman army'] }],
        ],
      ],
      [
        3,
        [
          [
            'Revolutions',
            { Ideas: ['The printing press', 'The French Revolution'], Steam: ['The Industrial Revolution'] },
          ],
          ['War and peace', { 'Two wars': ['The First World War'], 'East and West': ['The Cold War'] }],
        ],
      ],
    ],
  },
  {
    name: 'Wortel en breuk',
    publisher: 'Stapelwolk',
    subject: 'Mathematics',
    cover: 'book-math',
    levels: ['havo/vwo', 'vwo'],
    editions: [12, 11],
    years: [
      [
        2,
        [
          ['Numbers', { 'Parts of a whole': ['Fractions', 'Percentages'], Roots: ['Powers and roots'] }],
          ['Equations', { Balance: ['Linear equations', 'Lines'], 'The square': ['Quadratic equations', 'Parabolas'] }],
          ['Triangles', { 'The long side': ['The theorem of Pythagoras'], 'Big and small': ['Similar triangles'] }],
          ['Data', { 'In the middle': ['Mean, median and mode'], Chance: ['Probability trees'] }],
        ],
      ],
    ],
  },
  {
    name: 'Boven en onder water',
    publisher: 'Stapelwolk',
    subject: 'Geography',
    cover: 'book-geography',
    levels: ['havo/vwo'],
    editions: [3],
    years: [
      [
        2,
        [
          ['Water', { 'From sea to sea': ['The water cycle', 'Rivers'], 'Dry feet': ['Dykes and polders'] }],
          ['The restless earth', { 'Plates in motion': ['Earthquakes', 'Volcanoes'] }],
          ['People on the move', { 'To the city': ['Why cities grow', 'Leaving and arriving'] }],
        ],
      ],
    ],
  },
  {
    name: 'Natuur en techniek in de klas, het lab en de werkplaats: het complete leer- en werkboek voor de onderbouw',
    publisher: 'Stapelwolk',
    subject: 'Physics',
    levels: ['vmbo-t'],
    editions: [1],
    years: [[1, [['Motion', { 'How fast?': ['Speed'] }]]]],
  },
];

/** Subjects with exams, and their variants where there are several. */
export const exams: [subject: string, variants?: string[]][] = [
  ['Geography'],
  ['English'],
  ['Biology'],
  ['History'],
  ['Mathematics', ['A', 'B']],
];
