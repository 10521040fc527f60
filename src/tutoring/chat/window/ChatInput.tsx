/*
 * Holds what the user is typing in local state and hands it, trimmed, to `onSend`. The text starts
 * from the draft in the store and goes back there on unmount, so it survives closing the chat. A
 * question that failed returns through `unsent` and is joined to whatever is in the field.
 */
import { type KeyboardEvent, useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { selectUser } from '../../../core/user/selectors.ts';
import { useOnChange } from '../../../ui/kit/base/useOnChange.ts';
import { keepAiChatDraft } from '../actions.ts';
import { isBusy, selectAiChat, type WithAiChat } from '../reducer.ts';
import { AutoGrowTextarea } from './AutoGrowTextarea.tsx';
import './chatInput.css';

interface Props {
  /** What could not be sent. It comes back before what has been typed since. */
  unsent: string;
  onSend: (text: string) => void;
}

export function ChatInput({ unsent, onSend }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const draft = useSelector((state: WithAiChat) => selectAiChat(state).draft);
  const author = useSelector(selectUser).id;
  // Runs on the first render alone. A draft by another user, or without a known user, is dropped.
  // With `unsent` "A" and a draft "B" the field starts as "A", line break, "B"; if the draft was
  // kept with the same "A", it starts as "B".
  const [text, setText] = useState(() => {
    if (author === undefined || draft.author !== author) return unsent;
    // What has come back into the field already may have been deleted there.
    return draft.unsent === unsent ? draft.text : putBack(unsent, draft.text);
  });
  useOnChange(unsent, (question) => setText((typed) => putBack(question, typed)));
  const keepDraft = useEffectEvent(() => void dispatch(keepAiChatDraft({ text, unsent, author })));
  // The empty list makes this run at unmount alone, and the effect event still sees the latest
  // text.
  useEffect(() => () => keepDraft(), []);
  const canSend = !useSelector((state: WithAiChat) => isBusy(selectAiChat(state)));
  const send = () => {
    // Enter gets here without the button, so its `disabled` is not enough.
    if (!canSend || !text.trim()) return;
    onSend(text.trim());
    setText('');
  };
  const sendOnEnter = (event: KeyboardEvent) => {
    // Enter also ends the writing of a composed character.
    if (event.key !== 'Enter' || event.shiftKey || event.nativeEvent.isComposing) return;
    // Keeps the line break out, even when nothing can be sent yet.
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

/**
 * Empty parts are filtered out, so an `unsent` that becomes empty adds no blank line.
 */
const putBack = (question: string, typed: string) => [question, typed].filter(Boolean).join('\n');
