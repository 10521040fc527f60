/*
 * Plays whole runs by feeding events to startRun and advance, without a store, a server or a
 * clock. The helper `play` holds the run, logs the effects of each step, and lets a test type
 * answers, speak for the typo checker and decide. The tests then look at the phase, the score and
 * the answers that would be sent. A checker is never called: its reply is an event that the test
 * sends, in time or too late.
 */
import { expect, test } from 'vitest';
import { QUESTION_TYPES } from '../../../core/constants.ts';
import type { GivenAnswer } from '../../shared/question/givenAnswer.ts';
import type { BlankTuple, ContentQuestion, QuestionType } from '../records.ts';
import { advance, type RunEvent, startRun } from './questionRun.ts';
import type { RunEffect, RunRules } from './runState.ts';

const rules: RunRules = { exerciseId: 5, allowsTypoCheck: true, allowsSkip: true };
const answers = ['cat', 'mat'].map((answer_display, index) => ({ id: index + 1, answer_display, is_correct: true }));
const blank = (index: number): BlankTuple => ['?', answers[index]?.answer_display ?? '', {}, { answer_id: index + 1 }];

/**
 * Goes on counting through all tests, so ids are compared with those of the questions and not with
 * fixed numbers.
 */
let ids = 0;
/**
 * The text has five parts, with the blanks at positions 1 and 3. These positions are the keys
 * under which an answer holds its texts.
 */
const ask = (type: QuestionType, rest: Partial<ContentQuestion> = {}): ContentQuestion => ({
  id: ++ids,
  type,
  question_display: ['<p>The ', blank(0), ' sat on the ', blank(1), '</p>'],
  answers,
  ...rest,
});
const askBlanks = (rest?: Partial<ContentQuestion>) => ask(QUESTION_TYPES.THE_BLANKS, rest);

const give = (answer: Partial<GivenAnswer>): RunEvent => ({
  type: 'answer',
  change: (former) => ({ ...former, ...answer }),
});

function play(...questions: ContentQuestion[]) {
  let { run, effects } = startRun({ ...rules, questions, correctCount: 0, incorrectCount: 0 });
  const log: RunEffect[] = [...effects];
  const player = {
    send(...events: RunEvent[]) {
      for (const event of events) {
        ({ run, effects } = advance(run, event));
        log.push(...effects);
      }
      return player;
    },
    fill: (...texts: string[]) =>
      player.send(give({ preparedMultipleAnswers: { 1: texts[0] ?? '', 3: texts[1] ?? '' } }), { type: 'check' }),
    hear: (...typos: boolean[]) =>
      player.send({
        type: 'typoChecked',
        results: typos.map((typo, index) => ({ input_string: '', correct_string: ['cat', 'mat'][index] ?? '', typo })),
      }),
    decide: (isAccepted: boolean) => player.send({ type: 'decideTypo', isAccepted }),
    get run() {
      return run;
    },
    get score() {
      return [run.correctCount, run.incorrectCount, run.queue.length];
    },
    effects: <T extends RunEffect['type']>(type: T) =>
      log.filter((effect): effect is Extract<RunEffect, { type: T }> => effect.type === type),
    sent: () => player.effects('send').map(({ answer }) => answer),
  };
  return player;
}

test('the learner decides about one typo after the other, and the first rejection ends it', () => {
  // Both texts are typos, so two decisions follow. The accepted 'cst' is sent as 'cat', while the
  // rejected 'mst' goes as typed and makes the answer wrong.
  const player = play(askBlanks()).fill('cst', 'mst').hear(true, true);
  expect(player.run.phase).toBe('typo');
  player.decide(true);
  expect(player.run.phase).toBe('typo');
  player.decide(false);
  expect(player.run.phase).toBe('wrong');
  expect(player.sent()).toMatchObject([
    {
      answer_texts: ['cat', 'mst'],
      original_answer_texts: ['cst', 'mst'],
      typochecker_shown: true,
      typochecker_accepted: [true, false],
    },
  ]);
  // 'cat' is right as typed, so only 'mst' is asked about; null marks a text that nobody had to
  // decide on.
  const accepted = play(askBlanks()).fill('cat', 'mst').hear(false, true).decide(true);
  expect(accepted.run.phase).toBe('right');
  expect(accepted.sent()).toMatchObject([{ answer_texts: ['cat', 'mat'], typochecker_accepted: [null, true] }]);
});

