/*
 * Owns the selection of the dialog and connects it to the store. Opening loads the user's
 * collections, ticks from the content or the selection view change the local selection, and
 * submitting passes the ticked items to the callback that the opener has put into the dialog
 * state. For combined practice, the ticked ids go to the chosen exercise instead. Title, purpose,
 * callbacks and preselected items all come from that shared dialog state.
 */
import { useCallback, useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { goToStartExercise } from '../../core/addresses/openPages.ts';
import { getUserCollections } from '../../core/shared/actions.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { setSelectedWords } from '../../practice/actions.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { ActionCardDropdown } from '../../ui/dropdowns/ActionCardDropdown.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { useOnChange } from '../../ui/kit/base/useOnChange.ts';
import { Modal } from '../../ui/kit/overlays/modal/Modal.tsx';
import { AddListsContent } from './AddListsContent.tsx';
import { AddListsSelection } from './AddListsSelection.tsx';
import { clearAddListModalState } from './actions.ts';
import './addListsModal.css';
import type { AddableItem, SelectedItem } from './records.ts';
import { selectAddLists } from './reducer.ts';
import { keepTicked, mapSelectedItems, tick } from './selection.ts';

/** Lets the user tick folders, groups or items, and hands the ticked ones to the screen that has opened it. */
export default function AddListsModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const dialog = useSelector(selectAddLists);
  const { isOpenAddListModal: isOpen, type = 'folders', subjectId, selectedList = noSelection, setOpen } = dialog;
  // The preselected list counts only on the first render. A later change of it in the store leaves
  // the selection as it is.
  const [selection, setSelection] = useState<readonly SelectedItem[]>(selectedList);
  const [isSelectionShown, setIsSelectionShown] = useState(false);
  // A folder or group that was just made is ticked at once. It is not in the selection yet, so
  // tick appends it, and it counts for submitting like a row the user has ticked.
  useOnChange(dialog.madeTarget, (target) => target && setSelection(tick(selection, target, true)));
  useEffect(() => {
    if (isOpen) dispatch(getUserCollections(type));
  }, [isOpen, type, dispatch]);

  // The functional update reads the latest selection, which allows the empty dependency list. The
  // callback thus stays the same function, and the memoised rows rely on that.
  const toggle = useCallback(
    (item: AddableItem, checked: boolean) => setSelection((held) => tick(held, item, checked)),
    [],
  );
  const toggleSelection = () => {
    // Unticked items are dropped both on opening and on closing. In between they stay listed, so
    // that a row does not vanish under the pointer when it is unticked.
    setSelection(keepTicked);
    setIsSelectionShown(!isSelectionShown);
  };
  // Counts ticked items only, since the selection may hold unticked ones. Submitting needs at
  // least one, practising at least two.
  const count = keepTicked(selection).length;
  const isForPractice = dialog.isCombinedPractisingModal;
  // Changes only the open flag, through the opener's callback. The rest of the dialog state is
  // reset by clearAddListModalState.
  const close = () => setOpen?.({ isOpenAddListModal: false });
  const submit = () => {
    // Compared with undefined, so an id of 0 would still be submitted. The purpose decides whether
    // plain ids or references with a type are handed over. The dialog is not closed here.
    if (subjectId !== undefined) dialog.submitModal?.(subjectId, mapSelectedItems(selection, type), type);
  };
  return (
    <Modal
      type="scrollable"
      className={joinClasses('add-lists-modal', isSelectionShown && 'show-selection')}
      isOpen={isOpen}
      title={dialog.modalTitle}
      showCancel={false}
      selectedItemsCount={count}
      selectionBtnTitle={t('modals.add_lists_modal.selection_btn', {
        context: type === 'addPractiseableItems' ? 'lists' : type,
        count,
      })}
      onShowSelection={toggleSelection}
      submitBtnTitle={t('general.add')}
      submitLoading={dialog.submitLoading}
      disabled={count === 0}
      onSubmitClick={submit}
      customBtnElement={
        isForPractice && (
          <ActionCardDropdown
            disabled={count < 2}
            positionedContainer=".add-lists-modal .vorp-modal-footer"
            title={t('modals.add_lists_modal.exercise_types_menu_title', { count })}
            exerciseTypesMenuTitle={t('modals.add_lists_modal.exercise_types_menu_title', { count })}
            exerciseTypes={dialog.exerciseTypes}
            handleStartExercise={(exerciseType) => {
              const ids = keepTicked(selection).map(({ id }) => id);
              goToStartExercise(exerciseType, [], (chosen) => dispatch(setSelectedWords(chosen)), ids);
              close();
            }}
            customHeader={<Button btnType="button" tabIndex={0} disabled={count < 2} title={t('general.practice')} />}
          />
        )
      }
      onClose={close}
      clearState={() => dispatch(clearAddListModalState())}
    >
      {isSelectionShown && <AddListsSelection selection={selection} onToggle={toggle} onClose={toggleSelection} />}
      {/* It stays as it is below the selection, with its place and its filter. */}
      <div hidden={isSelectionShown}>
        <AddListsContent selection={selection} onToggle={toggle} onClose={close} />
      </div>
    </Modal>
  );
}

/**
 * Kept outside the component so that the default is the same array on each render.
 */
const noSelection: SelectedItem[] = [];
