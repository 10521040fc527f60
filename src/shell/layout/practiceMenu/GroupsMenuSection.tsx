/*
 * Shows the user's groups as shortcuts in the practice menu. Mounting the section requests the
 * collection, and the rows are drawn from the shared state when it arrives. With no groups, a
 * button opens the dialog for a new one and closes the menu.
 */
import { useLayoutEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { getUserCollections } from '../../../core/shared/actions.ts';
import type { WithShared } from '../../../core/shared/reducer.ts';
import { selectShared } from '../../../core/shared/selectors.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { EmptyState } from '../../../ui/cards/EmptyState.tsx';
import { Avatar } from '../../../ui/kit/display/Avatar.tsx';
import { groupIcon } from '../../../ui/pictures/illustrations.ts';
import { openGroupDialog } from '../openDialogs.ts';
import { isWithin, usePath } from '../place.ts';
import { MenuSection, MenuShortcut } from './MenuSection.tsx';
import type { SectionProps } from './sections.ts';

export function GroupsMenuSection({ onDone }: SectionProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // A group stays active on the pages below its own. `isWithin` compares up to a slash, so
  // '/groups/12' does not mark the group with the id 1.
  const path = usePath();
  // The fallback stands outside the selector on purpose: a new array made inside it would differ
  // on each run and cause needless renders.
  const groups = useSelector((state: WithShared) => selectShared(state).userCollections?.groups) ?? [];
  const loading = useSelector((state: WithShared) => selectShared(state).loadingUserCollections);
  // Sent on mount without waiting for the user's id, so `loading` below rests on the store's flag
  // alone.
  useLayoutEffect(() => {
    dispatch(getUserCollections('groups'));
  }, [dispatch]);
  // `onDone` comes last, once the dialog has been requested through the store. The menu would
  // otherwise stay open, as this button is not a link.
  const createGroup = () => {
    openGroupDialog(dispatch);
    onDone();
  };
  return (
    <MenuSection
      loading={loading}
      collectionTitle={t('sidebar.all_groups_btn')}
      collectionLink="/groups/active"
      emptyState={
        <EmptyState
          className="mobile"
          image={groupIcon}
          description={t('modals.add_lists_modal.empty_groups')}
          showExtraBtn
          extraBtnIcon="icon-add"
          extraBtnTitle={t('modals.add_lists_modal.create_new_group')}
          extraBtnOnClick={createGroup}
        />
      }
    >
      {groups.map(({ id, name, small_image, grade_display, school_name }) => (
        <MenuShortcut
          key={id}
          to={`/groups/${id}`}
          picture={<Avatar image={small_image} icon="group" />}
          title={name}
          subtitle={[grade_display, school_name].filter(Boolean).join(' · ')}
          active={isWithin(path, `/groups/${id}`)}
        />
      ))}
    </MenuSection>
  );
}
