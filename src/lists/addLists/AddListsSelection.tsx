/*
 * Shows the current selection as one list, with the same rows as the places but without a filter.
 * It changes nothing itself: ticks and closing go back to the parent, which holds the selection.
 * The empty message appears only when the selection has no entries, not when all of them are
 * unticked.
 */
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { getItemKey } from '../itemIdentity.ts';
import { AddListsItemRow } from './AddListsItemRow.tsx';
import { NothingToAdd } from './NothingToAdd.tsx';
import type { AddableItem, SelectedItem } from './records.ts';

interface Props {
  /**
   * May include unticked items. Each row takes its state from the item's own checked flag, so no
   * set of keys is needed here.
   */
  selection: readonly SelectedItem[];
  onToggle: (item: AddableItem, checked: boolean) => void;
  onClose: () => void;
}

/** All that is ticked, whatever place it comes from. */
export function AddListsSelection({ selection, onToggle, onClose }: Props) {
  const { t } = useTranslation();
  return (
    <section className="add-lists-selection">
      <header>
        <h3>{t('modals.add_lists_modal.selection_title')}</h3>
        <Button
          type="icon-link"
          btnType="button"
          tabIndex={0}
          iconName="close"
          aria-label={t('general.close')}
          onClick={onClose}
        />
      </header>
      {selection.length > 0 ? (
        <ul className="add-lists-items">
          {selection.map((item) => (
            <AddListsItemRow key={getItemKey(item)} item={item} isTicked={item.checked} onToggle={onToggle} />
          ))}
        </ul>
      ) : (
        <NothingToAdd text={t('modals.add_lists_modal.no_result')} />
      )}
    </section>
  );
}
