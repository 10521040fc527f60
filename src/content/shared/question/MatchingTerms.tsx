/*
 * Lets the user match terms with definitions by pressing one of each, and shows after the check
 * which pairs were right. Terms keep their rows; the pairing state holds the order of the
 * definitions and the rows that count as paired. A completed choice updates this state and also
 * reports the matched pairs through setAnswer. The rows are then worked out anew from the question
 * and the pairing at each render.
 */
import { useRef, useState } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { RichText } from '../../../ui/richText/RichText.tsx';
import { readAnswer, toAnswerHtml } from './answerText.ts';
import { findDefinition } from './checks.ts';
import { getMatchedPairs, pairSelectedItems, startPairing } from './pairing.ts';
import type { QuestionContentProps } from './QuestionContent.tsx';
import { useSlide } from './useSlide.ts';
import './matchingTerms.css';

type Column = 'term' | 'definition';

/** Two columns to match: one entry is chosen in each, and the definition slides to its term. */
export function MatchingTerms({
  currentItem,
  answer: given,
  setAnswer,
  pressCheck,
  disabled,
  isHost,
}: QuestionContentProps) {
  const { t } = useTranslation();
  // The initial pairing is built from the given pairs on the first render only. Later changes to
  // the question or its answer don't reach it unless the component is mounted anew.
  const [pairing, setPairing] = useState(() => startPairing(currentItem, given.matchedPairs));
  // Holds row numbers, not ids. It never keeps both columns at once, since the second choice makes
  // a pair and empties it.
  const [selected, setSelected] = useState<{ [column in Column]?: number }>({});
  const list = useRef<HTMLDivElement>(null);
  const rememberPlaces = useSlide(list, '.definition', pairing);

  // Pressing the chosen entry again takes the choice back, and pressing another in the same column
  // replaces it. With term row 2 chosen, pressing definition row 0 completes the pair.
  const select = (column: Column, row: number) => {
    const choice = { ...selected, [column]: selected[column] === row ? undefined : row };
    if (choice.term === undefined || choice.definition === undefined) return setSelected(choice);
    const next = pairSelectedItems(pairing, choice.term, choice.definition);
    // Has to run before the new pairing is set, while the definitions still stand in their old
    // rows; the slide starts from there.
    rememberPlaces();
    setPairing(next);
    setSelected({});
    setAnswer((answer) => ({ ...answer, matchedPairs: getMatchedPairs(currentItem, next) }));
  };
  // What was chosen when the time ran out is of no use any more.
  const isSelected = (column: Column, row: number) => !pressCheck && selected[column] === row;
  // The longer column sets the number of rows. With 3 terms and 4 definitions, the last row has no
  // term, so each cell has to allow for a missing entry.
  const rows = Array.from({ length: Math.max(currentItem.answers.length, pairing.definitions.length) }, (_, row) => {
    const term = currentItem.answers[row];
    const definition = pairing.definitions[row];
    const own = term && findDefinition(currentItem, term.id)?.answer_text;
    const isPaired = pairing.pairedRows.includes(row);
    // Compares texts, not ids, so of two definitions with the same wording either one is right.
    const isRight = own === definition?.answer_text;
    // Stays falsy before the check and for rows that nobody has paired, even if the right
    // definition happens to lie there.
    const verdict = isPaired && pressCheck && (isRight ? 'correct' : 'incorrect');
    // Beside a term that nobody has matched lies a chance neighbour. After the check only its own definition counts.
    const isChance = term && pressCheck && !isPaired;
    // The key is made of column and id, without the row; the position comes from gridRow alone. A
    // key with the row in it would replace the element on each move, and nothing could slide.
    const draw = (column: Column, id: number, html: string, result: string | false | undefined, answer?: string) => (
      <button
        key={`${column} ${id}`}
        type="button"
        className={joinClasses(
          'matching-entry',
          column,
          isSelected(column, row) && 'selected',
          isPaired && 'paired',
          pressCheck && 'disabled',
          result,
        )}
        style={{ gridRow: row + 1 }}
        title={readAnswer(html)}
        aria-pressed={isSelected(column, row)}
        disabled={pressCheck || disabled || isHost}
        onClick={() => select(column, row)}
      >
        {html && <RichText as="span" html={toAnswerHtml(html)} hasFormulas />}
        {answer && <RichText as="span" className="answer" html={toAnswerHtml(answer)} hasFormulas />}
      </button>
    );
    // A wrong pair is marked at the definition only, which then also shows the term's own one
    // below it. For an unpaired term the neighbour's text is emptied after the check, and its own
    // definition stands there without a verdict.
    return [
      term && draw('term', term.id, term.answer_display, isRight && verdict),
      definition &&
        draw(
          'definition',
          definition.id,
          isChance ? '' : definition.answer_text,
          verdict,
          isChance || verdict === 'incorrect' ? own : '',
        ),
    ];
  });
  return (
    <>
      <h3 className="matching-title">{t('exercise.matching_type_title')}</h3>
      {/* In one list, so that an entry stays the same element when it moves to another row. */}
      <div ref={list} className="matching-terms">
        {rows.flat()}
      </div>
    </>
  );
}
