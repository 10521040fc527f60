/*
 * Connects the editor, which keeps its own DOM, with React. Toolbars are drawn beside the text,
 * while table editors and players are put by portals into blocks inside it. Listeners on the root
 * of the editor find out what was clicked or pasted, and open a table or a dialog for it. Toolbar,
 * dialogs, players and pasted tables all bring their content in through `add`; changes inside
 * blocks are passed on with `reportRecord`.
 */
import type Quill from 'quill/core.js';
import { useEffect, useEffectEvent, useState } from 'react';
import { createPortal } from 'react-dom';
import { useDispatch } from 'react-redux';
import { CONTENT_CLASSES, readInlineAnswer, readTable } from '../../../ui/richText/pageContent/documentFormat.ts';
import { handleAddAnswerModal, handleAddFormulaModal } from '../dialogs/actions.ts';
import { findFilledRows } from '../document/staticTable.ts';
import { readCopiedTable } from '../document/tableCopy.ts';
import type { AddEmbedBlock } from '../embeds.ts';
import { addEmbedBlock } from '../engine/addEmbedBlock.ts';
import { leaveBlock, removeBlock, reportRecord } from '../engine/ownBlocks.ts';
import { getFieldRules } from '../fieldRules.ts';
import { TableEditor } from '../table/TableEditor.tsx';
import type { WYSIWYGProps } from '../WYSIWYG.tsx';
import { BlockPlayer } from './BlockPlayer.tsx';
import { Toolbar } from './Toolbar.tsx';
import { useOwnBlocks } from './useOwnBlocks.ts';

/** What the application draws around and into the text: toolbars, and what plays or is written in blocks of its own. */
export function EditorParts({ quill, hasFocus, ...props }: WYSIWYGProps & { quill: Quill; hasFocus: boolean }) {
  const dispatch = useDispatch();
  // State and not a ref, because table editors need this element to draw into. Setting it causes
  // the second rendering, in which they appear.
  const [toolbars, setToolbars] = useState<HTMLElement | null>(null);
  const [isInTable, setIsInTable] = useState(false);
  const { players, tables, editTable } = useOwnBlocks(quill);

  const add: AddEmbedBlock = (embed) => {
    // The table has to be in the text before it can be found there by its id. Ids may begin with a
    // digit, and `#1ab` would be an invalid selector without the escaping.
    addEmbedBlock(quill, embed);
    if (embed.kind === 'table') editTable(quill.root.querySelector(`#${CSS.escape(embed.data.id)}`), firstCell);
  };
  // The listeners are attached once for an editor, yet through the effect event they work with the
  // props and functions of the latest rendering.
  const click = useEffectEvent(({ target }: { target: Element }) => {
    const find = (selector: string) => target.closest<HTMLElement>(selector);
    const table = find(`.${CONTENT_CLASSES.table}`);
    const answer = find(`.${CONTENT_CLASSES.inlineAnswer}`);
    const formula = find('.ql-formula');
    const figure = find('.remove-btn') && find(`.${CONTENT_CLASSES.figure}`);
    // The table is asked first, so a click on a formula inside a table goes to the table and opens
    // no formula dialog. A picture reacts here just to its remove button.
    if (table) editTable(table, findClickedCell(table, target));
    else if (answer)
      dispatch(handleAddAnswerModal({ open: true, addEmbedBlock: add, answerData: readInlineAnswer(answer) }));
    else if (formula)
      dispatch(handleAddFormulaModal({ open: true, addEmbedBlock: add, formulaData: formula.dataset.value }));
    else if (figure) removeBlock(quill, figure);
  });
  const pasteTable = useEffectEvent((event: ClipboardEvent) => {
    // Cells and captions take every text as it is.
    if (!getFieldRules(props).hasMedia || (event.target as Element).closest('[contenteditable=false]')) return;
    // Text that is no copied table gives nothing here, and the event goes on to the editor as an
    // ordinary paste.
    const table = readCopiedTable(event.clipboardData?.getData('text/plain') ?? '');
    if (!table) return;
    // The editor leaves alone what has been dealt with.
    event.preventDefault();
    add({ kind: 'table', data: table });
  });
  useEffect(() => {
    const leaving = new AbortController();
    const { signal } = leaving;
    quill.root.addEventListener('click', (event) => click({ target: event.target as Element }), { signal });
    // Capturing puts this before the editor's own handling of the paste. It also means that pastes
    // inside blocks arrive here, since those are stopped on their way up; the check for
    // `contenteditable=false` lets them pass.
    quill.root.addEventListener('paste', (event) => pasteTable(event), { signal, capture: true });
    // Captions and cells look after themselves, and say only that something has changed.
    quill.root.addEventListener('input', ({ target }) => target === quill.root || reportRecord(quill), { signal });
    // One signal takes off the three listeners together.
    return () => leaving.abort();
  }, [quill]);

  return (
    <>
      {!props.disabledToolbar && <Toolbar {...props} quill={quill} add={add} isVisible={hasFocus && !isInTable} />}
      <div ref={setToolbars} className="wysiwyg-toolbars" />
      {toolbars &&
        tables.map(({ block, cell }) =>
          createPortal(
            <TableEditor
              block={block}
              firstCell={cell}
              toolbars={toolbars}
              onToolbar={setIsInTable}
              onChange={() => reportRecord(quill)}
              onRemove={() => removeBlock(quill, block)}
              onLeave={(isDown) => leaveBlock(quill, block, isDown)}
            />,
            block,
            block.id,
          ),
        )}
      {players.map((block) =>
        createPortal(
          <BlockPlayer block={block} addEmbedBlock={add} onRemove={() => removeBlock(quill, block)} />,
          block,
          block.id,
        ),
      )}
    </>
  );
}

const firstCell = { row: 0, column: 0 };

/** Blank rows do not show as long as nobody edits the table. A formula inside a cell is no cell. */
function findClickedCell(table: HTMLElement, target: Element) {
  // Turns the row on the screen into the row of the record. If the second row of the record is
  // blank, the second row shown has index 1, and the entry there gives `row` 2. A target outside
  // the rows has no index, finds no entry and ends as null.
  const row = findFilledRows(readTable(table))[(target.parentElement as HTMLTableRowElement).sectionRowIndex]?.row;
  // Compared with undefined, because row 0 is a valid one.
  return row !== undefined && target instanceof HTMLTableCellElement ? { row, column: target.cellIndex } : null;
}
