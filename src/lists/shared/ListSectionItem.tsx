import { memo } from 'react';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import { PlayButton } from '../../ui/media/speech/PlayButton.tsx';
import type { ListLocale, WordPerformance, WordRow } from '../records.ts';
import { MarkableRow, MarkBox } from './wordRows/MarkableRow.tsx';
import { WordCounts } from './wordRows/WordCounts.tsx';
import './listSectionItem.css';

export interface ListSectionItemProps {
  item: WordRow;
  sectionId?: string;
  /** The field that holds the results to show, such as `all_results_performance`. */
  section?: string;
  locales?: Pick<ListLocale, 'code'>[];
  onChange?: (sectionId: string | undefined, id: string, isChecked: boolean) => void;
  loading?: boolean;
  /** The row can be read, not marked. */
  locked?: boolean;
  isPublic?: boolean;
  setIsOpenRegisterModal?: (isOpen: boolean) => void;
}

/** A pair of words with its pronunciation, how often it went right and wrong, and a box to mark it. */
export const ListSectionItem = memo(function ListSectionItem(props: ListSectionItemProps) {
  const { item, sectionId, section, locales = [], onChange, loading, locked } = props;
  const results = section ? (item as unknown as Record<string, WordPerformance | undefined>)[section] : undefined;
  const mark = (isChecked: boolean) => onChange?.(sectionId, item.id, isChecked);
  const speaker = (position: 0 | 1, className?: string) => (
    <PlayButton
      id={`${item.id}${position + 1}`}
      word={item.words[position]}
      lang={locales[position]?.code}
      className={className}
      disabled={loading}
      isPublic={props.isPublic}
      setIsOpenRegisterModal={props.setIsOpenRegisterModal}
    />
  );
  const word = (position: 0 | 1, className: string) => (
    <span className={joinClasses('notranslate', className)} translate="no" lang={locales[position]?.code}>
      {loading ? <Skeleton type="desc" /> : item.words[position]}
    </span>
  );
  return (
    <MarkableRow row={item} onMark={mark} loading={loading} locked={locked} className="list-section-item">
      <div className="question">
        {speaker(0)}
        <span className="words">
          {word(0, 'first-word')}
          {word(1, 'second-word hide-s hide-m hide-l')}
        </span>
      </div>
      <div className="answer">
        {speaker(1, 'hide-xs')}
        {word(1, 'hide-xs')}
        <WordCounts performance={results} />
        {!locked && <MarkBox row={item} onMark={mark} loading={loading} />}
      </div>
    </MarkableRow>
  );
});
