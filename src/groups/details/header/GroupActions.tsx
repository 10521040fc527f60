/*
 * Offers the actions on a group as icon buttons and as a menu. A single table pairs each action
 * with the right it needs; what the viewer may not do is filtered out, and both places are drawn
 * from the rest. The work itself lies in useGroupActions, while deleting and leaving report their
 * progress through one shared change that the menu shows as loading.
 */
import { getSupportLink } from '../../../core/addresses/links.ts';
import { openOutside } from '../../../core/device/platform.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { IconButton } from '../../../ui/buttons/IconButton.tsx';
import { IconMenu } from '../../../ui/dropdowns/IconMenu.tsx';
import { MenuEntry } from '../../../ui/dropdowns/MenuEntry.tsx';
import { useChange } from '../../../ui/kit/base/useChange.ts';
import { DropdownSection } from '../../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import type { GroupAction } from '../roles.ts';
import { useGroupActions } from '../useGroupActions.ts';
import { useGroupRights } from '../useGroupRights.ts';

/**
 * One action, described once for the button and the menu entry alike.
 */
interface Entry {
  /**
   * Needed to see the entry, and also its React key, so no two entries may have the same right.
   */
  right: GroupAction;
  icon: string;
  title: string;
  run: () => void;
  /** Wider screens have it as a button beside the menu. */
  isOnPhones?: true;
}

/** The buttons and the menu of the group: what the viewer may do with it. */
export function GroupActions({ name = '' }: { name?: string }) {
  const { t } = useTranslation();
  const rights = useGroupRights();
  const act = useGroupActions();
  // One change serves both deleting and leaving: whichever runs, the menu shows it.
  const { isChanging, begin } = useChange();
  const addTitle = t('modals.add_lists_modal.title');
  const inviteTitle = t('group_details.actions.add_members');
  const all: Entry[] = [
    { right: 'edit', icon: 'create', title: t('general.edit'), run: act.edit },
    { right: 'addExercises', icon: 'add', title: addTitle, run: act.addExercises, isOnPhones: true },
    { right: 'invite', icon: 'person-add', title: inviteTitle, run: () => act.invite(), isOnPhones: true },
    {
      right: 'openHelp',
      icon: 'help',
      title: t('group_details.actions.how_group_works'),
      // A failure to open the help page is swallowed; without the catch it would surface as an
      // unhandled rejection.
      run: () => void openOutside(getSupportLink('zendesk_create_group_url')).catch(() => {}),
    },
    {
      right: 'deleteGroup',
      icon: 'trash-can',
      title: t('group_details.actions.delete_group.action'),
      // Hands over `begin` uncalled, so that the action itself settles when the change starts.
      run: () => act.remove(begin),
    },
    {
      right: 'addManagers',
      icon: 'person-manager',
      title: t('group_details.actions.add_managers'),
      run: act.addManagers,
    },
    {
      right: 'leave',
      icon: 'logout',
      title: t('group_details.actions.leave_group.action'),
      run: () => act.leave(begin),
    },
  ];
  // Filtering keeps the order of the table, which is therefore the order on the screen.
  const entries = all.filter(({ right }) => rights.has(right));
  // Entries marked `isOnPhones` are drawn twice, and the classes hide one of the two by width: the
  // button on the smallest screens, the menu entry on the others. Without any entry the menu is
  // left out, as it would open empty.
  return (
    <div className="group-header-actions">
      {entries
        .filter(({ isOnPhones }) => isOnPhones)
        .map(({ right, icon, title, run }) => (
          <span key={right} className="hide-xs">
            <IconButton icon={icon} tooltip={title} onClick={run} />
          </span>
        ))}
      {entries.length > 0 && (
        <IconMenu icon="more-vert" tooltip={t('general.more_options')} title={name} loading={isChanging}>
          <DropdownSection>
            {entries.map(({ right, icon, title, run, isOnPhones }) => (
              <div key={right} className={isOnPhones && 'hide-s hide-m hide-l'}>
                <MenuEntry iconName={icon} title={title} onClick={run} />
              </div>
            ))}
          </DropdownSection>
        </IconMenu>
      )}
    </div>
  );
}