test('nobody is asked about typos when one wrong text is none', () => {
  // 'dog' is no typo, so accepting 'cst' could not save the answer. It is wrong at once, and goes
  // as typed.
  const player = play(askBlanks()).fill('cst', 'dog').hear(true, false);
  expect(player.run.phase).toBe('wrong');
  expect(player.sent()).toMatchObject([
    { answer_texts: ['cst', 'dog'], typochecker_shown: false, typochecker_accepted: [null, null] },
  ]);
});

test('dictation keeps what was typed beside the corrected text', () => {
  // Two results come for one typed text: here one typo among them is enough to ask, unlike with
  // blanks, and one decision is recorded.
  const player = play(ask(QUESTION_TYPES.DICTATE, { question_display: 'cat' }));
  player
    .send(give({ userSingleAnswer: 'cst' }), { type: 'check' })
    .hear(true, false)
    .decide(true);
  expect(player.sent()).toMatchObject([
    { answer_id: null, answer_text: 'cat', original_answer_text: 'cst', typochecker_accepted: [true] },
  ]);
});

test('a late reply of a checker does not touch the next question', () => {
  // The skip comes while the typo checker still works. Its reply then meets the second question in
  // phase 'asked' and is ignored.
  const player = play(askBlanks(), askBlanks()).fill('cst', 'mst').send({ type: 'skip' }).hear(false, false);
  expect(player.run).toMatchObject({ phase: 'asked', turn: 2 });
  expect(player.sent()).toEqual([expect.objectContaining({ is_skipped: true })]);
  expect(player.score).toEqual([0, 0, 1]);
  player.send({ type: 'judged', check: { correct: true } }, { type: 'skip' });
  expect(player.run).toMatchObject({ phase: 'asked', turn: 2 });
});

test('the server judges first, and once: after a tip or a verdict the answer is judged here', () => {
  const byServer = { check_backend_for_answer: true };
  const player = play(askBlanks(byServer), askBlanks(byServer), askBlanks(byServer));
  player.fill('pet', 'rug').send({ type: 'judged' });
  expect(player.run.phase).toBe('asked');
  // A tip goes before the verdict: although `correct` is true, the question stays open and keeps
  // the tip.
  player.send({ type: 'check' }, { type: 'judged', check: { hint: 'It purrs', correct: true } });
  expect(player.run).toMatchObject({ phase: 'asked', check: { hint: 'It purrs' } });
  // The tip has used up the server's turn, so these texts are compared here and no third request
  // goes out.
  player.fill('cat', 'mat');
  expect(player.run.phase).toBe('right');
  expect(player.effects('askServer').map(({ userAnswer }) => userAnswer)).toEqual(['pet,rug', 'pet,rug']);

  player
    .send({ type: 'next' })
    .fill('kitty', 'rug')
    .send({ type: 'judged', check: { correct: true } });
  expect(player.run.phase).toBe('right');
  player
    .send({ type: 'next' })
    .fill('kitty', 'rug')
    .send({ type: 'judged', check: { correct: false } });
  expect(player.run.phase).toBe('wrong');
});

test('when the server fails a second time, the answer is judged here, until it has replied again', () => {
  const byServer = { check_backend_for_answer: true };
  const player = play(...Array.from({ length: 4 }, () => askBlanks(byServer)));
  player.fill('cat', 'mat').send({ type: 'judged' });
  expect(player.run.phase).toBe('asked');
  // Second failure in a row: the typed texts are now compared with the answers.
  player.send({ type: 'check' }, { type: 'judged' });
  expect(player.run.phase).toBe('right');
  // The next question does not start afresh: one failure is enough now.
  player.send({ type: 'next' }).fill('kitty', 'rug').send({ type: 'judged' });
  expect(player.run.phase).toBe('wrong');
  player
    .send({ type: 'next' })
    .fill('cat', 'mat')
    .send({ type: 'judged', check: { correct: true } }, { type: 'next' });
  // The reply to the third question has set this back, so one failure only reopens the question.
  player.fill('cat', 'mat').send({ type: 'judged' });
  expect(player.run.phase).toBe('asked');
});

