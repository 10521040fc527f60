/*
 * Draws one pair of words as a row that can be marked, with the first answer and the counts of
 * this run. The row decides from its section's title whether the word was asked, and passes the
 * answer on to the memoised pair, which holds the words and the play buttons. The answer is drawn
 * in two places, each with its own hide classes.
 */
import { memo } from 'react';
import type { ListLocale, WordPerformance } from '../../../lists/records.ts';
import { MarkableRow, MarkBox } from '../../../lists/shared/wordRows/MarkableRow.tsx';
import { WordCounts } from '../../../lists/shared/wordRows/WordCounts.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { PlayButton } from '../../../ui/media/speech/PlayButton.tsx';
import type { ResultRow } from '../records.ts';
import './resultWordRow.css';

interface ResultWordRowProps {
  item: ResultRow;
  /** What became of the word in this run. */
  performance?: WordPerformance;
  sectionId: string;
  title?: string;
  /** The last of these titles stands for words that were not asked. */
  orderedSections: readonly string[];
  locales?: readonly ListLocale[];
  /** The row can be read, not marked. */
  locked?: boolean;
  onChange: (sectionId: string, id: string, isChecked: boolean) => void;
  isPublic?: boolean;
  setIsOpenRegisterModal?: (isOpen: boolean) => void;
}

/** A pair of words with the answer that was given first, and how often it went right and wrong. */
export const ResultWordRow = memo(function ResultWordRow(props: ResultWordRowProps) {
  const { item, performance, sectionId, title, orderedSections, locales, locked, onChange } = props;
  // The sixth title is "Nog niet geoefend" in the initial state. Under that title, or under none,
  // the row shows neither answer nor counts, even if the item holds an answer.
  const wasAsked = Boolean(title) && title !== orderedSections[5];
  const answer = wasAsked ? item.first_attempt_answer : undefined;
  // The row and its box share this handler, so a press on either reports the same section and
  // word.
  const mark = (isChecked: boolean) => onChange(sectionId, item.id, isChecked);
  return (
    <MarkableRow row={item} onMark={mark} locked={locked} className="pair-list-item">
      <Pair
        id={item.id}
        words={item.words}
        answer={answer}
        locales={locales}
        locked={locked}
        isPublic={props.isPublic}
        setIsOpenRegisterModal={props.setIsOpenRegisterModal}
      />
      <div className="column last">
        {drawAnswer(answer, 'hide-xs')}
        <div className={joinClasses('check', answer && 'answer')}>
          {wasAsked && <WordCounts performance={performance} />}
          {!locked && <MarkBox row={item} onMark={mark} />}
        </div>
      </div>
    </MarkableRow>
  );
});

interface PairProps extends Pick<ResultWordRowProps, 'locales' | 'locked' | 'isPublic' | 'setIsOpenRegisterModal'> {
  id: string;
  /**
   * The memo compares props by identity, so this array must stay the same object when only the
   * mark changes, or the pair is drawn again.
   */
  words: ResultRow['words'];
  answer?: string | null;
}

// Apart from the row: a press that marks hundreds of rows draws only their boxes anew.
const Pair = memo(({ id, words, answer, locales, locked, ...visitor }: PairProps) => {
  // The button's id is the word's id followed by 1 or 2: word "a" gives "a1" and "a2", so the two
  // buttons differ. In a locked row only the second is disabled.
  const speaker = (position: 0 | 1) => (
    <PlayButton
      id={`${id}${position + 1}`}
      word={words[position]}
      lang={locales?.[position]?.locale}
      className={position === 1 ? 'hide-xs' : undefined}
      disabled={locked && position === 1}
      {...visitor}
    />
  );
  // Browser translation must leave these words alone, or it would change the very pair that is
  // being learned.
  const word = (position: 0 | 1, className?: string) => (
    <span className={joinClasses('notranslate', className)} translate="no" lang={locales?.[position]?.locale}>
      {words[position]}
    </span>
  );
  return (
    <>
      <div className="column">
        {speaker(0)}
        <span className="words">
          {word(0, 'first-word')}
          {word(1, 'second-word hide-s hide-m hide-l')}
          {drawAnswer(answer, 'hide-s hide-m hide-l')}
        </span>
      </div>
      <div className="column hide-xs">
        {speaker(1)}
        {word(1)}
      </div>
    </>
  );
});

/**
 * Null, undefined and an empty string draw nothing. The constant may stand below the components
 * because they call it only while drawing, when the module has been evaluated.
 */
const drawAnswer = (answer: string | null | undefined, className: string) =>
  answer && (
    <span className={`notranslate given-answer ${className}`} translate="no">
      {answer}
    </span>
  );
