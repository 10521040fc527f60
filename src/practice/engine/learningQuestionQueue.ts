import { EXERCISE_TYPE_CODES, type ExerciseTypeCode } from '../../core/constants.ts';
import type { AllConfiguration, LogicParameters, RunWord, WordQueue, WordQueueItem } from '../records.ts';
import { ExerciseConfig } from './exerciseConfig.ts';
import { reverse } from './freshQueue.ts';
import { bringToFront, countMatchingItems, drawReinsertPosition, reinsert } from './itemOrder.ts';
import { type Random, shuffle } from './random.ts';
import { getWordDirection } from './wordDirection.ts';

/**
 * The order of the learn mode: a few words at a time, each through all its cards.
 *
 *                                    last card passed
 *     words ──► block ──► in progress ──┬──────────────────────────► learned
 *                           ▲           │                               ▲
 *                           ├───────────┤ passed: the next card         │ passed
 *                           │           │                               │
 *                           └───────────┤ wrong: the same card again    │
 *                                       │                               │
 *                                       └─ last card wrong with `repeat`: also to the final list
 *
 * Cards come back behind the others in progress. In a mixed run the last card comes once more the other way round.
 * The words of a block get their first card in batches, each when the cards of a round are through, and one whenever
 * a word has passed its last card. The next block begins when nothing is in progress; after the last one the final
 * list is asked.
 *
 * Which block is under way and how many words are learned follow from the lists: a word in none of them is learned.
 */
export interface LearningQuestionQueue {
  exerciseTypeCode: 'learn';
  config: ExerciseConfig;
  logicParameters: LogicParameters;
  words: RunWord[];
  /** Not yet drawn into a block. */
  wordsCollection: RunWord[];
  /** In the block, but without a card so far. */
  blockWords: RunWord[];
  inProgress: WordQueueItem[];
  finalQuestions: WordQueueItem[];
}

export interface LearnRun {
  exercise_type_code: 'learn';
  all_configuration: Partial<AllConfiguration>;
  words: RunWord[];
  word_queue: WordQueue;
  logic_parameters: LogicParameters;
}

export function createLearningQuestionQueue(run: LearnRun, random: Random): LearningQuestionQueue {
  const { need_to_practise_words = [], block_words = [], in_progress = [], incorrect } = run.word_queue;
  const queue: LearningQuestionQueue = {
    exerciseTypeCode: 'learn',
    config: new ExerciseConfig(run.all_configuration),
    logicParameters: run.logic_parameters,
    words: run.words,
    wordsCollection: need_to_practise_words,
    blockWords: block_words,
    inProgress: filterItemsWithRound(in_progress),
    finalQuestions: filterItemsWithRound(incorrect),
  };
  return showCurrent(getCurrent(queue) ? queue : startWords(queue, random));
}

function filterItemsWithRound(items: WordQueueItem[]): WordQueueItem[] {
  return items.filter((item) => item.round_nr);
}

export function getCurrent(queue: LearningQuestionQueue): WordQueueItem | undefined {
  return queue.inProgress[0] ?? queue.finalQuestions[0];
}

/** Brings a card to the front of those in progress, or at the end of the final list. */
export function askFirst(
  queue: LearningQuestionQueue,
  isWanted: (item: WordQueueItem) => boolean,
): LearningQuestionQueue {
  return showCurrent(
    queue.inProgress.length
      ? { ...queue, inProgress: bringToFront(queue.inProgress, isWanted) }
      : { ...queue, finalQuestions: bringToFront(queue.finalQuestions, isWanted) },
  );
}

export function isExerciseFinished(queue: LearningQuestionQueue): boolean {
  return !getCurrent(queue) && !queue.blockWords.length && !queue.wordsCollection.length;
}

export function handleQuestionAnswered(
  queue: LearningQuestionQueue,
  isCorrect: boolean,
  random: Random,
): LearningQuestionQueue {
  return isCorrect ? moveToNextLearningWord(queue, random) : askAgain(queue);
}

/** The current card is passed. */
function moveToNextLearningWord(queue: LearningQuestionQueue, random: Random): LearningQuestionQueue {
  const item = getCurrent(queue);
  if (!item) return queue;

  const nextRound = item.round_nr + 1;
  const nextCard = getNextCard(queue, item);
  const rest = removeCurrent(queue);
  const advanced = nextCard
    ? { ...rest, inProgress: [...rest.inProgress, { ...nextCard, round_nr: nextRound }] }
    : introduceWords(rest, 1, nextRound, random);

  const isRoundThrough = !countMatchingItems(advanced.inProgress, item, 'round_nr');
  const filled = isRoundThrough ? introduceWords(advanced, countFreePlaces(advanced), nextRound, random) : advanced;
  return showCurrent(filled.inProgress.length ? filled : startWords(filled, random));
}

