import type Quill from 'quill/core.js';
import { useEffect, useState } from 'react';
import type { CellPlace } from '../table/tableRules.ts';

interface EditedTable {
  block: HTMLElement;
  /** Takes the focus at the start. */
  cell: CellPlace | null;
}

/** The tables that somebody has begun to edit, as long as they are part of the text. */
export function useOwnBlocks(quill: Quill) {
  const [tables, setTables] = useState<EditedTable[]>([]);
  useEffect(() => {
    const dropRemoved = () =>
      setTables((before) =>
        before.every(({ block }) => block.isConnected) ? before : before.filter(({ block }) => block.isConnected),
      );
    quill.on('text-change', dropRemoved);
    return () => void quill.off('text-change', dropRemoved);
  }, [quill]);
  const editTable = (block: HTMLElement | null, cell: CellPlace | null) => {
    if (!block || tables.some((table) => table.block === block)) return;
    block.replaceChildren();
    setTables([...tables, { block, cell }]);
  };
  return { tables, editTable };
}
