import { RTooltip } from '../../ui/tooltips/RTooltip.tsx';
import { BottomBar } from './BottomBar.tsx';
import { useIsNarrow } from './place.ts';
import './sidebarMenu.css';
import { TopBar } from './TopBar.tsx';

/** The bar with its menus. A narrow screen has other ways than a wide one, not smaller ones. */
export default function SidebarMenu() {
  const isNarrow = useIsNarrow();
  return (
    <>
      <RTooltip id="sidebar-tooltip" place="bottom" />
      {isNarrow ? <BottomBar /> : <TopBar />}
    </>
  );
}
