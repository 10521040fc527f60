/*
 * Shows the button that opens the chat, with a message of the tutor above it when there is a
 * `teaser`. It decides nothing itself: opening, closing the teaser and the actions inside the
 * message all go to the parent. An empty `teaser` counts as none.
 */
import { useEffect, useRef } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { IconButton } from '../../../ui/buttons/IconButton.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { useFreePlace } from '../../../ui/page/edges/useFreePlace.ts';
import { brimoIcon, brimoWavingIcon } from '../../../ui/pictures/illustrations.ts';
import type { AiChatAction } from '../messages/markup.ts';
import { TutorMessage } from '../messages/TutorMessage.tsx';
import './launcher.css';

interface Props {
  /** What the tutor says about the topic of the page. */
  teaser?: string;
  /** An exercise has buttons of its own where the launcher would stand. */
  noMenu: boolean;
  /** The user has just closed the chat. */
  takesFocus: boolean;
  onOpen: () => void;
  /**
   * Comes from the buttons inside the teaser's message, not from the launcher button.
   */
  onAction: (action: AiChatAction) => void;
  onCloseTeaser: () => void;
}

export function Launcher({ teaser, noMenu, takesFocus, onOpen, onAction, onCloseTeaser }: Props) {
  const { t } = useTranslation();
  const box = useRef<HTMLDivElement>(null);
  const button = useRef<HTMLButtonElement>(null);
  // Asks for a free place with 'up' when the button stands alone; with a teaser or on a `noMenu`
  // page it passes undefined.
  useFreePlace(box, noMenu || teaser ? undefined : 'up');
  // Keeps the value of the first render, so a later change of `takesFocus` can't pull the focus
  // away from the page.
  const focusFirst = useRef(takesFocus);
  useEffect(() => {
    if (focusFirst.current) button.current?.focus({ preventScroll: true });
  }, []);
  return (
    <div ref={box} className={joinClasses('ai-chat-launcher', noMenu && 'no-menu')}>
      {teaser && (
        <div className="ai-chat-notification" role="status">
          <IconButton className="close" icon="close" tooltip={t('general.close')} onClick={onCloseTeaser} />
          <img src={brimoWavingIcon} alt="" width="56" height="56" />
          <TutorMessage message={teaser} onAction={onAction} />
        </div>
      )}
      <button
        ref={button}
        type="button"
        className={joinClasses('launcher-btn', teaser && 'compact')}
        aria-label={t('modals.ai_chat_modal.chat_btn')}
        onClick={onOpen}
      >
        <span>{t('modals.ai_chat_modal.chat_btn')}</span>
        <img src={brimoIcon} alt="" width="40" height="40" />
      </button>
    </div>
  );
}
