/*
 * Lets somebody edit a table inside its block of the text. Events bubble from the cells to one
 * wrapper, which remembers the focused place and passes typed cells to the record, while the
 * toolbar is drawn through a portal among the field's toolbars. Typing goes to saveCell and a
 * change of shape to redraw; whenever record.drawn changes, the caret is put back into the
 * remembered cell.
 */
import { type FocusEvent, type MouseEvent, useEffect, useEffectEvent, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { useDispatch } from 'react-redux';
import type { TableData } from '../../../ui/richText/pageContent/documentFormat.ts';
import { handleAddFormulaModal } from '../dialogs/actions.ts';
import type { AddEmbedBlock } from '../embeds.ts';
import { copyFromCell, pasteIntoCell } from './cellClipboard.ts';
import { findCell, findPlace, insertFormula, placeCaretAtEnd, replaceFormula } from './cells.ts';
import { EditableTable } from './EditableTable.tsx';
import { moveByRow } from './moveByRow.ts';
import { TableToolbar } from './TableToolbar.tsx';
import type { CellPlace } from './tableRules.ts';
import { useCaret } from './useCaret.ts';
import { useTableRecord } from './useTableRecord.ts';
import './tableEditor.css';

export interface TableEditorProps {
  /** The table's element in the text, which holds the record. */
  block: HTMLElement;
  /** Takes the focus at the start. */
  firstCell: CellPlace | null;
  /** Where the field shows its toolbars. */
  toolbars: HTMLElement;
  /** Told whether the toolbar of the table stands in place of the field's. */
  onToolbar: (isShown: boolean) => void;
  /** The record in the element has changed. */
  onChange: () => void;
  onRemove: () => void;
  /** The caret goes on above or below the table. */
  onLeave: (isDown: boolean) => void;
}

/**
 * An element inside one of these still counts as part of the work on the table, wherever it stands
 * in the page, so going there does not end the editing.
 */
const ownDialogs = '.dropdown-options-wrap, .add-wysiwyg-formula-modal';
/**
 * Null when the event comes from the toolbar: React lets events bubble through a portal to the
 * wrapper, though the toolbar is elsewhere in the DOM.
 */
const findCellAt = ({ target }: { target: EventTarget }) => (target as Element).closest<HTMLElement>('th, td');

/** A table to write in. It lives in its block from the first click on. */
export function TableEditor({ block, firstCell, toolbars, onToolbar, onChange, onRemove, onLeave }: TableEditorProps) {
  const dispatch = useDispatch();
  const wrapper = useRef<HTMLDivElement>(null);
  const record = useTableRecord(block, onChange);
  const caret = useCaret(wrapper);
  const [focused, setFocused] = useState(firstCell);
  const [isActive, setIsActive] = useState(false);

  // At the start and after each change of shape, when all cells are new.
  const returnFocus = useEffectEvent(() => {
    // No cell is found when nothing is focused or the place is gone, such as row -1 after the last
    // row was removed. The caret then stays where it is.
    const cell = focused && wrapper.current && findCell(wrapper.current, focused);
    if (cell) placeCaretAtEnd(cell);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: as above
  useEffect(() => returnFocus(), [record.drawn]);

  const tellField = useEffectEvent(onToolbar);
  useEffect(() => {
    tellField(isActive);
    // Also runs when the table goes away, so that the field is not left without its own toolbar.
    return () => tellField(false);
  }, [isActive]);

  const leaveFor = useEffectEvent((target: Element) => {
    if (wrapper.current?.contains(target) || toolbars.contains(target) || target.closest(ownDialogs)) return;
    setIsActive(false);
    setFocused(null);
  });
  // A press on something that cannot take the focus gives the blur no relatedTarget to judge by,
  // so the mouse is watched as well.
  useEffect(() => {
    const judge = ({ target }: Event) => leaveFor(target as Element);
    document.addEventListener('mousedown', judge);
    return () => document.removeEventListener('mousedown', judge);
  }, []);

  const askForFormula = (formulaData: string | null, write: (source: string) => void) => {
    // Embeds of any other kind are ignored.
    const addEmbedBlock: AddEmbedBlock = (embed) => embed.kind === 'formula' && write(embed.data);
    dispatch(handleAddFormulaModal({ open: true, addEmbedBlock, formulaData }));
  };
  const change = (cell: HTMLElement, edit: () => void) => {
    edit();
    placeCaretAtEnd(cell);
    // Changes made by script fire no input event, so the cell has to be saved here.
    record.saveCell(cell);
  };
  const addFormula = () => {
    const cell = focused && wrapper.current && findCell(wrapper.current, focused);
    // The cell is fixed before the dialog opens, but the caret is read when the formula arrives.
    // If it lies in another cell by then, the formula goes to the end of this one.
    if (cell) askForFormula(null, (source) => change(cell, () => insertFormula(cell, caret.current, source)));
  };
  const editFormula = (event: MouseEvent) => {
    const cell = findCellAt(event);
    const formula = (event.target as Element).closest<HTMLElement>('.ql-formula');
    // A click beside a formula ends here and just places the caret.
    if (!cell || !formula) return;
    setFocused(findPlace(cell));
    askForFormula(formula.dataset.value ?? '', (source) => change(cell, () => replaceFormula(formula, source)));
  };
  // The new place goes along with the new table, because the caret returns to it after the redraw:
  // a row added above row 1 moves the focus to row 2.
  const reshape = (table: TableData, next: CellPlace | null) => {
    setFocused(next);
    record.redraw(table);
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the cells are the controls
    <div
      ref={wrapper}
      className="table-editor-wrap"
      onFocus={(event) => {
        const cell = findCellAt(event);
        // A focused toolbar button has no cell. The last place is kept then, so that the button
        // still knows which row and column it works on.
        if (cell) setFocused(findPlace(cell));
        setIsActive(true);
      }}
      onBlur={({ relatedTarget }: FocusEvent) => relatedTarget && leaveFor(relatedTarget)}
      onInput={(event) => {
        const cell = findCellAt(event);
        if (cell) record.saveCell(cell);
      }}
      onClick={editFormula}
      onCopy={copyFromCell}
      onCut={copyFromCell}
      onPasteCapture={(event) => {
        const cell = findCellAt(event);
        if (cell) pasteIntoCell(event, cell);
      }}
      onKeyDown={(event) => {
        // Arrow keys pressed in the toolbar arrive here too and must not move the caret between
        // cells.
        const cell = findCellAt(event);
        if (cell) moveByRow(event, cell, onLeave);
      }}
    >
      {createPortal(
        <TableToolbar
          isVisible={isActive}
          readTable={record.read}
          focused={focused}
          onReshape={reshape}
          onAddFormula={addFormula}
          onRemove={onRemove}
        />,
        toolbars,
      )}
      <EditableTable table={record.drawn} focused={focused} />
    </div>
  );
}
