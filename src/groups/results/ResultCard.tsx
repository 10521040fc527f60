import { memo } from 'react';
import { Icon } from '../../ui/kit/base/Icon.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { RecordName } from './RecordName.tsx';
import type { ResultRecord } from './resultRecord.ts';
import './resultCard.css';

interface ResultCardProps {
  record: ResultRecord;
  /** How many there are. */
  info: string;
  /** There is nothing yet, which the dialog explains. */
  isEmpty: boolean;
  onOpen: (record: ResultRecord) => void;
}

/** A row that opens the results of an item or a member. */
export const ResultCard = memo(function ResultCard({ record, info, isEmpty, onOpen }: ResultCardProps) {
  return (
    <li>
      <button
        type="button"
        className={joinClasses('result-card', isEmpty && 'disabled')}
        onClick={() => onOpen(record)}
      >
        <RecordName record={record} />
        <span className="info">{info}</span>
        <Icon name="chevron-right" />
      </button>
    </li>
  );
});
