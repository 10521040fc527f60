/*
 * Draws the conversation from the messages it is given and the loading states in the store. Older
 * pages are asked for by scrolling to the top or by a button, and the store's key for the next
 * page tells whether there are any. While an answer is awaited a line with dots closes the list,
 * and once a reply is coming in the list is marked as having news. Actions in a message go up to
 * the parent.
 */
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { EmptyState } from '../../../ui/cards/EmptyState.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { Spinner } from '../../../ui/kit/base/Spinner.tsx';
import { useFollowing } from '../../../ui/kit/base/useOnChange.ts';
import { ScrollBar } from '../../../ui/kit/scrolling/ScrollBar.tsx';
import { brimoWavingIcon } from '../../../ui/pictures/illustrations.ts';
import { getAiChatHistory } from '../actions.ts';
import { selectAiChat } from '../reducer.ts';
import { Message } from './Message.tsx';
import type { AiChatAction } from './markup.ts';
import type { AiChatMessage } from './messages.ts';
import { TypingDots } from './TypingDots.tsx';
import { useScrolling } from './useScrolling.ts';
import './conversation.css';

interface Props {
  /**
   * Oldest first: the last one is treated as the message that may be growing and may offer
   * actions.
   */
  messages: AiChatMessage[];
  isTopicPage: boolean;
  isInitiated: boolean;
  isCreatingPractice: boolean;
  onAction: (action: AiChatAction) => void;
}

/** What was said, the oldest first, and what the tutor is saying. */
export function Conversation({ messages, isTopicPage, isInitiated, isCreatingPractice, onAction }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const chat = useSelector(selectAiChat);
  const { loadingPrevHistory, loadingAiMessageCombined: isAnswering } = chat;
  // Loading an older page does not count as thinking, since it has a spinner of its own at the
  // top.
  const isThinking =
    chat.loadingAiMessage || chat.loadingAiChat || (chat.loadingChatHistory && !chat.loadingPrevHistory);
  const { view, list, isOverflowing } = useScrolling({ messages, isThinking, isInitiated });
  // Once there is something new, it has the view to itself, and need not move while it grows.
  const [hasNews, setHasNews] = useFollowing(isInitiated);
  // Setting state during rendering makes React render again at once, before anything is painted.
  // The check of hasNews keeps this from looping.
  if (isAnswering && !hasNews) setHasNews(true);
  // An empty list counts as news too, because there is no last message that could be past.
  const endsWithNews = isThinking || !messages.at(-1)?.isPast;

  const past = chat.conversationHistory ?? chat.conversation;
  const { last_evaluated_key } = past ?? {};
  // The greeting waits until a page has been loaded. If that page has a key, older messages exist
  // and the chat is not new, even with nothing to show yet.
  const isNew = past && !last_evaluated_key && !messages.length && !isThinking;
  // Scrolling can fire many times at the top. The loading check keeps the same key from being
  // requested twice. The button calls this as well, for a list too short to scroll.
  const loadOlder = () => {
    if (last_evaluated_key && !chat.loadingChatHistory)
      dispatch(getAiChatHistory({ isTopicPage, last_evaluated_key, prevHistory: true }));
  };
  return (
    <div className={joinClasses('ai-chat-body', isInitiated && 'initiated')}>
      <ScrollBar
        autoHeight={false}
        autoHide
        thumbColor="var(--scrollbar)"
        getScrollBar={(handle) => {
          // Hands the scrolled element to useScrolling, which owns this ref.
          view.current = handle.view;
        }}
        onScroll={({ scrollTop }) => scrollTop <= 0 && loadOlder()}
      >
        {Boolean(last_evaluated_key) && (
          <div className="older-messages">
            {loadingPrevHistory ? (
              <span className="load-history-spinner">
                <Spinner />
              </span>
            ) : (
              !isOverflowing && (
                <Button
                  type="flat"
                  btnType="button"
                  small
                  tabIndex={0}
                  iconName="sync"
                  title={t('modals.ai_chat_modal.load_history_btn')}
                  onClick={loadOlder}
                />
              )
            )}
          </div>
        )}
        {isNew && <EmptyState image={brimoWavingIcon} title={t('modals.ai_chat_modal.chat_btn')} />}
        <ol
          ref={list}
          className={joinClasses('ai-chat-messages', hasNews && endsWithNews && 'has-news', chat.message && 'growing')}
          aria-live={hasNews ? 'polite' : 'off'}
          // A reply is read out as a whole.
          aria-busy={isAnswering}
        >
          {messages.map((message, index) => {
            // Of three messages just the one at index 2 gets onAction, so the choices offered in
            // earlier messages can no longer be taken. When a new message is added, the former
            // last one loses its handler.
            const isLast = index === messages.length - 1;
            return (
              <Message
                key={message.id}
                message={message}
                before={messages[index - 1]}
                isGrowing={isLast && chat.message !== null}
                isCreatingPractice={isLast && isCreatingPractice}
                onAction={isLast ? onAction : undefined}
              />
            );
          })}
          {isThinking && (
            <li className="ai-answer-loading">
              {t('modals.ai_chat_modal.loading_answer')}
              <TypingDots />
            </li>
          )}
        </ol>
      </ScrollBar>
    </div>
  );
}
