/*
 * Draws a pair of words as a markable row whose contents sit in two memoized halves. `MarkableRow`
 * and `MarkBox` get the item and the `mark` callback, while `Question` and `Answer` get only
 * values that a mark does not change. Both halves draw through `drawSpeaker` and `drawWord`, which
 * pick the word and its language by position, 0 or 1.
 */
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
  const { item, sectionId, section, locales, onChange, loading, locked, isPublic, setIsOpenRegisterModal } = props;
  // The field is chosen by name at run time, which the type of a row cannot express, hence the
  // cast. Without a section, or on a row that lacks the field, there are no results.
  const results = section ? (item as unknown as Record<string, WordPerformance | undefined>)[section] : undefined;
  const mark = (isChecked: boolean) => onChange?.(sectionId, item.id, isChecked);
  // Leaves out `item` and `mark`: `memo` compares props one by one, and either of these would
  // differ after a mark and draw both halves again.
  const pair = { id: item.id, words: item.words, locales, loading, isPublic, setIsOpenRegisterModal };
  return (
    <MarkableRow row={item} onMark={mark} loading={loading} locked={locked} className="list-section-item">
      <Question {...pair} />
      <div className="answer">
        <Answer {...pair} results={results} />
        {!locked && <MarkBox row={item} onMark={mark} loading={loading} />}
      </div>
    </MarkableRow>
  );
});

interface PairProps extends Pick<ListSectionItemProps, 'locales' | 'loading' | 'isPublic' | 'setIsOpenRegisterModal'> {
  id: string;
  words: WordRow['words'];
}

// Apart from the row: a press that marks hundreds of rows draws only their boxes anew.
const Question = memo((pair: PairProps) => (
  <div className="question">
    {drawSpeaker(pair, 0)}
    <span className="words">
      {drawWord(pair, 0, 'first-word')}
      {drawWord(pair, 1, 'second-word hide-s hide-m hide-l')}
    </span>
  </div>
));

/**
 * `results` is taken out first, because `drawSpeaker` spreads whatever it does not name onto the
 * button.
 */
const Answer = memo(({ results, ...pair }: PairProps & { results?: WordPerformance }) => (
  <>
    {drawSpeaker(pair, 1, 'hide-xs')}
    {drawWord(pair, 1, 'hide-xs')}
    <WordCounts performance={results} />
  </>
));

/**
 * The position counts from 0 but the id from 1: the row `placeholder-3` gets `placeholder-31` and
 * `placeholder-32`, which keeps its two speakers apart. `visitor` holds `isPublic` and
 * `setIsOpenRegisterModal`.
 */
const drawSpeaker = ({ id, words, locales, loading, ...visitor }: PairProps, position: 0 | 1, className?: string) => (
  <PlayButton
    id={`${id}${position + 1}`}
    word={words[position]}
    lang={locales?.[position]?.code}
    className={className}
    disabled={loading}
    {...visitor}
  />
);

/**
 * The class and the attribute both ask browser translators to leave the word alone, since a
 * translated word would give away or spoil the pair. `lang` is absent when the locales are not
 * known.
 */
const drawWord = ({ words, locales, loading }: PairProps, position: 0 | 1, className: string) => (
  <span className={joinClasses('notranslate', className)} translate="no" lang={locales?.[position]?.code}>
    {loading ? <Skeleton type="desc" /> : words[position]}
  </span>
);
