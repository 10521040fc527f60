/*
 * Two full-page messages that stand where a battle has ended for the viewer: one after a removal,
 * one after the room has closed. Both get a header whose close button goes straight to /live
 * without a question. The first offers that same way out as its only button. The second reads the
 * room from the store, because its wording and its main button depend on what was played.
 */
import { useSelector } from 'react-redux';
import { navigateReplace } from '../../core/addresses/navigation.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { EmptyState } from '../../ui/cards/EmptyState.tsx';
import { PageMain } from '../../ui/page/PageMain.tsx';
import { astronautIcon, SHARE_GROUP_IMAGE_URL } from '../../ui/pictures/illustrations.ts';
import { isQuizBattle, navigateToBattleSource } from '../room/battleSource.ts';
import { selectBattleRoom } from '../room/selectors.ts';
import { LiveHeader } from './frame/LiveHeader.tsx';

/** The host has removed the player. */
export function KickedOutScreen() {
  const { t } = useTranslation();
  return (
    <PageMain className="page-wrap live-page content-center">
      <LiveHeader close />
      <div className="live-content">
        <EmptyState
          isWholePage
          image={astronautIcon}
          title={t('live_battle.kick_out.title')}
          description={t('live_battle.kick_out.description')}
          btnTitle={t('live_battle.kick_out.btn_title')}
          btnIcon={null}
          hideIcon
          handleOnClick={() => navigateReplace('/live')}
        />
      </div>
    </PageMain>
  );
}

/** The host has closed the room, or is gone for good. */
export function BattleEndedScreen() {
  const { t } = useTranslation();
  const room = useSelector(selectBattleRoom);
  // One flag picks both the description and the button text, and the click hands the same room on,
  // so text and destination agree. A quiz battle speaks of going to the quiz; everything else is
  // worded as a list. The extra button leads back to entering a code.
  const isQuiz = isQuizBattle(room);
  return (
    <PageMain className="page-wrap live-page content-center">
      <LiveHeader close />
      <div className="live-content">
        <EmptyState
          isWholePage
          image={SHARE_GROUP_IMAGE_URL}
          title={t('live_battle.ended.title')}
          description={t(
            isQuiz ? 'live_battle.ended.description_quiz_type' : 'live_battle.ended.description_list_type',
          )}
          btnTitle={t(isQuiz ? 'live_battle.btn_go_to_quiz' : 'live_battle.btn_go_to_list')}
          hideIcon
          handleOnClick={() => navigateToBattleSource(room)}
          showExtraBtn
          extraBtnTitle={t('live_battle.go_to_enter_code_btn')}
          extraBtnOnClick={() => navigateReplace('/live')}
        />
      </div>
    </PageMain>
  );
}
