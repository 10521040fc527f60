/*
 * Draws the record of a table as a grid of contentEditable cells, which carry their row and column
 * in data attributes so that they can be found again. React writes the HTML of a cell from the
 * record, and typing then changes the DOM behind React's back. The row keys contain a version that
 * rises with each new table object, so a new record mounts fresh cells instead of patching typed
 * ones.
 */
import { memo, useEffect, useMemo, useRef } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { formatInlineFormulas } from '../../../ui/richText/formulas.ts';
import type { TableData } from '../../../ui/richText/pageContent/documentFormat.ts';
import { closeFormulas } from './cells.ts';
import type { CellPlace } from './tableRules.ts';

/** All rows of a table, blank ones too, with cells to write in. Each new record is drawn anew. */
export function EditableTable({ table, focused }: { table: TableData; focused: CellPlace | null }) {
  const { t } = useTranslation();
  const version = useVersion(table);
  return (
    <div className="table-wrap editable">
      <table className="table">
        <tbody>
          {table.body.map((cells, row) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a row is known by its place
            <tr key={`${version} ${row}`}>
              {cells.map((text, column) => {
                // Only the first row can be a header, and only if the record says so.
                const isHeader = row === 0 && table.withHeader;
                return (
                  <Cell
                    // biome-ignore lint/suspicious/noArrayIndexKey: as above
                    key={column}
                    row={row}
                    column={column}
                    text={text}
                    tag={isHeader ? 'th' : 'td'}
                    placeholder={t(isHeader ? 'general.title' : 'general.text')}
                    isActive={focused?.row === row && focused.column === column}
                  />
                );
              })}
            </tr>
          ))}
        </tbody>
      </table>
    </div>
  );
}

/**
 * Counts how often the value has become another object: table A gives 0, a second render with A
 * still 0, and table B gives 1, even if its texts are the same.
 */
function useVersion(value: unknown) {
  const last = useRef({ value, version: 0 });
  // Written during the render, not in an effect, so that the keys of this very render already
  // carry the new number.
  if (last.current.value !== value) last.current = { value, version: last.current.version + 1 };
  return last.current.version;
}

/**
 * Plain values only, which memo can compare: when the focus moves, just the cell that loses it and
 * the one that gets it render again.
 */
interface CellProps extends CellPlace {
  text: string;
  tag: 'th' | 'td';
  placeholder: string;
  isActive: boolean;
}

/** After it has been drawn, its content belongs to whoever types. */
const Cell = memo(({ row, column, text, tag: Tag, placeholder, isActive }: CellProps) => {
  const element = useRef<HTMLTableCellElement>(null);
  // The object stays the same while the text does. A new one on a mere change of isActive could
  // make React write the HTML again, over what has been typed.
  const content = useMemo(() => ({ __html: formatInlineFormulas(text) }), [text]);
  // Once per mount is enough, since a new record mounts new cells.
  useEffect(() => {
    if (element.current) closeFormulas(element.current);
  }, []);
  return (
    <Tag
      ref={element}
      data-key={`t${row}${column}`}
      data-rowindex={row}
      data-colindex={column}
      data-placeholder={placeholder}
      contentEditable
      className={isActive ? 'active' : undefined}
      // biome-ignore lint/security/noDangerouslySetInnerHtml: sanitised
      dangerouslySetInnerHTML={content}
    />
  );
});
