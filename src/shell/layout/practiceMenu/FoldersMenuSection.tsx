/*
 * Shows the user's folders as shortcuts in the practice menu. Mounting the section requests them
 * once the user's id is known, and the rows are drawn from the folders in the store. With no
 * folders, a button opens the dialog for a new one and closes the menu.
 */
import { useLayoutEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import type { WithUser } from '../../../core/user/reducer.ts';
import { selectUser } from '../../../core/user/selectors.ts';
import { getFolders } from '../../../lists/dashboard/actions.ts';
import { selectFolders, selectIsLoadingFolders } from '../../../lists/dashboard/selectors.ts';
import { toggleCreateFolderModal } from '../../../lists/folders/actions.ts';
import { EmptyState } from '../../../ui/cards/EmptyState.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { shoeboxesIcon } from '../../../ui/pictures/illustrations.ts';
import { usePath } from '../place.ts';
import { MenuSection, MenuShortcut } from './MenuSection.tsx';
import type { SectionProps } from './sections.ts';

export function FoldersMenuSection({ onDone }: SectionProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const path = usePath();
  // A missing id counts as loading too: the request has not been sent yet, and an empty list does
  // not mean that the user has no folders.
  const userId = useSelector((state: WithUser) => selectUser(state).id);
  const folders = useSelector(selectFolders);
  const loading = useSelector(selectIsLoadingFolders);
  // Depends on the id, so a menu opened before the user's record has loaded sends its request as
  // soon as the id arrives.
  useLayoutEffect(() => {
    if (userId) dispatch(getFolders(true));
  }, [userId, dispatch]);
  // The dialog is opened through the store rather than inside this section, so the menu can close
  // right after it. The button is not a link, hence the explicit `onDone`.
  const createFolder = () => {
    dispatch(toggleCreateFolderModal(true));
    onDone();
  };
  return (
    <MenuSection
      loading={loading || !userId}
      collectionTitle={t('sidebar.all_folders_btn')}
      collectionLink="/folders"
      emptyState={
        <EmptyState
          className="mobile"
          image={shoeboxesIcon}
          description={t('modals.add_lists_modal.empty_folders')}
          showExtraBtn
          extraBtnIcon="icon-add"
          extraBtnTitle={t('lists.folders.empty_state.btn')}
          extraBtnOnClick={createFolder}
        />
      }
    >
      {folders.map(({ id, name }) => {
        // The comparison is exact: with the id 7, '/folders/7' marks the shortcut as active, but a
        // path below it does not.
        const target = `/folders/${id}`;
        return (
          <MenuShortcut key={id} to={target} picture={<Icon name="folder" />} title={name} active={path === target} />
        );
      })}
    </MenuSection>
  );
}
