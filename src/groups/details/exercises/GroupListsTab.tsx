/*
 * Lists what a group practises and lets the viewer add or remove items as far as their rights go.
 * Opening the tab requests the lists; they arrive through the store, get titles for their
 * chapters, and are sorted and divided by the shared list component. Until both the lists and the
 * group are there a skeleton is drawn, and a group without items gets an empty state instead.
 */
import { useCallback, useEffect, useMemo } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { FilteredItems } from '../../../lists/shared/FilteredItems.tsx';
import { FilteredItemsSkeleton } from '../../../lists/shared/FilteredItemsSkeleton.tsx';
import type { RemovedItem } from '../../../lists/shared/ListCardMenu.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { EmptyState } from '../../../ui/cards/EmptyState.tsx';
import type { BeginChange } from '../../../ui/kit/base/useChange.ts';
import { HelmetWrapper } from '../../../ui/page/HelmetWrapper.tsx';
import { halfpipeIcon } from '../../../ui/pictures/illustrations.ts';
import { deleteListFromGroupRequest, getGroupLists } from '../actions.ts';
import { selectGroupPage } from '../reducer.ts';
import { useGroupActions } from '../useGroupActions.ts';
import { useGroupRights } from '../useGroupRights.ts';
import { getGroupListSortingOptions, nameChapters } from './groupItems.ts';

/** What the group practises. */
export function GroupListsTab({ groupId }: { groupId: string }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { lists, groupDetails: group } = useSelector(selectGroupPage);
  const rights = useGroupRights();
  const { addExercises } = useGroupActions();
  // `void` drops what dispatch returns, since an effect may return nothing but a clean-up
  // function.
  useEffect(() => void dispatch(getGroupLists({ groupId })), [groupId, dispatch]);

  const sortOptions = useMemo(() => getGroupListSortingOptions(t), [t]);
  // Missing lists stay missing, which the skeleton below relies on; an empty array is a loaded
  // group without items. The memo keeps the same array as long as the lists are unchanged.
  const items = useMemo(() => lists && nameChapters(lists), [lists]);
  // The same function each time: a new one draws all rows again.
  const remove = useCallback(
    ({ id, listType: type }: RemovedItem, begin: BeginChange) =>
      dispatch(deleteListFromGroupRequest({ data: { groupId, id, type }, errorCallback: begin() })),
    [groupId, dispatch],
  );

  // Decides about the add buttons and also about the wording of the empty state.
  const mayAdd = rights.has('addExercises');
  // Shared by the skeleton and the loaded tab. The title waits for the group's name, as it is
  // built from it.
  const head = (
    <HelmetWrapper
      title={group.name ? 'titles.group_detail_lists' : undefined}
      titleProps={{ groupName: group.name }}
    />
  );
  // Both are awaited, because the texts of the empty state depend on whether the group has an
  // institute.
  if (!items || group.id === undefined)
    return (
      <>
        {head}
        <FilteredItemsSkeleton />
      </>
    );
  // Gives false without the right to add, which React draws as nothing, so the places that use it
  // need no check of their own.
  const addButton = (type: 'primary' | 'link', title: string) =>
    mayAdd && (
      <Button
        type={type}
        color={type === 'link' ? 'purple' : undefined}
        btnType="button"
        tabIndex={0}
        iconName="add"
        title={title}
        onClick={addExercises}
      />
    );
  const bigButton = addButton('primary', t('group_details.result_lists.empty_state.btn'));
  // Used only if the viewer may add. For a group of an institute the key then ends in
  // "description_institute_with_allow_to_add"; without that right it is plainly "description",
  // institute or not.
  const descriptionOf = group.institute ? 'description_institute_with_allow_to_add' : 'description_with_allow_to_add';
  return (
    <>
      {head}
      {items.length > 0 ? (
        <FilteredItems
          items={items}
          sortOptions={sortOptions}
          sectionsBy="added_on_timestamp"
          displayBookName
          trashTitle={t('group_details.result_lists.delete_from_group_btn')}
          removeHandler={rights.has('removeExercise') ? remove : undefined}
          action={bigButton}
        >
          <div className="group-lists-end">{addButton('link', t('group_details.result_lists.add_lists_btn'))}</div>
        </FilteredItems>
      ) : (
        <EmptyState
          image={halfpipeIcon}
          title={t(`group_details.result_lists.empty_state.${mayAdd ? 'title_with_allow_to_add' : 'title'}`)}
          description={t(`group_details.result_lists.empty_state.${mayAdd ? descriptionOf : 'description'}`)}
          customAction={bigButton}
        />
      )}
    </>
  );
}
