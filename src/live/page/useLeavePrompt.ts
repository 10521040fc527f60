import { useEffect, useEffectEvent, useRef } from 'react';
import { useStore } from 'react-redux';
import { history } from '../../core/addresses/history.ts';
import { IS_MOBILE_DEVICE } from '../../core/device/platform.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { useConfirmation } from '../../ui/dialogs/confirmation/useConfirmation.ts';
import { selectLiveBattle, type WithLiveBattle } from '../room/selectors.ts';

/**
 * Asks before the page of a running game is left, closed or reloaded. Phones do not ask: they close pages without a word.
 * Returns a function that switches the question off for whoever has answered it already.
 */
export function useLeavePrompt(isPlaying: boolean, isHost: boolean) {
  const { t } = useTranslation();
  const { getState } = useStore<WithLiveBattle>();
  const confirm = useConfirmation();
  const unblock = useRef<() => void>(undefined);
  const context = isHost ? 'host' : 'user';
  const ask = useEffectEvent((leave: () => void) => {
    const goOn = () => {
      unblock.current?.();
      leave();
    };
    // The server has ended the game for this viewer.
    if (selectLiveBattle(getState()).enterCodeError) return goOn();
    confirm({
      title: t(`live_battle.close_room_modal.${context}_title`),
      description: t(`live_battle.live_page_notification_${context}`),
      submitBtnTitle: t('live_battle.close_room_modal.submit_btn'),
      submitBtnIcon: 'close',
      onConfirm: goOn,
    });
  });
  useEffect(() => {
    if (!isPlaying || IS_MOBILE_DEVICE) return;
    unblock.current = history.block(({ retry }) => ask(retry));
    return () => unblock.current?.();
  }, [isPlaying]);
  return (isBlocking: boolean) => {
    if (!isBlocking) unblock.current?.();
  };
}
