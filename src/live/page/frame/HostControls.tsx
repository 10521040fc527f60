/*
 * Offers the host's actions on the room and sends each of them to the store as an action. The lock
 * action is described once and shared by the lobby's button, the lobby's menu and the menu during
 * play. No state is kept here: what is offered follows from the two flags in the props.
 */
import { useDispatch } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { IconButton } from '../../../ui/buttons/IconButton.tsx';
import { IconMenu } from '../../../ui/dropdowns/IconMenu.tsx';
import { MenuEntry } from '../../../ui/dropdowns/MenuEntry.tsx';
import { DropdownSection, DropdownSectionTitle } from '../../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import { changeBattleSettings, toggleCloseRoomModal, toggleRoomSettingsModal } from '../../actions.ts';

interface HostControlsProps {
  code: string;
  isLocked: boolean;
  /** The battle has begun. */
  isPlaying: boolean;
}

/** What the host can do with the room: in the lobby two buttons, which phones have in a menu; later only a menu. */
export function HostControls({ code, isLocked, isPlaying }: HostControlsProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // Icon and name tell what a press will do, not how things are: a locked room shows the open lock
  // and the text for unlocking.
  const lock = {
    icon: isLocked ? 'lock-open' : 'lock-closed',
    name: t(isLocked ? 'live_battle.settings.unlock_room' : 'live_battle.settings.lock_room'),
    // Sends the opposite of the current state, so a locked room sends locked: false. The label
    // turns only when a new isLocked comes in.
    toggle: () => dispatch(changeBattleSettings({ code, data: { locked: !isLocked }, onlyLock: true })),
  };
  const openSettings = () => dispatch(toggleRoomSettingsModal({ open: true }));
  const lockEntry = <MenuEntry iconName={lock.icon} title={lock.name} onClick={lock.toggle} />;
  const menu = { icon: 'more-vert', tooltip: t('general.more_options'), title: t('general.more_options') };

  // During play the settings are not offered, and closing the room takes their place.
  if (isPlaying)
    return (
      <IconMenu {...menu}>
        <DropdownSection>
          <DropdownSectionTitle>{t('live_battle.settings.dd_title')}</DropdownSectionTitle>
          {lockEntry}
          <MenuEntry
            iconName="close"
            title={t('live_battle.settings.close_room_btn')}
            onClick={() => dispatch(toggleCloseRoomModal({ open: true, type: 'host' }))}
          />
        </DropdownSection>
      </IconMenu>
    );
  return (
    <>
      <div className="live-host-buttons hide-xs">
        <IconButton icon={lock.icon} tooltip={lock.name} onClick={lock.toggle} />
        <IconButton icon="settings" tooltip={t('general.settings')} onClick={openSettings} />
      </div>
      <div className="live-host-menu">
        <IconMenu {...menu}>
          <DropdownSection>
            <MenuEntry iconName="settings" title={t('general.settings')} onClick={openSettings} />
            {lockEntry}
          </DropdownSection>
        </IconMenu>
      </div>
    </>
  );
}
