/*
 * Shows a dialog whose two buttons lead away: one to the entry page for another game, the other to
 * the quiz or list the battle was made from. Dismissing it only closes it, and the viewer stays on
 * the page.
 */
import { useDispatch, useSelector } from 'react-redux';
import { navigate } from '../../core/addresses/navigation.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Modal } from '../../ui/kit/overlays/modal/Modal.tsx';
import { createListIcon, typingIcon } from '../../ui/pictures/illustrations.ts';
import { toggleContinuePracticingModal } from '../actions.ts';
import { isQuizBattle, navigateToBattleSource } from '../room/battleSource.ts';
import { selectBattleRoom, selectLiveBattle } from '../room/selectors.ts';

/** At the end of a game a player can practise what was played, or find another game. */
export default function ContinuePracticingModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { open } = useSelector(selectLiveBattle).continuePracticingModalData;
  const room = useSelector(selectBattleRoom);
  // This one value picks the picture and completes the translation keys, so each key needs a
  // variant for both: `title_quiz` and `title_list`, for example.
  const kind = isQuizBattle(room) ? 'quiz' : 'list';
  const close = () => dispatch(toggleContinuePracticingModal({ open: false }));
  return (
    <Modal
      isOpen={open}
      type="image"
      imgModalUrl={kind === 'quiz' ? typingIcon : createListIcon}
      imgBgColor="#6045fb"
      title={t(`live_battle.continue_practicing.title_${kind}`)}
      cancelBtnTitle={t('live_battle.go_to_enter_code_btn')}
      onCancelClick={() => {
        // Navigating does not close the dialog, because its open flag lives in the store. So both
        // buttons also call `close`.
        navigate('/live');
        close();
      }}
      submitBtnTitle={t(`live_battle.btn_go_to_${kind}`)}
      onSubmitClick={() => {
        navigateToBattleSource(room);
        close();
      }}
      onClose={close}
    >
      <p className="desc">{t(`live_battle.continue_practicing.description_${kind}`)}</p>
    </Modal>
  );
}
