/*
 * Carries out what a button in a tutor message asks for: saying something, switching the subject,
 * opening a practice, showing the departments or closing the chat. Each click enters through act,
 * which drops it while a reply is running or the newest page of the history loads. Where a token
 * must come first, the user's words show at once, the message goes out from the callback of
 * aiTutorInit, and takeBack removes the bubble if that fails.
 */
import { useState } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { createExercise } from '../../content/questions/actions.ts';
import { getTopicExercise } from '../../content/topics/actions.ts';
import { isSamePage } from '../../core/addresses/address.ts';
import { history } from '../../core/addresses/history.ts';
import { navigate } from '../../core/addresses/navigation.ts';
import { FEATURES, PAGE_SOURCES } from '../../core/events/events.ts';
import { setAiChatModal } from '../actions.ts';
import { aiTutorInit } from './actions.ts';
import { describeSource } from './connection/token.ts';
import type { AiChatAction } from './messages/markup.ts';
import type { useMessages } from './messages/useMessages.ts';
import { selectAiChat, type WithAiChat } from './reducer.ts';
import { useChatEvents } from './useChatEvents.ts';

interface Outside {
  chat: ReturnType<typeof useMessages>;
  close: () => void;
  showDepartments: () => void;
}

/** What the buttons in the tutor's messages do. */
export function useActions({ chat: { messages, say, show, takeBack }, close, showDepartments }: Outside) {
  const dispatch = useDispatch();
  const { getState } = useStore<WithAiChat>();
  const { report, reportTopic } = useChatEvents();
  const [isCreatingPractice, setIsCreatingPractice] = useState(false);

  const switchSubject = (action: AiChatAction, subject: string) => {
    // Must be read before the next dispatch, which sets it to false.
    const tutorAvailable = selectAiChat(getState()).chosenDepartmentTutorAvailable;
    dispatch(setAiChatModal({ chosenDepartment: subject, chosenDepartmentTutorAvailable: false }));
    const callback = () => report(FEATURES.TUTOR_SUBJECT_SWITCHED, { subject });
    const sayIt = () => say(JSON.stringify(action), { callback });
    dispatch(
      aiTutorInit({ subject, tutorAvailable, preventLoadHistory: true, callback: sayIt, errorCallback: takeBack }),
    );
  };

  const checkKnowledge = (action: AiChatAction) => {
    const { open, authCall, source, chosenDepartmentTutorAvailable } = selectAiChat(getState());
    // The launcher shows this button too.
    if (!open) dispatch(setAiChatModal({ open: true }));
    const sayIt = () => say(JSON.stringify(action));
    const context = describeSource(source, chosenDepartmentTutorAvailable);
    // After "postpone" a token is requested before the message goes out. With any other value,
    // null included, it goes out at once.
    if (authCall === 'postpone')
      dispatch(aiTutorInit({ ...context, preventLoadHistory: true, callback: sayIt, errorCallback: takeBack }));
    else sayIt();
    reportTopic(FEATURES.TUTOR_TOPIC_PROMPT_CLICKED, { value: action.text });
  };

  const practise = ({ param }: AiChatAction) => {
    // Drops a second click while the first is at work, and a param that names no topic, such as a
    // plain string.
    if (isCreatingPractice || !param || typeof param !== 'object') return;
    const { topic_id, stream_id } = param;
    setIsCreatingPractice(true);
    const create = () => {
      const createData = {
        exercise: { stage: 'topic', topic_id, stream_id },
        source: PAGE_SOURCES.TOPIC_DETAIL,
      } as const;
      dispatch(createExercise({ createData, callback: () => setIsCreatingPractice(false) }));
    };
    const page = history.location.pathname;
    // Runs when the search for an exercise has ended. With id 12 on the same page it goes to
    // /exercise/12/regular. Without an id it creates an exercise, and the button keeps loading
    // until that calls back. On another page only the loading ends.
    const open = (exerciseId?: number | false) => {
      // The chat stays open from page to page. Whoever has gone on meanwhile stays there.
      const isHere = isSamePage(page, history.location.pathname);
      if (isHere && !exerciseId) return create();
      setIsCreatingPractice(false);
      if (isHere) navigate(`/exercise/${exerciseId}/regular`);
    };
    dispatch(getTopicExercise({ topic_id, callback: open }));
    // The button may offer another topic than that of the page, and then nothing is reported.
    const isOfPage = selectAiChat(getState()).source?.topicId === topic_id;
    if (isOfPage) reportTopic(FEATURES.TUTOR_TOPIC_PRACTICE_BUTTON_CLICKED);
  };

  const resend = () => {
    // The last message is taken to be the error with the button, so the question stands one before
    // it. If no question is there, an empty message goes out; otherwise the question shows again
    // as a new bubble.
    const question = messages.at(-2);
    if (question?.type !== 'user') return say('');
    show(question.message);
    say(question.message);
  };

  const act = (action: AiChatAction) => {
    // Read from the store at the click, so that flags raised since the last drawing count too.
    const { loadingAiMessageCombined: isAnswering, loadingChatHistory, loadingPrevHistory } = selectAiChat(getState());
    // The newest page of the history takes the place of all messages. An older one comes above them.
    if (isAnswering || (loadingChatHistory && !loadingPrevHistory)) return;
    const { type, text = '', param } = action;
    // A type without a case does nothing.
    switch (type) {
      case 'SUBJECT_SWITCH':
        if (typeof param !== 'string' || param === 'continue') return say('continue');
        // Comes before the request, because show notes the id by which takeBack finds the bubble.
        show(text);
        return switchSubject(action, param);
      case 'CHECK_KNOWLEDGE':
        show(text);
        return checkKnowledge(action);
      case 'PRACTICE_TOPIC':
        return practise(action);
      case 'HANDLE_ERROR_RESEND':
        return resend();
      case 'ZENDESK':
        return showDepartments();
      case 'CLOSE':
        return close();
      case 'ANSWER_EXPLANATION_ACTION':
        show(text);
        return say(JSON.stringify(action));
    }
  };
  return { act, isCreatingPractice };
}
