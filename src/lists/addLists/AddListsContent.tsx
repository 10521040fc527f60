/*
 * Shows the body of the dialog in one of two forms, chosen by the dialog's type in the store. For
 * "folders" and "groups" it lists the user's own collections as targets. Otherwise the user first
 * picks a place in a dropdown, that choice dispatches a request, and the loaded data comes back
 * through the store as a flat array or as a book. The selection itself is held by the parent: rows
 * report ticks through onToggle, and a set of item keys built from the selection tells which rows
 * are ticked.
 */
import { useMemo, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { navigate } from '../../core/addresses/navigation.ts';
import { selectShared } from '../../core/shared/selectors.ts';
import { Trans, useTranslation } from '../../core/translation/useTranslation.tsx';
import { toggleCreateGroupModal } from '../../groups/actions.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { Dropdown } from '../../ui/dropdowns/Dropdown.tsx';
import { createListIcon, groupIcon, practiceMethodsIcon, shoeboxesIcon } from '../../ui/pictures/illustrations.ts';
import { toggleCreateFolderModal } from '../folders/actions.ts';
import { getItemKey } from '../itemIdentity.ts';
import { ListCardsSkeleton } from '../shared/ListCardsSkeleton.tsx';
import { AddListsItemList } from './AddListsItemList.tsx';
import { getLists } from './actions.ts';
import { BookItems } from './BookItems.tsx';
import { getLocations, type Location } from './locations.ts';
import { NothingToAdd } from './NothingToAdd.tsx';
import type { AddableItem, LocationType, SelectedItem } from './records.ts';
import { selectAddLists } from './reducer.ts';

interface AddListsContentProps {
  selection: readonly SelectedItem[];
  onToggle: (item: AddableItem, checked: boolean) => void;
  onClose: () => void;
}

/** What can be ticked: the user's folders or groups, or the items of a place that the user chooses. */
export function AddListsContent({ selection, onToggle, onClose }: AddListsContentProps) {
  const { type } = useSelector(selectAddLists);
  // The selection also holds unticked items, so they are filtered out before the keys are taken. A
  // set of keys rather than ids keeps a list and a quiz with the same id apart.
  const ticked = useMemo(() => new Set(selection.filter(({ checked }) => checked).map(getItemKey)), [selection]);
  if (type === 'folders' || type === 'groups') return <Targets target={type} ticked={ticked} onToggle={onToggle} />;
  return <ItemsOfPlace selection={selection} ticked={ticked} onToggle={onToggle} onClose={onClose} />;
}

type Ticking = Pick<AddListsContentProps, 'onToggle'> & { ticked: ReadonlySet<string> };

/** The folders or groups into which one item goes. */
function Targets({ target, ticked, onToggle }: Ticking & { target: 'folders' | 'groups' }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { openAdditionalModal } = useSelector(selectAddLists);
  const { userCollections, loadingUserCollections: isLoading } = useSelector(selectShared);
  const all = userCollections?.[target];
  // Groups to which the user may not add lists are left out. While the collections are missing,
  // this stays undefined instead of becoming an empty array, and the checks below depend on that
  // difference.
  const items = target === 'groups' ? all?.filter((group) => group.can_current_user_add_lists) : all;
  // A folder is made through the callback that the opener has put into the dialog state, so
  // without that callback the press does nothing. A group is made through the store.
  const create = () =>
    target === 'folders' ? openAdditionalModal?.('folders') : dispatch(toggleCreateGroupModal(true, undefined, true));
  const createButton = (
    <Button
      type="link"
      color="purple"
      btnType="button"
      tabIndex={0}
      iconName="add"
      title={t(`modals.add_lists_modal.${target === 'folders' ? 'add_folder_btn_title' : 'add_group_btn_title'}`)}
      onClick={create}
    />
  );
  // Items are tested before the loading flag, so a list that is already there stays visible while
  // it is loaded again. The skeleton appears only when there is nothing to show yet.
  if (items && items.length > 0)
    return (
      <>
        <AddListsItemList items={items} target={target} ticked={ticked} onToggle={onToggle} />
        {createButton}
      </>
    );
  if (isLoading) return <ListCardsSkeleton count={4} />;
  // They could not be loaded, so there may well be some.
  if (!items) return createButton;
  return (
    <NothingToAdd
      image={target === 'folders' ? shoeboxesIcon : groupIcon}
      text={t(`modals.add_lists_modal.empty_${target}`)}
    >
      {createButton}
    </NothingToAdd>
  );
}

/** The items of one of the user's places, to fill a folder or group or to practise together. */
function ItemsOfPlace({ selection, ticked, onToggle, onClose }: AddListsContentProps & Ticking) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { type = 'combine', groupId, subjectId, data, loading, parentList } = useSelector(selectAddLists);
  const { userCollections, loadingUserCollections } = useSelector(selectShared);
  const [place, setPlace] = useState<Location>();
  // Must have the same form as the keys that getLocations builds, or the place being filled would
  // be offered as a source for itself. A groupId wins over subjectId: groupId 3 gives "group/3",
  // while subjectId 7 without a groupId gives "folder/7". Combining fills nothing, so nothing is
  // left out.
  const filled = type === 'combine' ? undefined : groupId ? `group/${groupId}` : `folder/${subjectId}`;
  // Null is passed while the collections load, which leaves only the section with the user's own
  // and recent items.
  const locations = useMemo(
    () => getLocations(t, loadingUserCollections ? null : userCollections, filled),
    [t, userCollections, loadingUserCollections, filled],
  );
  const choose = (chosen: Location) => {
    // The entries for making something new are commands, not places. They close the dialog, start
    // their task and return before setPlace, so the dropdown keeps its earlier value and no items
    // are requested.
    if (chosen.type.startsWith('create_new')) {
      onClose();
      if (chosen.type === 'create_new_books') navigate('/subjects');
      else if (chosen.type === 'create_new_groups') dispatch(toggleCreateGroupModal(true, undefined, true));
      else dispatch(toggleCreateFolderModal(true));
      return;
    }
    // The key of the place is also the React key of the list below, so the filter text and the
    // book tab of one place do not carry over to the next.
    setPlace(chosen);
    // The cast holds because the create entries have returned above and the "empty" entries are
    // marked as disabled. The request sets the loading flag in the reducer, which swaps the rows
    // for a skeleton. If it fails, the reducer closes the dialog.
    dispatch(getLists({ id: chosen.value, type: chosen.type as LocationType, generalType: type, groupId }));
  };
  const shared = { ticked, onToggle };
  return (
    <>
      <Dropdown<(typeof locations)[number], true>
        type="form"
        small
        color="grey"
        nested
        options={locations}
        optionValueKey="key"
        optionSubValueKey="grade"
        optionAdditionalSubValueKey="edition"
        optionImageKey="picture"
        optionForDisabled="isDisabled"
        value={place}
        onChange={choose}
        label={t('modals.add_lists_modal.dd_placeholder')}
        drawerTitle={t('modals.add_lists_modal.title')}
        menuHeight={375}
        loading={loadingUserCollections}
      />
      {loading ? (
        <ListCardsSkeleton count={4} />
      ) : !data ? (
        <NoPlaceYet isForPractice={type === 'combine'} first={selection.find(({ checked }) => checked)} />
      ) : Array.isArray(data) ? (
        <AddListsItemList
          key={place?.key}
          items={data}
          parentList={parentList}
          place={place?.type as LocationType}
          onClose={onClose}
          {...shared}
        />
      ) : (
        <BookItems key={place?.key} content={data} parentList={parentList} {...shared} />
      )}
    </>
  );
}

/**
 * Shown until data has arrived for the first time. For practice, the first ticked item is named in
 * the text, so a user who opened the dialog with a preselected list sees what the others will be
 * combined with.
 */
function NoPlaceYet({ isForPractice, first }: { isForPractice: boolean; first?: SelectedItem }) {
  const { t } = useTranslation();
  if (!isForPractice) return <NothingToAdd image={createListIcon} text={t('modals.add_lists_modal.empty_list')} />;
  return (
    <NothingToAdd
      image={practiceMethodsIcon}
      text={
        first ? (
          <Trans
            i18nKey="modals.add_lists_modal.combine_lists_empty_state_selected_title"
            values={{ listTitle: first.title ?? '' }}
            components={[<p key="title" className="desc" />]}
          />
        ) : (
          t('modals.add_lists_modal.combine_lists_empty_state_title')
        )
      }
    />
  );
}
