import { type KeyboardEvent, useState } from 'react';
import { useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { isBusy } from '../messages/useMessages.ts';
import { selectAiChat, type WithAiChat } from '../reducer.ts';
import { AutoGrowTextarea } from './AutoGrowTextarea.tsx';
import './chatInput.css';

export function ChatInput({ onSend }: { onSend: (text: string) => void }) {
  const { t } = useTranslation();
  const [text, setText] = useState('');
  const canSend = !useSelector((state: WithAiChat) => isBusy(selectAiChat(state)));
  const send = () => {
    if (!canSend || !text.trim()) return;
    onSend(text.trim());
    setText('');
  };
  const sendOnEnter = (event: KeyboardEvent) => {
    // Enter also ends the writing of a composed character.
    if (event.key !== 'Enter' || event.shiftKey || event.nativeEvent.isComposing) return;
    event.preventDefault();
    send();
  };
  return (
    <div className="ai-chat-input">
      <div className="ai-chat-field">
        <AutoGrowTextarea
          maxRows={3}
          value={text}
          onChange={setText}
          onKeyDown={sendOnEnter}
          placeholder={t('modals.ai_chat_modal.input_placeholder')}
          label={t('modals.ai_chat_modal.chat_btn')}
        />
        <button
          type="button"
          className="send-btn icon icon-arrow-upward"
          aria-label={t('modals.ai_chat_modal.send_btn')}
          disabled={!canSend || !text.trim()}
          // The field keeps the focus, and a phone its keyboard.
          onMouseDown={(event) => event.preventDefault()}
          onClick={send}
        />
      </div>
      <p>{t('modals.ai_chat_modal.footer_description')}</p>
    </div>
  );
}
