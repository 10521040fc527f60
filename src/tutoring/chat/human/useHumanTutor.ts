/*
 * Leads the user from the AI chat to a chat in the support widget. Showing the list of subjects
 * loads the widget, and the departments are read after loading and again once it has connected.
 * Choosing one records it in the store, opens the widget and leaves the AI chat. The widget's own
 * events then come back through the handlers given to loadWidget, which report them and note when
 * the chat is closed.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { FEATURES } from '../../../core/events/events.ts';
import { handleError } from '../../../core/failures/errors.ts';
import { useOnChange } from '../../../ui/kit/base/useOnChange.ts';
import { aiTutorAnalytics, setAiChatModal } from '../../actions.ts';
import { selectAiChat, type WithAiChat } from '../reducer.ts';
import { useChatEvents } from '../useChatEvents.ts';
import { getDefaultDepartment, isTutorChatOpen } from './hours.ts';
import {
  chooseDepartment,
  connectToTutors,
  type Department,
  loadWidget,
  readDepartments,
  tellWidget,
  whenWidgetIsReady,
} from './supportWidget.ts';

/** The way from the AI tutor to a human one: the subjects to choose from, and the chat of the support widget. */
export function useHumanTutor(leaveAiChat: () => void) {
  const dispatch = useDispatch();
  const { getState } = useStore<WithAiChat>();
  const { report } = useChatEvents();
  const { open } = useSelector(selectAiChat);
  // Told when the chat opens: nobody loses the way while reading.
  const [isOpenHour, setIsOpenHour] = useState(() => open && isTutorChatOpen(new Date()));
  useOnChange(open, () => setIsOpenHour(open && isTutorChatOpen(new Date())));
  const [departments, setDepartments] = useState<Department[]>([]);
  const [isListShown, setIsListShown] = useState(false);
  const [isChatting, setIsChatting] = useState(false);

  // Reads the store when it is called, because the widget's handlers run long after the render
  // that made them. Without a chosen department, tutor_type is the default for the present time:
  // at 14:00 in Amsterdam that is Biologie.
  const describePage = () => {
    const { source, chosenDepartment } = selectAiChat(getState());
    return {
      source: source?.name ?? '',
      chapter_id: source?.chapterId ?? null,
      topic_id: source?.topicId ?? null,
      question_id: source?.question?.id ?? null,
      chapter_name: source?.chapterName ?? '',
      topic_name: source?.topicName ?? '',
      tutor_type: chosenDepartment ?? getDefaultDepartment(readDepartments(), isTutorChatOpen(new Date())),
      ai: false,
    };
  };
  // Runs again whenever the list is shown. If the script is already there, this just renews the
  // handlers and reads the departments anew. After a failure the list closes, so showing it again
  // makes another attempt.
  const load = useEffectEvent(async () => {
    try {
      await loadWidget({
        onClose: () => setIsChatting(false),
        onStart: (tutor_online) => report(FEATURES.TUTOR_CHAT_STARTED, { tutor_online, ...describePage() }),
        onRating: (rating) => report(FEATURES.TUTOR_CHAT_RATING, { tutor_online: true, rating, ...describePage() }),
      });
      setDepartments(readDepartments());
    } catch (failure) {
      dispatch(handleError(failure, 'notification'));
      setIsListShown(false);
    }
  });
  const connect = useEffectEvent(() => {
    // Fills in a default only where nothing is chosen, so an earlier choice stays.
    if (selectAiChat(getState()).chosenDepartment === null)
      dispatch(setAiChatModal({ chosenDepartment: getDefaultDepartment(readDepartments(), isOpenHour) }));
    connectToTutors(() => setDepartments(readDepartments()));
  });
  // Becomes true when the list is first shown and never goes back, so closing the list does not
  // stop the wait for the widget.
  const [isWanted, setIsWanted] = useState(false);
  if (isListShown && !isWanted) setIsWanted(true);
  // Stands before the effect that loads the script: effects run in order, so the observer is
  // already watching when the widget sets itself up.
  useEffect(() => (isWanted ? whenWidgetIsReady(() => connect()) : undefined), [isWanted]);
  useEffect(() => {
    if (isListShown) void load();
  }, [isListShown]);

  // The next user of the page is somebody else.
  useEffect(() => () => tellWidget('close', 'hide', 'logout'), []);

  return {
    isOpenHour,
    departments,
    isListShown,
    setIsListShown,
    isChatting,
    close: () => {
      tellWidget('close', 'hide');
      setIsChatting(false);
    },
    // The store gets the subject before the widget opens, so that describePage finds it as
    // tutor_type when the chat starts.
    handOver: ({ name }: Department) => {
      dispatch(setAiChatModal({ chosenDepartment: name, chosenDepartmentTutorAvailable: true }));
      dispatch(aiTutorAnalytics({ action: 'human_tutor_switch' }));
      setIsListShown(false);
      setIsChatting(true);
      chooseDepartment(name);
      tellWidget('show', 'open');
      leaveAiChat();
      report(FEATURES.TUTOR_SWITCHED_TO_HUMAN, { subject: name });
    },
  };
}
