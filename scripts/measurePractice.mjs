// What a long run costs, 2,000 words in 4 rounds: node scripts/measurePractice.mjs
import { runnerImport } from 'vite';

/**
 * The keys are also the names that report prints and looks up. A name without an entry has no
 * limit, and the comparison with undefined would let any time pass.
 */
const LIMITS_MS = { building: 50, 'one answer with its snapshot': 10 };
const load = async (path) => (await runnerImport(path, { configFile: false })).module;
const engines = await load('./src/practice/engine/practiceEngine.ts');
const { applyRoundCount } = await load('./src/practice/engine/applyRoundCount.ts');
const { buildFreshQueue, buildFreshLearningQueue } = await load('./src/practice/engine/freshQueue.ts');

const direction = { answer_locale: 'en', question_locale: 'nl' };
const words = Array.from({ length: 2000 }, (_, index) => ({
  id: index + 1,
  list_id: 7,
  data: { nl: `woord ${index}`, en: `word ${index}` },
}));
const settings = { ...direction, repeat: true, shuffle: true, learn_multiple_choice: true, learn_test: true };
const rounds = applyRoundCount(buildFreshQueue(words, 'full_word', direction), 4, 1);

measure('rounds', { exercise_type_code: 'full_word', word_queue: rounds });
measure('learn mode', {
  exercise_type_code: 'learn',
  word_queue: buildFreshLearningQueue(words),
  logic_parameters: { block_size: 500, max_words_in_progress: 300, new_word_count: 100 },
});

/** Every other answer is wrong. The snapshot counts as it is sent, and of all answers the middle one. */
function measure(mode, run) {
  // The settings and words are the same for both modes; run adds its own queue and may override
  // them, as it is spread last.
  const [engine, buildingMs] = time(() =>
    engines.createPracticeEngine({ all_configuration: settings, words, ...run }, Math.random),
  );
  let running = engine;
  const answersMs = [];
  for (let answer = 0; answer < 3000; answer++) {
    // Answering and turning the queue into JSON are timed as one, because both happen for each
    // answer. The new engine is handed out so that the next answer continues from it.
    const [next, tookMs] = time(() => {
      const answered = engines.handleQuestionAnswered(running, answer % 2 === 0, Math.random);
      JSON.stringify(engines.getWordQueue(answered));
      return answered;
    });
    running = next;
    answersMs.push(tookMs);
  }
  report(mode, 'building', buildingMs);
  // Sorting with a comparison matters, as the default would order the numbers as text. Index 1500
  // of 3,000 is the upper middle value.
  report(mode, 'one answer with its snapshot', answersMs.sort((a, b) => a - b)[answersMs.length / 2]);
}

function time(task) {
  const started = performance.now();
  // Array elements are evaluated from left to right, so the task has finished before the clock is
  // read again. A task that returned a promise would be timed only until it returned.
  return [task(), performance.now() - started];
}

function report(mode, what, tookMs) {
  console.log(`${mode}, ${what}: ${tookMs.toFixed(1)} ms (at most ${LIMITS_MS[what]} ms)`);
  if (tookMs > LIMITS_MS[what]) process.exitCode = 1;
}