/** None when the word has passed its last card. */
function getNextCard(queue: LearningQuestionQueue, item: WordQueueItem): WordQueueItem | undefined {
  const cardTypes = getCardTypes(queue);
  const nextType = cardTypes[cardTypes.indexOf(item.display_type) + 1];
  if (nextType) return { ...item, display_type: nextType };
  const isFromFinalList = !queue.inProgress.length;
  if (queue.config.isMixed() && !item.mixed && !isFromFinalList) return { ...reverse(item), mixed: true };
}

function getCardTypes(queue: LearningQuestionQueue): ExerciseTypeCode[] {
  return queue.config
    .getLearnCards()
    .filter((card) => card.value)
    .map((card) => card.type);
}

function removeCurrent(queue: LearningQuestionQueue): LearningQuestionQueue {
  return queue.inProgress.length
    ? { ...queue, inProgress: queue.inProgress.slice(1) }
    : { ...queue, finalQuestions: queue.finalQuestions.slice(1) };
}

/** A word whose last card was wrong stands in the final list once, however often that happens. */
function askAgain(queue: LearningQuestionQueue): LearningQuestionQueue {
  const item = getCurrent(queue);
  if (!item) return queue;

  const isRepeatedAtTheEnd =
    queue.config.willEndOnlyWhenEverythingCorrect() && item.display_type === getCardTypes(queue).at(-1);
  const finalQuestions = isRepeatedAtTheEnd
    ? [...queue.finalQuestions.filter((other) => other.word_id !== item.word_id), item]
    : queue.finalQuestions;
  const inProgress = queue.inProgress.length
    ? [...queue.inProgress.slice(1), { ...item, round_nr: item.round_nr + 1 }]
    : [];
  return showCurrent({ ...queue, finalQuestions, inProgress });
}

/** Introduces the first words of a block. A block that still has words without a card comes before the next block. */
function startWords(queue: LearningQuestionQueue, random: Random): LearningQuestionQueue {
  const started = queue.blockWords.length ? queue : drawBlock(queue, random);
  return introduceWords(started, countFreePlaces(started), 1, random);
}

function drawBlock(queue: LearningQuestionQueue, random: Random): LearningQuestionQueue {
  const [blockWords, wordsCollection] = drawWords(
    queue,
    queue.wordsCollection,
    queue.logicParameters.block_size,
    random,
  );
  return { ...queue, blockWords, wordsCollection };
}

function introduceWords(
  queue: LearningQuestionQueue,
  places: number,
  roundNumber: number,
  random: Random,
): LearningQuestionQueue {
  const count = Math.max(0, Math.min(places, queue.logicParameters.new_word_count));
  const [drawn, blockWords] = drawWords(queue, queue.blockWords, count, random);
  const [firstCardType = EXERCISE_TYPE_CODES.LEARNING] = getCardTypes(queue);
  const cards = drawn.map((word) => ({
    display_type: firstCardType,
    word_id: word.id,
    // The first cards of a block are stored without a verdict, the later ones with an empty one.
    correct: roundNumber === 1 ? undefined : null,
    ...getWordDirection(word, queue.config.getAllConfiguration()),
    list_id: word.list_id,
    round_nr: roundNumber,
    viewed: false,
  }));
  return { ...queue, blockWords, inProgress: [...queue.inProgress, ...cards] };
}

function drawWords(queue: LearningQuestionQueue, words: RunWord[], count: number, random: Random) {
  const order = queue.config.doesShuffleQuestions() ? shuffle(words, random) : words;
  return [order.slice(0, count), order.slice(count)] as const;
}

function countFreePlaces(queue: LearningQuestionQueue): number {
  return queue.logicParameters.max_words_in_progress - queue.inProgress.length;
}

/** The first item is on the screen, and counts as begun from then on. */
function showCurrent(queue: LearningQuestionQueue): LearningQuestionQueue {
  const item = getCurrent(queue);
  if (!item || item.viewed) return queue;
  const shown = { ...item, viewed: true };
  return queue.inProgress.length
    ? { ...queue, inProgress: [shown, ...queue.inProgress.slice(1)] }
    : { ...queue, finalQuestions: [shown, ...queue.finalQuestions.slice(1)] };
}

/** In the final phase nothing is postponed. */
export function postponeCurrent(queue: LearningQuestionQueue, random: Random): LearningQuestionQueue {
  const [item, ...others] = queue.inProgress;
  if (!item) return queue;
  return showCurrent({ ...queue, inProgress: reinsert(others, item, drawReinsertPosition(others.length, random)) });
}
