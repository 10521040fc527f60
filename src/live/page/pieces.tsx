import type { ComponentType } from 'react';
import { lazy } from '../../core/lazy.tsx';
import type { ResultsScreenProps, ScreenProps } from './screenProps.ts';

/* What the live page loads only when it is shown. Each line becomes `lazy(() => import('../scores/….tsx'))`. */
export const QuestionResultsScreen: ComponentType<ResultsScreenProps> = () => null;
export const InterimScoresScreen: ComponentType<ResultsScreenProps> = () => null;
export const FinalScoresScreen: ComponentType<ScreenProps> = () => null;
export const AnswersOverviewScreen: ComponentType = () => null;
export const BattleWordQuestion = lazy(() => import('../play/BattleWordQuestion.tsx'));
export const BattleQuizQuestion = lazy(() => import('../play/BattleQuizQuestion.tsx'));
export const RoomSettingsModal: ComponentType = () => null;
export const CloseRoomModal: ComponentType<{ setIsBlocking: (isBlocking: boolean) => void }> = () => null;
export const ContinuePracticingModal: ComponentType = () => null;
