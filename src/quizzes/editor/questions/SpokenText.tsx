/*
 * Joins a text input to a button that plays the same text. The parent holds the value, so the
 * button gets what was typed last; it is disabled while there is only white space.
 */
import { Input } from '../../../ui/kit/inputs/Input.tsx';
import { PlayButton } from '../../../ui/media/speech/PlayButton.tsx';
import type { QuizQuestion } from '../records.ts';

/**
 * Used when a question has no locale or an empty one.
 */
const DEFAULT_SPEECH_LOCALE = 'nl';

interface SpokenTextProps {
  question: QuizQuestion;
  label: string;
  value: string;
  onChange: (text: string) => void;
}

/** What a dictation says, and how it sounds. */
export const SpokenText = ({ question, label, value, onChange }: SpokenTextProps) => (
  <div className="spoken-text">
    <Input
      type="text"
      color="grey"
      disabledError
      withoutTypingHelp
      floatingLabel
      label={label}
      value={value}
      onChange={onChange}
    />
    <PlayButton
      id={question.id}
      word={value}
      lang={question.speech_locale || DEFAULT_SPEECH_LOCALE}
      disabled={!value.trim()}
      tabIndex={0}
    />
  </div>
);
