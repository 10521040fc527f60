import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import './word.css';

interface Props {
  text: string;
  lang: string | undefined;
  className?: string;
}

/** Beyond this many characters a word is a sentence, and set smaller. */
const SENTENCE_LENGTH = 40;

export const WordText = ({ text, lang, className }: Props) => (
  <span className={joinClasses('text', text.length > SENTENCE_LENGTH && 'long', className)} dir="auto" lang={lang}>
    {text}
  </span>
);
