/*
 * Draws the top bar of the chat and keeps no state of its own: clicks go straight to the parent's
 * callbacks. What the user can do there depends on the props, since the button for a human tutor
 * and the menu are left out when they don't apply.
 */
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { IconButton } from '../../../ui/buttons/IconButton.tsx';
import { IconMenu } from '../../../ui/dropdowns/IconMenu.tsx';
import { MenuEntry } from '../../../ui/dropdowns/MenuEntry.tsx';
import { DropdownSection } from '../../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import { brimoIcon } from '../../../ui/pictures/illustrations.ts';
import './chatHeader.css';

interface Props {
  /**
   * Has to be the id that `ChatWindow` gets, whose `aria-labelledby` takes the dialog's name from
   * this heading.
   */
  titleId: string;
  /** Human tutors are there at this hour. */
  isOpenHour: boolean;
  /**
   * Can't be called from here outside the open hours, as its button is not rendered then.
   */
  onAskHuman: () => void;
  /** Absent where the subject is given. */
  onSwitchSubject?: () => void;
  onClose: () => void;
}

/**
 * The menu has a single entry, so without `onSwitchSubject` the whole menu goes rather than
 * opening empty.
 */
export function ChatHeader({ titleId, isOpenHour, onAskHuman, onSwitchSubject, onClose }: Props) {
  const { t } = useTranslation();
  return (
    <header className="ai-chat-header">
      <img src={brimoIcon} alt="" width="40" height="40" />
      <div className="ai-chat-titles">
        <h2 id={titleId}>{t('modals.ai_chat_modal.title')}</h2>
        <p>
          <span>{t('modals.ai_chat_modal.sub_title')}</span>
          {isOpenHour && (
            <button type="button" className="real-tutor-btn" onClick={onAskHuman}>
              {t('modals.ai_chat_modal.real_tutor_btn')}
            </button>
          )}
        </p>
      </div>
      {onSwitchSubject && (
        <IconMenu icon="more-vert" tooltip={t('general.more_options')} title={t('general.more_options')}>
          <DropdownSection>
            <MenuEntry title={t('modals.ai_chat_modal.switch_subject_btn')} onClick={onSwitchSubject} />
          </DropdownSection>
        </IconMenu>
      )}
      <IconButton className="action-btn close" icon="expand-more" tooltip={t('general.close')} onClick={onClose} />
    </header>
  );
}
