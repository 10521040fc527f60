/*
 * Draws the title of the notifications and a menu that leads to their settings. On a narrow
 * screen, where they are a page, it also gets a close button that goes back in the history.
 */
import { useDispatch } from 'react-redux';
import { goBack, navigate } from '../../core/addresses/navigation.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { Dropdown } from '../../ui/dropdowns/Dropdown.tsx';
import { MenuEntry } from '../../ui/dropdowns/MenuEntry.tsx';
import { DropdownSection } from '../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import { useHasBottomMenu } from '../layout/place.ts';
import { toggleNotificationsMenu } from './actions.ts';

export function NotificationsHeader() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const hasBottomMenu = useHasBottomMenu();
  // A page needs a top-level heading of its own, while the card sits within another page. The `id`
  // on the title has to stay in either case, since the panel's `aria-labelledby` points to it.
  const Title = hasBottomMenu ? 'h1' : 'h2';
  return (
    <header className="notifications-header">
      <Title id="notifications-title">{t('notifications.title')}</Title>
      <Dropdown
        menuPosition="left"
        menuHeight="auto"
        closeOnSelectItem
        drawerTitle={t('general.more_options')}
        customHeader={
          <Button
            type="icon-link"
            btnType="button"
            iconName={hasBottomMenu ? 'settings' : 'more-vert'}
            title={t('general.more_options')}
            tabIndex={0}
          />
        }
      >
        <DropdownSection>
          <MenuEntry
            iconName="settings"
            title={t('general.settings')}
            onClick={() => {
              // Spreading `false` adds nothing to the initial state, in which `open` is false, so
              // this closes the panel just as `{ open: false }` does.
              dispatch(toggleNotificationsMenu(false));
              navigate('/settings-account/notifications');
            }}
          />
        </DropdownSection>
      </Dropdown>
      {hasBottomMenu && (
        <Button
          type="icon-link"
          btnType="button"
          iconName="close"
          title={t('general.close')}
          tabIndex={0}
          onClick={goBack}
        />
      )}
    </header>
  );
}
