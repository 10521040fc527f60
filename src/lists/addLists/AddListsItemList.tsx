/*
 * Lists items as tickable rows under a filter field. The items pass through two steps: drafts and
 * items that are already in the target are dropped, then the rest is matched against the typed
 * text. Messages for an empty list depend on which step, or which earlier cause, left nothing. The
 * filter field is exported because the book view uses it too.
 */
import { useDeferredValue, useMemo, useState } from 'react';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { Input } from '../../ui/kit/inputs/Input.tsx';
import { typingIcon } from '../../ui/pictures/illustrations.ts';
import { getItemKey } from '../itemIdentity.ts';
import { CreateMenu } from '../shared/CreateMenu.tsx';
import { AddListsItemRow } from './AddListsItemRow.tsx';
import type { AddListsDialog } from './actions.ts';
import { NothingToAdd } from './NothingToAdd.tsx';
import type { AddableItem, LocationType } from './records.ts';
import { filterByTitle, isDraft, leaveOutAdded } from './selection.ts';

interface AddListsItemListProps {
  items: readonly AddableItem[];
  /** Not offered again. */
  parentList?: AddListsDialog['parentList'];
  place?: LocationType;
  target?: 'folders' | 'groups';
  /**
   * Holds keys from getItemKey, so lookups must use the same function and not the bare id.
   */
  ticked: ReadonlySet<string>;
  onToggle: (item: AddableItem, checked: boolean) => void;
  onClose?: () => void;
}

export function AddListsItemList(props: AddListsItemListProps) {
  const { items, parentList, place, target, ticked, onToggle, onClose } = props;
  const { t } = useTranslation();
  const [text, setText] = useState('');
  // Filtering follows the deferred text, so React can keep typing responsive while a long list is
  // rendered again.
  const wanted = useDeferredValue(text);
  const offered = useMemo(() => leaveOutAdded(items, parentList), [items, parentList]);
  const shown = useMemo(() => filterByTitle(offered, wanted), [offered, wanted]);
  // Tests what is offered, not what is shown. A filter without matches therefore falls through to
  // the return below and keeps its field, so that the text can be changed.
  if (!offered.length) {
    // If one item is not a draft, it can only be missing because the parent has it already. An
    // empty array passes every(), so a place without items goes on to the messages below, just
    // like one with drafts only.
    if (!items.every(isDraft)) return <NothingToAdd text={t('modals.add_lists_modal.all_items_were_added')} />;
    if (place === 'own' || place === 'recent') return <AddListsNoItems place={place} onClose={onClose} />;
    return <NothingToAdd text={t('modals.add_lists_modal.no_result')} />;
  }
  return (
    <>
      <FilterField onChange={setText} />
      {shown.length > 0 ? (
        <ul className="add-lists-items">
          {shown.map((item) => (
            <AddListsItemRow
              key={getItemKey(item)}
              item={item}
              target={target}
              isTicked={ticked.has(getItemKey(item))}
              onToggle={onToggle}
            />
          ))}
        </ul>
      ) : (
        <NothingToAdd text={t('modals.add_lists_modal.no_result')} />
      )}
    </>
  );
}

/**
 * Only reports its text and receives no value, so a parent cannot reset it by changing state. It
 * has to be mounted anew for that.
 */
export function FilterField({ onChange }: { onChange: (text: string) => void }) {
  const { t } = useTranslation();
  return (
    <Input
      type="search"
      color="grey"
      className="small add-lists-filter"
      placeholder={t('general.filter')}
      showClearBtn={false}
      delayedSearchValue={0}
      onChange={onChange}
    />
  );
}

/** The user has made, or practised, nothing yet. */
function AddListsNoItems({ place, onClose }: { place: 'own' | 'recent'; onClose?: () => void }) {
  const { t } = useTranslation();
  return (
    <NothingToAdd
      image={typingIcon}
      text={t(`modals.add_lists_modal.${place === 'own' ? 'no_items_in_created' : 'no_items_in_recent'}`)}
    >
      <CreateMenu
        onChoose={onClose}
        button={<Button btnType="button" tabIndex={0} iconName="add" title={t('modals.add_lists_modal.create_quiz')} />}
      />
    </NothingToAdd>
  );
}
