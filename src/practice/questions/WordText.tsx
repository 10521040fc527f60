import { joinClasses } from '../../ui/kit/base/joinClasses.ts';

/** Beyond this many characters a word is a sentence, and set smaller. */
const SENTENCE_LENGTH = 40;

export const WordText = ({ text, className }: { text: string; className?: string }) => (
  <span className={joinClasses('text', text.length > SENTENCE_LENGTH && 'long', className)} dir="auto">
    {text}
  </span>
);
