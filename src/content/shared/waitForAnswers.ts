import type { WorkerTools } from '../../core/workers.ts';
import { sendQuestionAnswerError, sendQuestionAnswerSuccess } from '../questions/actions.ts';
import { selectIsSendingAnswer } from '../questions/selectors.ts';

/** Waits until no answer is under way any more, whether they arrive or fail. */
export async function waitForAnswers({ select, take }: Pick<WorkerTools, 'select' | 'take'>) {
  while (select(selectIsSendingAnswer)) await take(sendQuestionAnswerSuccess, sendQuestionAnswerError);
}
