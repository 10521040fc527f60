import { lazy } from '../../../core/lazy.tsx';

/* Of these, a battle loads only its own kind. */
export const BattleWordQuestion = lazy(() => import('../../play/BattleWordQuestion.tsx'));
export const BattleQuizQuestion = lazy(() => import('../../play/BattleQuizQuestion.tsx'));
