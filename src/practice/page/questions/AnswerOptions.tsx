import { Button } from '../../../ui/buttons/Button.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import type { ExerciseAnswerInputProps } from '../parts.ts';

export const AnswerOptions = ({ options, pickOption, isBlocked }: ExerciseAnswerInputProps) => (
  <div className="answer-btn-group">
    {options.map((option) => (
      <Button
        key={option.word_id}
        type="answer"
        btnType="button"
        tabIndex={0}
        className={joinClasses('btn-multiple notranslate', String(option.word_id), option.mark)}
        title={option.label}
        disabled={isBlocked}
        onClick={() => pickOption(option)}
      >
        {(option.mark === 'correct' || option.mark === 'incorrect') && <Icon name={option.mark} />}
      </Button>
    ))}
  </div>
);
