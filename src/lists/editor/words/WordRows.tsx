import { memo } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { DragAndDrop } from '../../../ui/kit/scrolling/DragAndDrop.tsx';
import type { ListEditor } from '../listEditor.ts';
import type { ListForm } from '../listForm.ts';
import { PairCreator } from './PairCreator.tsx';

export interface WordRowsProps extends Pick<ListForm, 'rows' | 'first' | 'second'> {
  editor: ListEditor;
}

/** All pairs. Not drawn again while somebody writes the title. */
export const WordRows = memo(function WordRows({ rows, first, second, editor }: WordRowsProps) {
  const { t } = useTranslation();
  return (
    <div className="word-rows">
      <DragAndDrop
        list={rows}
        setList={editor.setRows}
        listComponent={<PairCreator first={first} second={second} count={rows.length} editor={editor} />}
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
