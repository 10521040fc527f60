/*
 * Renders what follows a question in a live battle: a notice when it was skipped, otherwise the
 * summary of answers and the fastest players. The incoming data arrives as props, while the room,
 * the loading flag and the viewer's verdict are read from the store. Going on dispatches an action
 * with the room's code and resets the list of participants who have answered. The footer's badge
 * is taken from the incoming results when they carry one, and from the stored verdict otherwise.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { PageMain } from '../../ui/page/PageMain.tsx';
import { skipIcon } from '../../ui/pictures/illustrations.ts';
import { goToNextScreen } from '../actions.ts';
import { LiveFooter } from '../page/frame/LiveFooter.tsx';
import { LiveHeader } from '../page/frame/LiveHeader.tsx';
import { BattleQuestion } from '../page/question/BattleQuestion.tsx';
import type { ResultsScreenProps } from '../page/screenProps.ts';
import type { LiveBattleBadge, LiveBattleIncoming } from '../records.ts';
import { findQuestionPosition } from '../room/battleQuestions.ts';
import { selectLiveBattle, selectVerdict } from '../room/selectors.ts';
import { useVerdictCheck } from '../room/useVerdictCheck.ts';
import { DisplayQuestionModal } from './DisplayQuestionModal.tsx';
import { isOwnScreen } from './ownScreen.ts';
import { PlayerCard } from './PlayerCard.tsx';
import { ResultSummary } from './ResultSummary.tsx';
import './playerCards.css';
import './scores.css';

/** How the question went, or that the host has skipped it. */
export default function QuestionResultsScreen(props: ResultsScreenProps) {
  const { incomingData, setIncomingData, skippedQuestion } = props;
  const { results, with_results, current_question_or_word_id: questionId } = incomingData;
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { battleRoomData: room, loadingNextQuestion } = useSelector(selectLiveBattle);
  const [isQuestionOpen, setIsQuestionOpen] = useState(false);
  const isHost = Boolean(room?.host);
  // This is wider than the raw `with_results`: a host who can play gets true here even when that
  // flag is missing. The button that views the question follows the raw flag, so such a host still
  // has it.
  const withResults = isOwnScreen(room, incomingData);
  // The hook is called for a skipped question too, since React needs the same hooks on each
  // render. The false argument makes it yield no badge.
  const ownBadge = useOwnBadge(withResults && !skippedQuestion);
  const { question } = findQuestionPosition(true, questionId, room?.exercise?.questions);
  // Without a room there is no code to send, so a press does nothing and the list of participants
  // stays as it is.
  const goOn = () => {
    if (!room) return;
    dispatch(goToNextScreen(room.code));
    // Nobody has answered the next question yet.
    setIncomingData({ participants_with_answer: [] });
  };
  return (
    <PageMain className="page-wrap live-page with-footer content-center">
      <LiveHeader
        type={isHost ? 'host' : 'user'}
        title={skippedQuestion ? incomingData.current_question_title_or_word : results?.title}
        subject={room?.subject}
        titleLeft
        battleInProgress
      />
      <div className="live-content scores">
        {skippedQuestion ? (
          <SkippedNotice isHost={isHost} />
        ) : (
          <>
            <ResultSummary {...incomingData} question={question} />
            <Fastest players={results?.fastest_participants} />
          </>
        )}
      </div>
      {(isHost || with_results) && (
        <LiveFooter
          isHost={isHost}
          btnTitle={t('live_battle.footer.next_btn')}
          loading={loadingNextQuestion}
          onClick={goOn}
          viewQuestion={with_results ? undefined : () => setIsQuestionOpen(true)}
          withResults={withResults}
          badge={skippedQuestion ? undefined : (results?.footer ?? ownBadge)}
        />
      )}
      <DisplayQuestionModal
        open={isQuestionOpen}
        onClose={() => setIsQuestionOpen(false)}
        // Without a title of its own, a question is told by its text, which shows anyway.
        title={question?.title ? results?.title : undefined}
        body={
          room &&
          questionId !== undefined && (
            <BattleQuestion
              battleRoomData={room}
              currentQuestionOrWordId={questionId}
              displayResults={false}
              isHostResult
              withoutTitle
            />
          )
        }
      />
    </PageMain>
  );
}

/** The server's verdict on the viewer's own answer. */
function useOwnBadge(isShown: boolean): LiveBattleBadge | undefined {
  const { t } = useTranslation();
  const verdict = useSelector(selectVerdict);
  // The check is on just while a badge is due and the store has no verdict, so the arrival of one
  // turns it off.
  useVerdictCheck(isShown && !verdict);
  // This return has to stay below the hooks, or their number would change between renders.
  if (!isShown || !verdict?.info) return;
  // Zero points give undefined rather than "+ 0", while 5 points give a plus sign and the
  // translated text for a count of 5.
  const points = verdict.points ? `+ ${t('live_battle.interim_score.score', { count: verdict.points })}` : undefined;
  // `points` comes after the spread, so it replaces a field of that name in `info`, even when it
  // is undefined.
  return { ...verdict.info, points };
}

/**
 * With five fastest players the first three are shown in the order received, and with two, both.
 */
const shownPlayers = 3;

function Fastest({ players = [] }: { players: LiveBattleIncoming['participants'] }) {
  const { t } = useTranslation();
  // An empty or missing list leaves out the whole section, so the heading never stands alone.
  if (!players.length) return null;
  return (
    <section className="score-section fastest">
      <h2 className="live-big-title">{t('live_battle.answer_result.faster_answers_title')}</h2>
      <ol className="player-cards">
        {players.slice(0, shownPlayers).map((player) => (
          <PlayerCard key={player.id} player={player} />
        ))}
      </ol>
    </section>
  );
}

function SkippedNotice({ isHost }: { isHost: boolean }) {
  const { t } = useTranslation();
  // The title's key is put together from the role, as in `title_for_host`, so a search for the
  // full key does not find its use here.
  return (
    <div className="skipped-question">
      <img className="hide-xs" src={skipIcon} alt="" />
      <h2 className="live-big-title">{t(`live_battle.skipped_question.title_for_${isHost ? 'host' : 'user'}`)}</h2>
      {!isHost && <p>{t('live_battle.skipped_question.description_for_user')}</p>}
    </div>
  );
}
