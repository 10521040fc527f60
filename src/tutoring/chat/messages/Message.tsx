/*
 * Draws one entry of the chat: a divider where one is due, then the bubble. What the user says
 * goes out as plain text, while the tutor's words pass through TutorMessage, which turns action
 * lists within them into buttons. As long as a message grows, an action list at its end that has
 * not closed is cut off first, and dots follow the text.
 */
import { memo } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { type AiChatAction, hideOpenActions } from './markup.ts';
import { type AiChatMessage, getDivider } from './messages.ts';
import { TutorMessage } from './TutorMessage.tsx';
import { TypingDots } from './TypingDots.tsx';
import './message.css';

interface Props {
  message: AiChatMessage;
  /**
   * The message above this one. Without it getDivider returns undefined, so the first message has
   * no divider.
   */
  before?: AiChatMessage;
  /** More of it is coming in. */
  isGrowing: boolean;
  isCreatingPractice: boolean;
  /** Only the last message has buttons. */
  onAction?: (action: AiChatAction) => void;
}

/** One bubble, and above it the day when a new one begins. Long chats draw only those that change. */
export const Message = memo(function Message({ message, before, isGrowing, isCreatingPractice, onAction }: Props) {
  return (
    <li>
      <Divider message={message} before={before} />
      <div className={joinClasses('message', message.type)}>
        {message.type === 'user' ? (
          <p className="text notranslate">{message.message}</p>
        ) : (
          <TutorMessage
            message={isGrowing ? hideOpenActions(message.message) : message.message}
            isCreatingPractice={isCreatingPractice}
            onAction={onAction}
          />
        )}
        {isGrowing && <TypingDots className="loading-ai-progress" />}
      </div>
    </li>
  );
});

function Divider({ message, before }: Pick<Props, 'message' | 'before'>) {
  const { t } = useTranslation();
  const divider = getDivider(message, before, new Date());
  if (!divider) return null;
  if (divider === 'line') return <hr className="message-divider" />;
  // Only these two words have a translation; a date such as "12 March 2026" shows as it is.
  const isNamed = divider === 'today' || divider === 'yesterday';
  return <p className="message-divider">{isNamed ? t(`modals.ai_chat_modal.history.${divider}`) : divider}</p>;
}
