/*
 * Times the practice engine on two generated runs, one in rounds and one in learn mode. Both go
 * through measure, which builds an engine and then gives it 3,000 answers, handing the engine that
 * one answer returns to the next. The figures go to reportTime, which prints them and sets a
 * failing exit code when a limit is exceeded.
 */
import { applyRoundCount } from '../../src/practice/engine/applyRoundCount.ts';
import { buildFreshLearningQueue, buildFreshQueue } from '../../src/practice/engine/freshQueue.ts';
import {
  createPracticeEngine,
  getWordQueue,
  handleQuestionAnswered,
  type PracticeRun,
} from '../../src/practice/engine/practiceEngine.ts';
import { reportTime } from '../reportTime.ts';

/* A long run: 2,000 words in 4 rounds. */
const direction = { answer_locale: 'en', question_locale: 'nl' };
const words = Array.from({ length: 2000 }, (_, index) => ({
  id: index + 1,
  list_id: 7,
  data: { nl: `woord ${index}`, en: `word ${index}` },
}));
const settings = { ...direction, repeat: true, shuffle: true, learn_multiple_choice: true, learn_test: true };
const rounds = applyRoundCount(buildFreshQueue(words, 'full_word', direction), 4, 1);

measure('rounds', { all_configuration: settings, words, exercise_type_code: 'full_word', word_queue: rounds });
measure('learn mode', {
  all_configuration: settings,
  words,
  exercise_type_code: 'learn',
  word_queue: buildFreshLearningQueue(words),
  logic_parameters: { block_size: 500, max_words_in_progress: 300, new_word_count: 100 },
});

/** Every other answer is wrong. Reports the median of all answers, each with the JSON that is sent after it. */
function measure(mode: string, run: PracticeRun) {
  const started = performance.now();
  let engine = createPracticeEngine(run, Math.random);
  reportTime(`${mode}, building`, performance.now() - started, 50);

  const times = Array.from({ length: 3000 }, (_, answer) => {
    const before = performance.now();
    engine = handleQuestionAnswered(engine, answer % 2 === 0, Math.random);
    JSON.stringify(getWordQueue(engine));
    return performance.now() - before;
  }).sort((a, b) => a - b);
  // The number of answers has to stay even: 3,000 sorted times give index 1500, the upper of the
  // two middle values, while an odd count would give a fractional index and so report 0.
  reportTime(`${mode}, one answer with its snapshot`, times[times.length / 2] ?? 0, 10);
}
