import { useSelector } from 'react-redux';
import { selectUser } from '../../core/user/selectors.ts';
import { AiChatWindow } from './AiChatWindow.tsx';

/** Each user has a chat of their own; signing out ends it. */
export default function TutorChatLanding() {
  const { id } = useSelector(selectUser);
  return id === undefined ? null : <AiChatWindow key={id} />;
}
