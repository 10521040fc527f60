import type { ReactNode } from 'react';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { Checkbox } from '../../../ui/kit/display/Checkbox.tsx';
import type { Row } from './wordRows.ts';
import './markableRow.css';

interface MarkProps {
  row: Row;
  onMark: (isChecked: boolean) => void;
  /** The words are still to come. */
  loading?: boolean;
}

interface MarkableRowProps extends MarkProps {
  className?: string;
  /** The row can be read, not marked. */
  locked?: boolean;
  children: ReactNode;
}

/** A pair of words in a list. A press anywhere on it marks it. */
export const MarkableRow = ({ row, onMark, loading, className, locked, children }: MarkableRowProps) => (
  // biome-ignore lint/a11y/useKeyWithClickEvents: the box inside takes the keys
  <li
    className={joinClasses('word-row', className, locked && 'locked', row.isChecked && 'checked')}
    onClick={locked || loading ? undefined : () => onMark(!row.isChecked)}
  >
    {children}
  </li>
);

/** The box of such a row, wherever its columns have room for it. */
export const MarkBox = ({ row, onMark, loading }: MarkProps) => (
  // biome-ignore lint/a11y: one click on the box is one change, not another one for the row
  <span className="mark" onClick={(event) => event.stopPropagation()}>
    <Checkbox
      rounded
      checked={Boolean(row.isChecked)}
      disabled={loading}
      aria-label={row.words.join(' – ')}
      onChange={onMark}
    />
  </span>
);
