/**
 * Holds the fixed texts that fill the community at the start, and the wording of its ranks and of
 * the reasons for a report. communityStore.ts walks through the questions in order and derives
 * numbers and times from their places, so adding or moving an entry renumbers others. People,
 * subjects and topics are given by name and looked up there, which means that the spelling has to
 * match exactly.
 */
export interface AnswerPlan {
  /** A username. */
  by: string;
  text: string;
  /**
   * Starts at 0 when left out. Likes given later have a set of their own in the stored answer.
   */
  votes?: number;
  isCorrect?: boolean;
}
/**
 * What is left out here gets its value in the store: no answers becomes an empty list, and no
 * picture an empty list of attachments.
 */
interface QuestionPlan {
  by: string;
  /**
   * Compared with the English name of a subject. Without a match the question lands in the first
   * subject of the curriculum.
   */
  subject: string;
  /**
   * Looked up by title alone, whatever the subject is, and left undefined when no topic has that
   * title.
   */
  topic?: string;
  text: string;
  /**
   * A bare name without folder or extension: illustration-math becomes
   * /pictures/illustration-math.svg.
   */
  picture?: string;
  isPinned?: boolean;
  isClosed?: boolean;
  /**
   * The order counts: the first answer is dated one hour after the question, the second two hours.
   * Numbers follow it as well, so the answers to question 14 are 1400, 1401 and 1402.
   */
  answers?: AnswerPlan[];
}

/** What the school asks and answers, newest first. */
export const questions: QuestionPlan[] = [
  {
    by: 'jasper',
    subject: 'Another subject',
    text: 'How do I ask a question that gets a good answer?\n\nTell what you have tried already, and add a picture of the exercise.',
    isPinned: true,
    isClosed: true,
    answers: [{ by: 'sara', text: 'And say which book and chapter it is!', votes: 14 }],
  },
  {
    by: 'emma',
    subject: 'Mathematics',
    topic: 'Quadratic equations',
    text: 'Why are there two solutions?\n\nI get x² = 9, so x = 3. The book says there is another one. Where does it come from?',
    picture: 'illustration-math',
    answers: [
      {
        by: 'jasper',
        text: '<p>Try it: what is (−3) × (−3)? A square forgets the sign, so you have to ask for <strong>both</strong> numbers.</p>',
        votes: 8,
      },
      { by: 'daan', text: 'Because −3 times −3 is 9 as well.', votes: 5, isCorrect: true },
      { by: 'bo', text: 'You forgot the ± :)', votes: 1 },
    ],
  },
  {
    by: 'sem',
    subject: 'English',
    topic: 'The past simple',
    text: '"I have seen him yesterday" is wrong, says my teacher. But it is over, so why?',
    answers: [
      {
        by: 'emma',
        text: 'Yesterday tells when, so you need the past simple: I saw him yesterday.',
        votes: 12,
        isCorrect: true,
      },
      { by: 'roos', text: 'With yesterday always the past simple. I learned it like that.', votes: 2 },
    ],
  },
  { by: 'lina', subject: 'Biology', topic: 'Photosynthesis', text: 'Do plants breathe at night?' },
  {
    by: 'finn',
    subject: 'History',
    text: 'Can somebody explain in simple words what caused the First World War? I have read the paragraph three times and there are so many treaties, names and countries in it that I do not know any more who was on whose side.',
    answers: [
      {
        by: 'thijs',
        text: 'Everybody had promised to help somebody else. So when two began, all had to join.',
        votes: 21,
        isCorrect: true,
      },
    ],
  },
  {
    by: 'emma',
    subject: 'French',
    topic: 'Le passé composé',
    text: 'Avoir or être with "monter"?',
    answers: [{ by: 'yasmin', text: 'Être, unless there is an object: elle a monté la valise.', votes: 4 }],
  },
  {
    by: 'nina',
    subject: 'Geography',
    topic: 'Rivers',
    text: 'What is the difference between a delta and an estuary?',
    answers: [{ by: 'sem', text: 'A delta has many mouths, an estuary one wide one.', votes: 6 }],
  },
  {
    by: 'isa',
    subject: 'Mathematics',
    topic: 'Fractions',
    text: 'Dividing by a fraction makes the number bigger. How can that be?',
    answers: [{ by: 'jasper', text: '<p>How many half pizzas are there in 3 pizzas?</p>', votes: 30 }],
  },
  {
    by: 'levi',
    subject: 'German',
    topic: 'Dativ',
    text: 'Is there a trick to remember the prepositions with Dativ?',
    answers: [{ by: 'fenna', text: 'Sing them: aus, bei, mit, nach, seit, von, zu!', votes: 17 }],
  },
  { by: 'roos', subject: 'Biology', topic: 'Digestion', text: 'Why does the stomach not digest itself?' },
  {
    by: 'mohamed',
    subject: 'Physics',
    topic: 'Speed',
    text: 'How do I get from m/s to km/h again?',
    answers: [{ by: 'finn', text: 'Times 3.6', votes: 9, isCorrect: true }],
  },
  {
    by: 'sara',
    subject: 'English',
    text: 'Which book should I read for my list? It should not be too long.',
    answers: [{ by: 'noor', text: 'Tell me what you liked last, and I will think of one.', votes: 3 }],
  },
  { by: 'bram', subject: 'Chemistry', text: 'What is a mole, and why is it such a strange number?' },
  {
    by: 'zoë',
    subject: 'History',
    topic: 'The Cold War',
    text: 'Did East Germans know what life in the West was like?',
    answers: [{ by: 'emma', text: 'Many could watch West German television.', votes: 7 }],
  },
];

/**
 * Each entry is a name, a number and a text, with the numbers rising from 0 to 500; keep that
 * order when adding one. The const assertion keeps them as fixed tuples, so that the second
 * element has the type of a number and not of a string or number.
 */
export const ranks = [
  ['Beginner', 0, 'You have found your way here. Answer a question, and you are on your way up.'],
  ['Helper', 25, 'Others are glad that you are here.'],
  ['Explainer', 100, 'You can say difficult things in easy words.'],
  ['Professor', 500, 'Hardly anybody knows as much, and shares it.'],
] as const;

/**
 * Just the wordings to choose from. The keys in reportsOf consist of user, kind and id, and have
 * no room for a reason.
 */
export const reasons = ['It is rude', 'It is not about school', 'It is advertising', 'It tells personal things'];
