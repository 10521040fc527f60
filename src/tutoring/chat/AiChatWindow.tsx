/*
 * Joins the hooks of the chat into one aside that holds either the open window or its launcher.
 * Typed text and pressed buttons pass through `chat` and useActions, and usePhase decides which of
 * the two is drawn. Opening by hand only sets `open` in the store; the effect that watches it
 * reports the click and prepares the chat, so an opening from elsewhere takes the same path. Two
 * local flags remember whether the window was opened or closed by hand and whether the user has
 * begun to talk.
 */
import { useEffect, useEffectEvent, useId, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { FEATURES, PAGE_SOURCES } from '../../core/events/events.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { setAiChatModal } from '../actions.ts';
import { DepartmentsList } from './human/DepartmentsList.tsx';
import { useHumanTutor } from './human/useHumanTutor.ts';
import { Conversation } from './messages/Conversation.tsx';
import type { AiChatAction } from './messages/markup.ts';
import { offers } from './messages/messages.ts';
import { useMessages } from './messages/useMessages.ts';
import { isExercisePage, usePageKind } from './page.ts';
import { isBusy, selectAiChat } from './reducer.ts';
import { useActions } from './useActions.ts';
import { useChatEvents } from './useChatEvents.ts';
import { useMessageEvents } from './useMessageEvents.ts';
import { usePageContext } from './usePageContext.ts';
import { ChatHeader } from './window/ChatHeader.tsx';
import { ChatInput } from './window/ChatInput.tsx';
import { ChatWindow } from './window/ChatWindow.tsx';
import { Launcher } from './window/Launcher.tsx';
import { usePhase } from './window/usePhase.ts';
import './aiChat.css';

/** The chat with the AI tutor, or the button that opens it. */
export function AiChatWindow() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const state = useSelector(selectAiChat);
  const { source } = state;
  const page = usePageKind();
  const chat = useMessages();
  const { messages, say, show } = chat;
  const phase = usePhase(isExercisePage(page));
  const human = useHumanTutor(phase.leave);
  const { isExpected, greetedTopic, hideTopic } = usePageContext(chat);
  useMessageEvents(messages);

  // A window that opens by itself, or comes back on the next page, leaves the focus where it is.
  const [isByHand, setIsByHand] = useState(false);
  // A topic question counts as asked for, even if `open` below has not run.
  const isAsked = isByHand || source?.name === PAGE_SOURCES.TOPIC_QUESTION;
  const open = () => {
    setIsByHand(true);
    // Handed over before `open` is dispatched, so the chat has the question by the time the effect
    // below prepares it.
    if (source?.name === PAGE_SOURCES.QUESTION_DETAIL)
      chat.sayWhenReady({ question: source.question }, page === 'topicExercise');
    dispatch(setAiChatModal({ open: true }));
  };
  const close = () => {
    // Closing counts as well: the launcher that takes the window's place then receives the focus,
    // even if the window had opened by itself.
    setIsByHand(true);
    human.close();
    phase.close();
    // The close button of the teaser comes here too, so hideTopic also hears of a topic whose
    // window was never opened.
    if (page === 'topic' && source?.topicId) hideTopic(source.topicId);
  };

  const [isInitiated, setIsInitiated] = useState(false);
  const { act, isCreatingPractice } = useActions({ chat, close, showDepartments: () => human.setIsListShown(true) });
  const press = (action: AiChatAction) => {
    setIsInitiated(true);
    act(action);
  };
  const sayTyped = (text: string) => {
    setIsInitiated(true);
    // Typed words are shown as well as sent. The request for subjects below is only sent, since
    // its text is a command and not something the user wrote.
    show(text, true);
    say(text);
  };
  const askForSubjects = () => {
    // A press while the chat is busy is dropped, not kept for later.
    if (isBusy(state)) return;
    setIsInitiated(true);
    say('show_subject_list');
  };

  const { reportPage } = useChatEvents();
  // An effect event, so that it reads the newest page and chat while only `open` sets it off. As
  // dependencies they would report another click whenever the page changed under an open window.
  const begin = useEffectEvent(() => {
    reportPage(FEATURES.TUTOR_CHAT_BUTTON_CLICKED);
    chat.prepare(page === 'topic');
  });
  useEffect(() => {
    // Runs on mount too if the store already has the chat open; closing reports nothing.
    if (state.open) begin();
  }, [state.open]);

  const titleId = useId();
  const last = messages.at(-1);
  // The check for undefined matters: with no topic greeted and no topic in the source, the two
  // would be equal and the page would pass for greeted.
  const isTopicGreeted = page === 'topic' && greetedTopic !== undefined && greetedTopic === source?.topicId;
  // The last message is shown beside the closed launcher only when it offers CHECK_KNOWLEDGE and
  // no message is still loading.
  const teaser =
    isTopicGreeted && !state.loadingAiMessageCombined && offers(last, 'CHECK_KNOWLEDGE') ? last?.message : undefined;
  // Escape goes one step at a time: it puts away the list of departments if that is shown, and
  // otherwise closes the window. A window that returns takes no focus even if it was opened by
  // hand. The launcher stays away while a human chat is going on, and exercise pages have neither
  // its menu nor the switch of subject.
  return (
    <aside
      id="aiChat"
      aria-label={t('modals.ai_chat_modal.chat_btn')}
      className={joinClasses(
        'ai-chat',
        phase.isShown ? 'chat-active' : isExpected && 'chat-expected',
        phase.isReturning && 'immediate-chat-active',
        phase.isClosing && 'close-animation',
        teaser && 'notification-open',
      )}
    >
      {phase.isShown ? (
        <ChatWindow
          titleId={titleId}
          takesFocus={isAsked && !phase.isReturning}
          onEscape={human.isListShown ? () => human.setIsListShown(false) : close}
          onClose={close}
        >
          <ChatHeader
            titleId={titleId}
            isOpenHour={human.isOpenHour}
            onAskHuman={() => human.setIsListShown(true)}
            onSwitchSubject={isExercisePage(page) ? undefined : askForSubjects}
            onClose={close}
          />
          <Conversation
            messages={messages}
            isTopicPage={page === 'topic'}
            isInitiated={isInitiated}
            isCreatingPractice={isCreatingPractice}
            onAction={press}
          />
          <ChatInput unsent={chat.unsent} onSend={sayTyped} />
          {human.isListShown && (
            <DepartmentsList
              departments={human.departments}
              onChoose={human.handOver}
              onClose={() => human.setIsListShown(false)}
            />
          )}
        </ChatWindow>
      ) : (
        state.visible &&
        !human.isChatting && (
          <Launcher
            teaser={teaser}
            noMenu={state.noMenu || isExercisePage(page)}
            takesFocus={isByHand}
            onOpen={open}
            onAction={press}
            onCloseTeaser={close}
          />
        )
      )}
    </aside>
  );
}
