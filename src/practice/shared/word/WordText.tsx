import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import './word.css';

interface Props {
  text: string;
  lang: string | undefined;
  className?: string;
}

/** Beyond this many characters a word takes two lines on a phone, and is set smaller where there is little room. */
const LINE_LENGTH = 20;
/** Beyond this many it is a sentence, and always set smaller. */
const SENTENCE_LENGTH = 40;

export function WordText({ text, lang, className }: Props) {
  const size = text.length > SENTENCE_LENGTH ? 'long' : text.length > LINE_LENGTH && 'phrase';
  return (
    <span className={joinClasses('text', size, className)} dir="auto" lang={lang}>
      {text}
    </span>
  );
}
