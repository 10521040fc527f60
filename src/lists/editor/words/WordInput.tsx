import { memo, type RefObject, useEffect, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { DEVICE_INFO } from '../../../core/device/platform.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { useOnChange } from '../../../ui/kit/base/useOnChange.ts';
import { PlainInput } from '../../../ui/kit/inputs/PlainInput.tsx';
import type { Cell, ListEditor } from '../listEditor.ts';
import type { LanguageOption, ListRow } from '../records.ts';
import { CellPanel } from './CellPanel.tsx';

const maxWordLength = 1000;
/** On-screen keyboards have no Tab key, and stay open from cell to cell. */
const nextCell = { enterKeyHint: 'next' } as const;

interface WordInputProps extends Pick<Cell, 'column'> {
  row: ListRow;
  /** Of the row. */
  index: number;
  language: LanguageOption | null | undefined;
  editor: ListEditor;
  /** Takes the focus when this turns true. */
  isNext?: boolean;
  /** A suggestion was chosen; `isMeaningNext` when the meaning is still to be written. */
  onSuggestion: (isMeaningNext: boolean) => void;
}

/** Writes one word. While it is being written, characters and suggestions are at hand below. */
export const WordInput = memo(function WordInput(props: WordInputProps) {
  const { row, column, index, language, editor, onSuggestion } = props;
  const { t } = useTranslation();
  const placeholder = t(column ? 'general.meaning' : 'general.word');
  const cell = { id: row.id, column };
  const box = useRef<HTMLDivElement>(null);
  const [text, setText] = useState(row.words[column]);
  // What is being typed at this moment is newer than the row.
  useOnChange(row, () => editor.isTyping(cell) || setText(row.words[column]));
  const [isActive, setIsActive] = useActive(box);
  const goOnByEnter = () => {
    // There may be no next cell before.
    flushSync(() => editor.goOn(cell));
    const cells = [...document.querySelectorAll<HTMLInputElement>('.word-input > input')];
    cells[cells.findIndex((field) => field.matches(':focus')) + 1]?.focus();
  };
  return (
    <div ref={box} className="word-input">
      <PlainInput
        type="simple"
        className="light-grey"
        label={`${placeholder} ${index + 1}`}
        placeholder={placeholder}
        dataName={`${column ? 'translation' : 'original'}-${index}`}
        inputLength={maxWordLength}
        value={text}
        focusOnMount={props.isNext}
        noBlurWithoutValue
        onTabClick={() => editor.goOn(cell)}
        onKeyDown={DEVICE_INFO.touch ? goOnByEnter : undefined}
        withoutTypingHelp
        attributes={nextCell}
        onChange={(typed) => {
          setText(typed);
          editor.typeInCell(cell, typed);
        }}
        onFocus={() => {
          setIsActive(true);
          editor.enterCell(cell);
        }}
        onBlur={({ target }) => {
          editor.leaveCell(cell, target === document.activeElement);
          onSuggestion(false);
        }}
      />
      {isActive && (
        <CellPanel
          cell={cell}
          language={language}
          text={text}
          onText={(longer) => {
            setText(longer);
            editor.typeInCell(cell, longer, false);
          }}
          onSuggestion={(suggestion) => {
            setText(suggestion);
            setIsActive(false);
            onSuggestion(editor.chooseSuggestion(cell, suggestion));
          }}
        />
      )}
    </div>
  );
});

const leaveDelayMs = 200;
/** Somebody may only have pressed beside a button, or press a second time what must not move meanwhile. */
const pressDelayMs = 500;

/** A cell stays active until the focus has gone elsewhere. Between its buttons it falls on the row, which can be dragged. */
function useActive(box: RefObject<HTMLElement | null>) {
  const [isActive, setIsActive] = useState(false);
  useEffect(() => {
    if (!isActive) return;
    let timer: ReturnType<typeof setTimeout>;
    const judge = () => {
      const focused = document.activeElement;
      if (!box.current?.contains(focused) && !focused?.matches('.drag-item-wrap')) setIsActive(false);
    };
    const judgeAfter = (ms: number) => {
      clearTimeout(timer);
      timer = setTimeout(judge, ms);
    };
    const enter = ({ target }: FocusEvent) => {
      if (!(target as Element).matches('.word-input > input')) judgeAfter(leaveDelayMs);
      else if ((target as Element).matches(':active')) judgeAfter(pressDelayMs);
      // With the keyboard one cell takes over from the other, and the rows move once.
      else judge();
    };
    const leave = ({ relatedTarget }: FocusEvent) => relatedTarget ?? judgeAfter(pressDelayMs);
    document.addEventListener('focusin', enter);
    document.addEventListener('focusout', leave);
    return () => {
      clearTimeout(timer);
      document.removeEventListener('focusin', enter);
      document.removeEventListener('focusout', leave);
    };
  }, [isActive, box]);
  return [isActive, setIsActive] as const;
}
