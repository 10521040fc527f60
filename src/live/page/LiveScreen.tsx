/*
 * Maps the screen name that LiveBattlePage has worked out to the component that draws it. The
 * question view is settled first, since it spans two screen names; the switch then handles the
 * rest, and only the waiting room differs between host and player there. Nothing is kept here, so
 * what a screen remembers lasts as long as the same component is returned.
 */
import type { LiveBattleScreen } from '../records.ts';
import { BattleEndedScreen, KickedOutScreen } from './EndScreens.tsx';
import { EnterCodeScreen } from './entry/EnterCodeScreen.tsx';
import { EnterNameScreen } from './entry/EnterNameScreen.tsx';
import { HostLobbyScreen } from './lobby/HostLobbyScreen.tsx';
import { AnswersOverviewScreen, FinalScoresScreen, InterimScoresScreen, QuestionResultsScreen } from './pieces.tsx';
import { CountdownScreen } from './question/CountdownScreen.tsx';
import { QuestionInProgressScreen } from './question/QuestionInProgressScreen.tsx';
import type { ResultsScreenProps } from './screenProps.ts';

interface LiveScreenProps extends ResultsScreenProps {
  screen: LiveBattleScreen;
  isHost: boolean;
  isQuestionView: boolean;
  initialMessage: (nickname: string) => void;
}

/** The screen that everybody should see now, as it is for this viewer. */
export function LiveScreen({ screen, isHost, isQuestionView, initialMessage, ...props }: LiveScreenProps) {
  // The rest of the props stays together for the results screens, which take them whole; the other
  // screens get just the incoming data or nothing.
  const { incomingData } = props;
  // One element for a question and its verdict: the answer stays where it was typed.
  if (isQuestionView)
    return <QuestionInProgressScreen incomingData={incomingData} displayResults={screen === 'question_results'} />;
  switch (screen) {
    case 'enter_code':
      return <EnterCodeScreen />;
    case 'waiting_room':
      if (isHost) return <HostLobbyScreen incomingData={incomingData} />;
      return <EnterNameScreen incomingData={incomingData} initialMessage={initialMessage} />;
    case 'battle_start_countdown':
      return <CountdownScreen incomingData={incomingData} />;
    case 'question_in_progress':
    // Reached by the host, and by players whose incoming data has with_results. Other players were
    // served above by the question itself, with its results displayed.
    case 'question_results':
      return <QuestionResultsScreen {...props} />;
    case 'question_skipped':
      return <QuestionResultsScreen {...props} skippedQuestion />;
    case 'interim_scores':
      return <InterimScoresScreen {...props} />;
    case 'final_scores':
      return <FinalScoresScreen incomingData={incomingData} />;
    case 'answers_overview':
      return <AnswersOverviewScreen />;
    case 'kicked_out':
      return <KickedOutScreen />;
    case 'battle_ended':
      return <BattleEndedScreen />;
  }
}
