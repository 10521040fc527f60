/*
 * Shows the user's folders as cards, with several ways to make a new one. Once the user is known
 * it asks for the folders, and the lists slice then supplies both the loading flag and the result.
 * Creating is left to a dialog, which the buttons here open through the store.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import type { WithUser } from '../../core/user/reducer.ts';
import { selectUser } from '../../core/user/selectors.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { EmptyState } from '../../ui/cards/EmptyState.tsx';
import { IconMenu } from '../../ui/dropdowns/IconMenu.tsx';
import { MenuEntry } from '../../ui/dropdowns/MenuEntry.tsx';
import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import { DropdownSection } from '../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { shoeboxesIcon } from '../../ui/pictures/illustrations.ts';
import { toggleCreateFolderModal } from '../folders/actions.ts';
import { FolderCard } from '../shared/FolderCard.tsx';
import { SimpleHeader } from '../shared/SimpleHeader.tsx';
import { getFolders } from './actions.ts';
import { selectLists } from './reducer.ts';

export default function FoldersTab() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // Only the id is selected, so changes to other fields of the user, such as the notification
  // count, do not render this tab again.
  const userId = useSelector((state: WithUser) => selectUser(state).id);
  // The slice is shared with the other tabs and with the menu, which keeps its folders there.
  // Folders may therefore be held already while `loading` is still true; the placeholders win in
  // that case.
  const { loading, folders } = useSelector(selectLists);
  useEffect(() => {
    // Nothing is asked before the user has an id; the effect runs again when it arrives. Called
    // without `true`, unlike the menu's silent load, this request belongs to the tab's own
    // `loading`.
    if (userId) dispatch(getFolders());
  }, [userId, dispatch]);
  // One handler serves the menu entry, the header button, the link below the cards and the empty
  // state, so they all open the same dialog.
  const create = () => dispatch(toggleCreateFolderModal(true));
  const createTitle = t('modals.create_folder_modal.title');
  // The body has three states, checked in this order: six placeholders while loading, then the
  // cards if there is at least one folder, else the empty state. Checking `loading` first keeps
  // the empty state from flashing before the answer is in. The header holds the create action
  // twice, with opposite hiding classes: the menu has those for s, m and l, the button the one for
  // xs.
  return (
    <>
      <HelmetWrapper title="titles.folders" />
      <SimpleHeader
        title={t('lists.tabs.folders')}
        actions={
          <>
            <span className="hide-s hide-m hide-l">
              <IconMenu icon="more-vert" tooltip={t('general.more_options')} title={t('general.more_options')}>
                <DropdownSection>
                  <MenuEntry iconName="add" title={createTitle} onClick={create} />
                </DropdownSection>
              </IconMenu>
            </span>
            <Button
              className="hide-xs"
              btnType="button"
              tabIndex={0}
              color="green"
              iconName="add"
              title={createTitle}
              onClick={create}
            />
          </>
        }
      />
      {loading ? (
        <div className="folder-cards" aria-hidden="true">
          {Array.from({ length: 6 }, (_, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: placeholders are all alike
            <Skeleton key={index} type="card" className="folder-skeleton" />
          ))}
        </div>
      ) : folders.length > 0 ? (
        <>
          <div className="folder-cards">
            {folders.map((folder) => (
              <FolderCard key={folder.id} folder={folder} openFrom="folderOverview" />
            ))}
          </div>
          <Button
            type="link"
            color="purple"
            btnType="button"
            tabIndex={0}
            iconName="add"
            className="below-cards"
            title={t('lists.folders.add_folder_btn')}
            onClick={create}
          />
        </>
      ) : (
        <EmptyState
          image={shoeboxesIcon}
          title={t('lists.folders.empty_state.title')}
          description={t('lists.folders.empty_state.description')}
          btnTitle={t('lists.folders.empty_state.btn')}
          handleOnClick={create}
        />
      )}
    </>
  );
}
