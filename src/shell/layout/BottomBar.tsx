/*
 * Draws the bottom menu: links to the home, search and more pages, and between them the practice
 * and create entries, which open drawers. Both drawers report to one flag, which takes the
 * highlight from the links while it is set. At '/more-menu' the content of that page is drawn here
 * as well.
 */
import { useState } from 'react';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { SidebarMenuItem } from '../../ui/buttons/SidebarMenuItem.tsx';
import { Dropdown } from '../../ui/dropdowns/Dropdown.tsx';
import { CreateOptions } from './CreateOptions.tsx';
import { MoreMenuPage } from './more/MoreMenuPage.tsx';
import { usePath } from './place.ts';
import { PracticeMenu } from './practiceMenu/PracticeMenu.tsx';
import { usePracticeSections } from './practiceMenu/usePracticeSections.ts';

/** The main menu on a narrow screen. Its submenus open from the bottom of the window. */
export function BottomBar() {
  const { t } = useTranslation();
  const path = usePath();
  const sections = usePracticeSections();
  // With a drawer open on '/search', no link is active; once it closes, the search entry is again.
  // The path has to match exactly, so an address below '/search' highlights nothing.
  const [isDrawerOpen, setIsDrawerOpen] = useState(false);
  // Only one entry is highlighted: the open menu, or else the current page.
  const isActive = (page: string) => !isDrawerOpen && path === page;
  // The more menu's page stands outside the nav element, which keeps its content out of the
  // landmark labelled as the main menu.
  return (
    <>
      {path === '/more-menu' && <MoreMenuPage />}
      <nav className="menu-bar" aria-label={t('sidebar.main_menu')}>
        <SidebarMenuItem
          iconName="home-new"
          title={t('sidebar.new_home_btn')}
          link="/recent"
          active={isActive('/recent')}
        />
        <PracticeMenu isDrawer title={t('general.practice')} sections={sections} onActive={setIsDrawerOpen} />
        <Dropdown
          showDrawer
          closeOnSelectItem
          drawerTitle={t('general.new')}
          onActive={setIsDrawerOpen}
          customHeader={<SidebarMenuItem iconName="add-circle" title={t('general.new')} />}
        >
          <CreateOptions />
        </Dropdown>
        <SidebarMenuItem
          iconName="search"
          title={t('sidebar.search_btn')}
          link="/search"
          active={isActive('/search')}
        />
        <SidebarMenuItem
          iconName="menu"
          title={t('sidebar.more_btn')}
          link="/more-menu"
          active={isActive('/more-menu')}
        />
      </nav>
    </>
  );
}
