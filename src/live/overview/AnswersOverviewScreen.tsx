/*
 * Loads the answers of a finished battle and frames their list with a header and footer. Closing
 * from either place does the same: the host goes to the quiz or list the battle came from, and a
 * player is asked what to do next. The list reads the answers from the store, so this screen only
 * starts the request.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { navigateReplace } from '../../core/addresses/navigation.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { PageMain } from '../../ui/page/PageMain.tsx';
import { getAnswerResults, toggleContinuePracticingModal } from '../actions.ts';
import { LiveFooter } from '../page/frame/LiveFooter.tsx';
import { LiveHeader } from '../page/frame/LiveHeader.tsx';
import { navigateToBattleSource } from '../room/battleSource.ts';
import { selectBattleRoom } from '../room/selectors.ts';
import { QuestionResultsList } from './QuestionResultsList.tsx';
import './answersOverview.css';

/** After the battle: every question with the viewer's own answer or, for the host, with everybody's. */
export default function AnswersOverviewScreen() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const room = useSelector(selectBattleRoom);
  const code = room?.code;
  // Depends on the code and not on the record, so a new record of the same room does not load the
  // answers again.
  useEffect(() => {
    if (code) dispatch(getAnswerResults(code));
  }, [dispatch, code]);
  // Must stay below the hooks, which React needs to run in the same order on every render.
  if (!room) return null;
  const leave = () =>
    room.host ? navigateToBattleSource(room) : dispatch(toggleContinuePracticingModal({ open: true }));
  return (
    <PageMain className="page-wrap live-page with-footer">
      <LiveHeader
        type={room.host ? 'host' : 'user'}
        title={room.title}
        subject={room.subject}
        onlyCloseOption
        customOnClose={leave}
        backBtn={room.host}
        backBtnTitle={t('live_battle.answers_overview.back_btn_answers_host')}
        backBtnOnClick={() => {
          // The address has to change first, because the reload opens whatever address is current.
          navigateReplace(`/live/${room.code}`);
          // The battle's channel has closed. The page opens it again when it starts afresh.
          window.location.reload();
        }}
      />
      <div className="live-content answers-overview">
        <h2 className="live-big-title">{t(`live_battle.answers_overview.title_${room.host ? 'host' : 'player'}`)}</h2>
        <QuestionResultsList room={room} />
      </div>
      <LiveFooter isHost btnTitle={t('live_battle.settings.close_room_btn')} onClick={leave} />
    </PageMain>
  );
}
