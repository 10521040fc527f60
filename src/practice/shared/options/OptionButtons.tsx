import type { MouseEvent, ReactNode } from 'react';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import './optionButtons.css';

export interface ShownOption {
  id: number;
  label: ReactNode;
  /** After the verdict, on the options that matter. */
  mark?: 'default' | 'correct' | 'incorrect';
  /** Where several are chosen before the verdict. */
  isChosen?: boolean;
  className?: string;
}
interface Props {
  options: ShownOption[];
  isBlocked: boolean | undefined;
  className?: string;
  pick: (index: number, event: MouseEvent<HTMLElement>) => void;
}

/** The options of a question, each with the key that picks it. */
export const OptionButtons = ({ options, isBlocked, className, pick }: Props) => (
  <div className={joinClasses('answer-btn-group', className)}>
    {options.map(({ id, label, mark, isChosen, className: own }, index) => (
      <Button
        key={id}
        type="answer"
        btnType="button"
        tabIndex={0}
        className={joinClasses('btn-multiple', own, mark, isChosen && 'selected active')}
        title={label}
        aria-pressed={isChosen}
        disabled={isBlocked}
        // The second click of a double click was meant for what stood here before, such as "Start".
        onClick={(event) => event.detail < 2 && pick(index, event)}
      >
        {(mark === 'correct' || mark === 'incorrect') && <Icon name={mark} />}
      </Button>
    ))}
  </div>
);
