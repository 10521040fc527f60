/*
 * Draws one row of the list editor: number, two word inputs, picture button and trash button.
 * Words and removals go straight to the editor object, while the picture dialogs are opened
 * through the store. The row itself holds two flags: whether the second input should take the
 * focus, and whether the row has just been removed.
 */
import { type MouseEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { Spinner } from '../../../ui/kit/base/Spinner.tsx';
import type { DragItemProps } from '../../../ui/kit/scrolling/DragAndDrop.tsx';
import { handleAddImageModal } from '../../images/actions.ts';
import type { WithAddImage } from '../../images/reducer.ts';
import { selectAddImage } from '../../images/selectors.ts';
import { setImageOverviewModal } from '../actions.ts';
import type { ListEditor } from '../listEditor.ts';
import type { ListRow } from '../records.ts';
import { WordInput } from './WordInput.tsx';
import type { WordRowsProps } from './WordRows.tsx';
import './pairCreator.css';

/** One pair: its words, its picture, and its place in the list. */
export function PairCreator(props: Omit<WordRowsProps, 'rows'> & Partial<DragItemProps<ListRow>>) {
  const { data, index = 0, first, second, editor } = props;
  // Set by either input after a suggestion was chosen, and set back to false when an input loses
  // the focus. Without that reset a later choice could not turn it true again, and the focus would
  // stay behind.
  const [isMeaningNext, setIsMeaningNext] = useState(false);
  // Hides the row at once, without waiting for the list to come back without it. As the button
  // goes with it, a press that removed the row on mouse down is not followed by a click that
  // removes again.
  const [isRemoved, setIsRemoved] = useState(false);
  if (!data || isRemoved) return null;
  // Serves both mouse down and click. A click from the keyboard has `detail` 0 and passes, as does
  // the first press of the mouse with 1; the right button has `button` 2 and is ignored.
  const remove = ({ button, detail }: MouseEvent) => {
    // The second press of a double click would remove the next pair.
    if (button !== 0 || detail === 2) return;
    setIsRemoved(true);
    editor.removeRow(data.id);
  };
  const cell = { row: data, index, editor, onSuggestion: setIsMeaningNext };
  return (
    <div className="pair-creator">
      <span className="row-number">
        {index + 1}
        <Icon name="drag" />
      </span>
      <WordInput column={0} language={first} {...cell} />
      <WordInput column={1} language={second} isNext={isMeaningNext} {...cell} />
      <PictureButton row={data} editor={editor} />
      <Button
        type="icon-link"
        btnType="button"
        color="medium-grey"
        iconName="trash-can"
        dataName={`trash-button-${index}`}
        // Before the cell that has the focus is left. Assistive technology presses without a mouse.
        onMouseDown={remove}
        onClick={remove}
      />
    </div>
  );
}

/**
 * Shows one of three things, in this order: a spinner during an upload, even if the row already
 * has a picture; the picture, which opens the overview; or the button to add one.
 */
function PictureButton({ row: { id, image_url }, editor }: { row: ListRow; editor: ListEditor }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isComing = useSelector((state: WithAddImage) => selectAddImage(state).uploads.includes(id));
  if (isComing)
    return (
      <span className="pair-picture">
        <Spinner />
      </span>
    );
  if (image_url)
    return (
      <button
        type="button"
        className="pair-picture"
        tabIndex={-1}
        aria-label={t('modals.image_overview.title')}
        onClick={() => dispatch(setImageOverviewModal({ modalStatus: true, itemId: id, image: image_url }))}
      >
        <img src={image_url} alt="" loading="lazy" />
      </button>
    );
  return (
    <Button
      type="icon-link"
      btnType="button"
      color="medium-grey"
      iconName="add-photo-alternate"
      aria-label={t('modals.add_image.title')}
      onClick={() => {
        // The dialog begins with a search for the word.
        editor.commitCells();
        // `itemId` ties the dialog to this row. There is no `imageSrc` to pass, as this button
        // appears just where the row has no picture.
        dispatch(handleAddImageModal({ open: true, imageSrc: null, itemId: id, type: 'lists' }));
      }}
    />
  );
}
