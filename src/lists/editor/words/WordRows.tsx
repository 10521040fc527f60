import { memo, useDeferredValue } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { DragAndDrop } from '../../../ui/kit/scrolling/DragAndDrop.tsx';
import type { ListEditor } from '../listEditor.ts';
import type { ListForm } from '../listForm.ts';
import { PairCreator } from './PairCreator.tsx';
import { useUndo } from './useUndo.ts';

export interface WordRowsProps extends Pick<ListForm, 'rows' | 'first' | 'second'> {
  editor: ListEditor;
}

/** All pairs. Not drawn again while somebody writes the title. */
export const WordRows = memo(function WordRows({ rows, first, second, editor }: WordRowsProps) {
  const { t } = useTranslation();
  const shownRows = useQuickRows(rows);
  useUndo(editor);
  return (
    <div className="word-rows">
      <DragAndDrop
        list={shownRows}
        onChange={(id, place) => editor.moveRow(id, place - 1)}
        listComponent={<PairCreator first={first} second={second} editor={editor} />}
      />
      <Button
        type="link"
        color="purple"
        className="add-pair"
        btnType="button"
        tabIndex={0}
        onClick={editor.addRow}
        customContentElement={() => (
          <>
            <span className="row-number">{rows.length + 1}</span>
            {t('create_list.add_word_btn_title')}
          </>
        )}
      />
    </div>
  );
});

/** Enough for every window. */
const firstRowCount = 20;

/**
 * A long list is drawn without keeping anybody from typing, and so are the places of all rows after one that was removed.
 * Other changes show at once: they are small, or follow a row that was dragged. Above all a new row does, since somebody
 * may be typing in it already.
 */
function useQuickRows(rows: WordRowsProps['rows']) {
  const slowRows = useDeferredValue(rows, rows.slice(0, firstRowCount));
  const slowIds = new Set(slowRows.map(({ id }) => id));
  const newCount = rows.filter(({ id }) => !slowIds.has(id)).length;
  const isShorter = !newCount && rows.length < slowRows.length;
  return isShorter || newCount >= firstRowCount ? slowRows : rows;
}