test('each answer in mind counts when it is marked, and until the mark is taken back', () => {
  const player = play(ask(QUESTION_TYPES.IN_YOUR_MIND), ask(QUESTION_TYPES.IN_YOUR_MIND, { answers: [] }));
  // The second answer has no mark yet, so 'know' does not go on, though the first mark has
  // counted.
  player.send({ type: 'reveal' }, { type: 'mark', index: 0, isKnown: true }, { type: 'know', isKnown: true });
  expect([player.run.turn, player.score]).toEqual([1, [1, 0, 2]]);
  // Taking the mark back gives 0 right and 0 wrong, and the new mark 0 and 1. The second answer
  // makes it 1 and 1, and now 'know' goes on.
  player.send({ type: 'mark', index: 0 }, { type: 'mark', index: 0, isKnown: false });
  player.send({ type: 'mark', index: 1, isKnown: true }, { type: 'know', isKnown: true });
  expect([player.run.turn, player.score]).toEqual([2, [1, 1, 1]]);
  player.send({ type: 'reveal' }, { type: 'know', isKnown: false });
  expect([player.run.isOver, player.score]).toEqual([true, [1, 2, 0]]);
  expect(player.sent()).toMatchObject([{ answer_texts: ['false', 'true'] }, { answer_text: 'false' }]);
});

test('a rewritten question keeps its first text, and is not rewritten once it is judged', () => {
  const player = play(askBlanks());
  // The second rewriting must not take the first one for the original, which has five parts.
  player.send({ type: 'rewrite', text: ['A ', blank(0)] }, { type: 'rewrite', text: ['One ', blank(0)] });
  expect(player.run.question).toMatchObject({ question_display: ['One ', blank(0)] });
  expect(player.run.question?.question_display_initial).toHaveLength(5);
  player.send(give({ preparedMultipleAnswers: { 1: 'cat' } }), { type: 'check' });
  player.send({ type: 'rewrite', text: 'Late' });
  expect(player.run).toMatchObject({ phase: 'right', question: { question_display: ['One ', blank(0)] } });
});

test('questions that were answered elsewhere are not asked again, but for the one that somebody has begun to answer', () => {
  const questions = [askBlanks(), askBlanks(), askBlanks()];
  // The first `count` questions are answered: the one at index 0 wrong, the others right.
  const answerElsewhere = (count: number): RunEvent => ({
    type: 'catchUp',
    questions: questions.map((question, index) => ({
      ...question,
      exercise_answers: index < count ? [{ is_correct: index > 0 }] : [],
    })),
  });
  // Nobody had begun, so the second question replaces the first, whose wrong answer is counted.
  const player = play(...questions).send(answerElsewhere(1));
  expect([player.run.question?.id, player.score]).toEqual([questions[1]?.id, [0, 1, 2]]);
  expect(player.fill('cat', 'mat').sent(), 'the answer was meant for the question before').toEqual([]);
  // The notice unlocks the question. One typed letter is then enough for it to stay, although it
  // leaves the queue.
  player.send(
    { type: 'noticed', turn: player.run.turn },
    give({ preparedMultipleAnswers: { 1: 'c' } }),
    answerElsewhere(2),
  );
  expect([player.run.question?.id, player.score]).toEqual([questions[1]?.id, [1, 1, 1]]);
  // Already counted, so this answer is neither sent nor counted again.
  player.fill('cat', 'mat').send({ type: 'next' });
  expect([player.sent(), player.score, player.run.question?.id]).toEqual([[], [1, 1, 1], questions[2]?.id]);
  expect(player.send(answerElsewhere(3)).run.isOver).toBe(true);

  const last = questions.slice(2).map((question) => ({ ...question, exercise_answers: [{}] }));
  // The second look is about the third question only. The second one stays, and is still locked
  // because no 'noticed' has come.
  const other = play(...questions).send(answerElsewhere(1), { type: 'catchUp', questions: last });
  expect(other.fill('cat', 'mat').sent(), 'another look changes nothing about that').toEqual([]);
});
