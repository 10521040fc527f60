import type { MouseEvent } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button, type ButtonProps } from '../../../ui/buttons/Button.tsx';
import type { WordListExercise } from '../../records.ts';
import './hintLine.css';

/** Which row of characters shows. */
export type LetterCase = 'lowercase' | 'uppercase';

interface SpecialCharactersProps {
  currentItem: { answer_locale: string };
  specialCharacters: WordListExercise['special_characters'];
  specialCharactersSize: LetterCase;
  setSpecialCharactersSize: (size: LetterCase) => void;
  answerWord: string;
  setAnswerWord: (text: string) => void;
  disabled?: boolean;
  /** -1: the Tab key goes past the buttons, to the next field. */
  tabIndex?: -1;
}

/** Buttons for letters of the answer language that a keyboard may not have. */
export function SpecialCharacters(props: SpecialCharactersProps) {
  const { specialCharacters, specialCharactersSize: size, answerWord, disabled, tabIndex } = props;
  const { t } = useTranslation();
  const rows = specialCharacters[props.currentItem.answer_locale];
  if (!rows?.lowercase?.length) return null;
  const isUppercase = size === 'uppercase';
  return (
    <div className="char-keyboard hide-xs">
      <div className="chars notranslate">
        {rows[size]?.map((character) => (
          <Key
            key={character}
            symbol={character}
            disabled={disabled}
            tabIndex={tabIndex}
            onClick={() => props.setAnswerWord(answerWord + character)}
          />
        ))}
      </div>
      <Key
        iconName="keyboard-capslock"
        aria-label={t('admin_quiz_editor.quiz_answers.check_capital_letters_label')}
        aria-pressed={isUppercase}
        active={isUppercase}
        disabled={disabled}
        tabIndex={tabIndex}
        onClick={() => props.setSpecialCharactersSize(isUppercase ? 'lowercase' : 'uppercase')}
      />
    </div>
  );
}

const Key = ({ tabIndex = 0, ...rest }: ButtonProps) => (
  <Button type="char" className="inline-grey" btnType="button" tabIndex={tabIndex} onMouseDown={keepFocus} {...rest} />
);

/** The answer field keeps the focus, so that typing goes on after the character. */
const keepFocus = (event: MouseEvent) => event.preventDefault();
