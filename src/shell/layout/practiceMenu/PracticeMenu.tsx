import { useState } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { SidebarMenuItem } from '../../../ui/buttons/SidebarMenuItem.tsx';
import { Dropdown } from '../../../ui/dropdowns/Dropdown.tsx';
import { SubmenuBase } from '../../../ui/kit/overlays/tabs/SubmenuBase.tsx';
import { getSidebarTabs, type PracticeSection } from './sections.ts';
import './practiceMenu.css';

interface Props {
  title: string;
  sections: readonly PracticeSection[];
  /** Opens from the bottom of the window. */
  isDrawer: boolean;
  onActive: (isOpen: boolean) => void;
}

const heightPx = 512;

/** Shortcuts to what the user practises, with a tab for each kind. */
export function PracticeMenu({ title, sections, isDrawer, onActive }: Props) {
  const { t } = useTranslation();
  const [chosen, setChosen] = useState(0);
  // Any change of this value closes the menu.
  const [closeOnSelectItem, setCloseOnSelectItem] = useState(false);
  const tabs = getSidebarTabs(sections);
  const section = sections[chosen];
  return (
    <Dropdown
      customHeader={<SidebarMenuItem iconName="play-circle-outline" title={title} ddOption />}
      className="practice-dropdown"
      foldoutClassName="bar-menu practice-menu"
      drawerTitle={title}
      menuHeight={heightPx}
      showDrawer={isDrawer}
      closeOnSelectItem={closeOnSelectItem}
      onActive={onActive}
    >
      {tabs.length > 0 && (
        // Choosing a tab leaves the menu open.
        // biome-ignore lint/a11y: it only stops the clicks of the tabs
        <div onClick={(event) => event.stopPropagation()}>
          <SubmenuBase
            menuItems={tabs.map(({ type, index }) => ({ title: t(`sidebar.${type}_btn`), index }))}
            focusItemIndex={chosen}
            onChange={setChosen}
          />
        </div>
      )}
      {section && !section.hide && <section.body onDone={() => setCloseOnSelectItem(!closeOnSelectItem)} />}
    </Dropdown>
  );
}
