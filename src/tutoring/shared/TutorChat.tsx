import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { IS_NATIVE } from '../../core/device/native.ts';
import { useExtra } from '../../core/lazy.tsx';
import { selectAiChat } from '../chat/reducer.ts';

const load = () => import('../chat/TutorChatLanding.tsx');
/** By then the page has asked for what it shows. */
const pageFirstMs = 1000;

/** The AI tutor's chat, in a browser. Its code comes after the page, or when somebody opens the chat. */
export default function TutorChat() {
  const { open, visible } = useSelector(selectAiChat);
  const [isPageThere, setIsPageThere] = useState(false);
  useEffect(() => {
    if (IS_NATIVE || !visible) return;
    const timer = setTimeout(() => setIsPageThere(true), pageFirstMs);
    return () => clearTimeout(timer);
  }, [visible]);
  const Chat = useExtra(load, open && !IS_NATIVE, isPageThere);
  return Chat && <Chat />;
}
