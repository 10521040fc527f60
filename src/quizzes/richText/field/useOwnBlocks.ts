/*
 * Tracks which top-level blocks of an editor get something drawn into them. Players are looked up
 * again after each text change, while tables join the list through editTable and drop out once
 * their element has left the document.
 */
import type Quill from 'quill/core.js';
import { useEffect, useState } from 'react';
import { CONTENT_CLASSES } from '../../../ui/richText/pageContent/documentFormat.ts';
import type { CellPlace } from '../table/tableRules.ts';

interface EditedTable {
  block: HTMLElement;
  /** Takes the focus at the start. */
  cell: CellPlace | null;
}

/** The blocks of a text that have something drawn into them: all videos and sounds, and tables from the first click on. */
export function useOwnBlocks(quill: Quill) {
  const [players, setPlayers] = useState<HTMLElement[]>([]);
  const [tables, setTables] = useState<EditedTable[]>([]);
  useEffect(() => {
    const compare = () => {
      const found = [...quill.root.children].filter((block) => block.matches(playing)) as HTMLElement[];
      // Handing back the old array lets React skip the render when the same elements stand in the
      // same order.
      setPlayers((before) => (isSame(before, found) ? before : found));
      setTables((before) => {
        const left = before.filter(({ block }) => block.isConnected);
        return left.length < before.length ? left : before;
      });
    };
    // Blocks that were there before the subscription would otherwise wait for the next change.
    compare();
    quill.on('text-change', compare);
    return () => void quill.off('text-change', compare);
  }, [quill]);

  const editTable = (block: HTMLElement | null, cell: CellPlace | null) => {
    // A table already being edited is left alone: clearing its block again would wipe what is
    // drawn into it.
    if (!block || tables.some((table) => table.block === block)) return;
    block.replaceChildren();
    setTables([...tables, { block, cell }]);
  };
  return { players, tables, editTable };
}

const playing = `.${CONTENT_CLASSES.video}, .${CONTENT_CLASSES.audio}`;
const isSame = (before: HTMLElement[], now: HTMLElement[]) =>
  before.length === now.length && before.every((block, index) => block === now[index]);
