import type { ComponentType } from 'react';
import type {
  BattleQuizQuestionProps,
  BattleWordQuestionProps,
  ResultsScreenProps,
  ScreenProps,
} from './screenProps.ts';

/* What the live page loads only when it is shown. Each line becomes `lazy(() => import('../scores/….tsx'))`. */
export const QuestionResultsScreen: ComponentType<ResultsScreenProps> = () => null;
export const InterimScoresScreen: ComponentType<ResultsScreenProps> = () => null;
export const FinalScoresScreen: ComponentType<ScreenProps> = () => null;
export const AnswersOverviewScreen: ComponentType = () => null;
export const BattleWordQuestion: ComponentType<BattleWordQuestionProps> = () => null;
export const BattleQuizQuestion: ComponentType<BattleQuizQuestionProps> = () => null;
export const RoomSettingsModal: ComponentType = () => null;
export const CloseRoomModal: ComponentType<{ setIsBlocking: (isBlocking: boolean) => void }> = () => null;
export const ContinuePracticingModal: ComponentType = () => null;
