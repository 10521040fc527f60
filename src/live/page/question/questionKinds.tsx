import { loadAnswerSender as loadQuestionSender } from '../../../content/shared/question/loadAnswerSender.ts';
import { type LoadComponent, lazy } from '../../../core/lazy.tsx';
import { loadAnswerSender as loadWordSender } from '../../../practice/shared/loadAnswerSender.ts';

/** By the time that somebody answers, the line may be gone: what sends the answer comes with the question. */
const lazyQuestion = <P extends object>(load: LoadComponent<P>, loadSender: () => Promise<unknown>) =>
  lazy(async () => (await Promise.all([load(), loadSender()]))[0]);

/* Of these, a battle loads only its own kind. */
export const BattleWordQuestion = lazyQuestion(() => import('../../play/BattleWordQuestion.tsx'), loadWordSender);
export const BattleQuizQuestion = lazyQuestion(() => import('../../play/BattleQuizQuestion.tsx'), loadQuestionSender);
