import { lazy, lazyExtra } from '../../core/lazy.tsx';

/* What the live page loads only when it is shown. */
export const QuestionResultsScreen = lazy(() => import('../scores/QuestionResultsScreen.tsx'));
export const InterimScoresScreen = lazy(() => import('../scores/InterimScoresScreen.tsx'));
export const FinalScoresScreen = lazy(() => import('../scores/FinalScoresScreen.tsx'));
export const AnswersOverviewScreen = lazy(() => import('../overview/AnswersOverviewScreen.tsx'));

/* A dialog that cannot be loaded must not take the game away. */
export const RoomSettingsModal = lazyExtra(() => import('../dialogs/RoomSettingsModal.tsx'));
export const CloseRoomModal = lazyExtra(() => import('../dialogs/CloseRoomModal.tsx'));
export const ContinuePracticingModal = lazyExtra(() => import('../dialogs/ContinuePracticingModal.tsx'));
