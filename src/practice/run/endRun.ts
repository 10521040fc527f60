import { navigateReplace } from '../../core/addresses/navigation.ts';
import { isApiFailure } from '../../core/requests/api.ts';
import type { WorkerTools } from '../../core/workers.ts';
import type { ListResult } from '../../lists/records.ts';
import { type SentAnswer, sendAnswerSuccess } from '../actions.ts';
import type { AnswerReply, WordListExercise } from '../records.ts';
import { openResults } from './openResults.ts';
import { selectExercise } from './reducer.ts';

/** Clocks of devices and servers differ. */
const clockToleranceMs = 300_000;

/**
 * Every answer has arrived. Leads to the result, unless the learner has left the run or started a new one in its place.
 * Only the reply to the last answer names the result; when that got lost, it is looked for among those of the list.
 */
export async function endRun(
  exerciseId: SentAnswer['exerciseId'],
  reply: AnswerReply | undefined,
  tools: WorkerTools,
  callback: SentAnswer['callback'] = openResults,
) {
  const isOpen = () => {
    const { id, isRestart, loading } = tools.select(selectExercise);
    return String(id) === String(exerciseId) && !isRestart && !loading;
  };
  if (!isOpen()) return;
  if (reply?.streak) return tools.put(sendAnswerSuccess(reply));
  const [listId] = tools.select(selectExercise).list_ids;
  const resultId = reply?.result_id ?? (await findResult(exerciseId, listId, tools));
  if (!isOpen()) return;
  if (resultId) callback(resultId, reply?.show_app_rating);
  else navigateReplace(listId ? `/lists/${listId}` : '/');
}

async function findResult(
  exerciseId: SentAnswer['exerciseId'],
  list_id: number | string | undefined,
  { apiRequest }: WorkerTools,
) {
  try {
    const { data: run } = await apiRequest<WordListExercise>(`exercises/${exerciseId}`);
    const { data } = await apiRequest<{ results: ListResult[] }>('results', 'GET', { list_id });
    const answeredAt = run.word_queue?.answered_at ?? Number.POSITIVE_INFINITY;
    const getDelay = ({ finished_at }: ListResult) => Date.parse(finished_at) - answeredAt;
    return data.results
      .filter((result) => result.exercise_type_code === run.exercise_type_code && getDelay(result) > -clockToleranceMs)
      .sort((one, other) => Math.abs(getDelay(one)) - Math.abs(getDelay(other)))[0]?.id;
  } catch (failure) {
    if (!isApiFailure(failure)) throw failure;
  }
}
