/*
 * Renders the help below the cell being written: special characters of its language and the
 * suggestions stored for it. The suggestions come from the store, matched by row id and column,
 * while the text and both callbacks come from the input that owns the cell. Nothing typed is kept
 * here; a pressed character or word goes up through a callback and returns as `text`.
 */
import { type MouseEvent, useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { type LetterCase, SpecialCharacters } from '../../../practice/shared/hintLine/SpecialCharacters.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import type { Cell } from '../listEditor.ts';
import type { LanguageOption } from '../records.ts';
import type { WithCreateList } from '../reducer.ts';

interface CellPanelProps {
  cell: Cell;
  language: LanguageOption | null | undefined;
  text: string;
  onText: (text: string) => void;
  onSuggestion: (suggestion: string) => void;
}

/** Letters that a keyboard may not have, and words that the server suggests. */
export function CellPanel({ cell, language, text, onText, onSuggestion }: CellPanelProps) {
  const [letterCase, setLetterCase] = useState<LetterCase>('lowercase');
  // An entry keeps its identity until a newer one for the same cell replaces it, so the effect
  // below scrolls when suggestions arrive and not at each letter typed.
  const found = useSelector(({ createListReducer }: WithCreateList) =>
    createListReducer.suggestions.find(({ id, column }) => id === cell.id && column === cell.column),
  );
  // Null while nothing is rendered, and then the effect does nothing. Otherwise it is the way up
  // to the whole row, which is scrolled into view together with the panel.
  const panel = useRef<HTMLDivElement>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: suggestions make the panel higher
  useEffect(() => void panel.current?.closest('.pair-creator')?.scrollIntoView({ block: 'nearest' }), [found]);
  const { lowercase = [], uppercase = [] } = language?.special_characters ?? {};
  // The words serve as React keys, so duplicates must go. With "tree" in the cell, "tree", "tree",
  // "wood" leaves "wood" alone.
  const suggestions = [...new Set(found?.suggestions)].filter((suggestion) => suggestion !== text);
  if (!lowercase.length && !suggestions.length) return null;
  return (
    <div ref={panel} className="cell-panel">
      <SpecialCharacters
        currentItem={{ answer_locale: 'own' }}
        specialCharacters={{ own: { lowercase, uppercase } }}
        specialCharactersSize={letterCase}
        setSpecialCharactersSize={setLetterCase}
        answerWord={text}
        setAnswerWord={onText}
        tabIndex={-1}
      />
      {suggestions.length > 0 && (
        <ul className="suggestion-list">
          {suggestions.map((suggestion) => (
            <li key={suggestion}>
              <Button
                color="grey"
                btnType="button"
                small
                title={suggestion}
                onMouseDown={keepFocus}
                onClick={() => onSuggestion(suggestion)}
              />
            </li>
          ))}
        </ul>
      )}
    </div>
  );
}

/** Leaving the cell would commit what was typed, a moment after the suggestion. */
const keepFocus = (event: MouseEvent) => event.preventDefault();
