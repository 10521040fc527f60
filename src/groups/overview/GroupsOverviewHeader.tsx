/*
 * Renders the heading of the groups overview with a search button, which navigates to the group
 * search, and a create button, which opens the create dialog through the store. Both this pair and
 * a single menu button are rendered on each pass; their hide classes divide them by screen size,
 * the pair being hidden at xs and the menu at s, m and l. A change to one set of actions may
 * therefore need its counterpart in NewGroupMenu.
 */
import { useDispatch } from 'react-redux';
import { navigate } from '../../core/addresses/navigation.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { IconButton } from '../../ui/buttons/IconButton.tsx';
import { toggleCreateGroupModal } from '../actions.ts';
import { NewGroupMenu } from '../shared/NewGroupMenu.tsx';

/** The title, with the two ways to another group beside it. */
export function GroupsOverviewHeader() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  return (
    <header className="groups-overview-header">
      <h1>{t('group_overview.header_title')}</h1>
      <div className="groups-overview-actions hide-xs">
        <IconButton
          icon="search"
          tooltip={t('group_overview.actions.search_group')}
          onClick={() => navigate('/search/groups')}
        />
        <Button
          color="green"
          btnType="button"
          iconName="add"
          tabIndex={0}
          title={t('group_overview.actions.create_new_group')}
          onClick={() => dispatch(toggleCreateGroupModal(true))}
        />
      </div>
      <div className="hide-s hide-m hide-l">
        <NewGroupMenu position="left" button={<IconButton icon="more-vert" tooltip={t('general.more_options')} />} />
      </div>
    </header>
  );
}
