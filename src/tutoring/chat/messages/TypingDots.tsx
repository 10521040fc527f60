/*
 * Draws three empty elements as typing dots, which screen readers skip.
 */
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import './typingDots.css';

export const TypingDots = ({ className }: { className?: string }) => (
  <span className={joinClasses('typing-dots', className)} aria-hidden="true">
    <i />
    <i />
    <i />
  </span>
);
