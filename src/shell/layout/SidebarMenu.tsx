import { RTooltip } from '../../ui/tooltips/RTooltip.tsx';
import { BottomBar } from './BottomBar.tsx';
import { useHasBottomMenu } from './place.ts';
import './sidebarMenu.css';
import { TopBar } from './TopBar.tsx';

/** The main menu. Narrow and wide screens have different entries, so each has its own component. */
export default function SidebarMenu() {
  const hasBottomMenu = useHasBottomMenu();
  return (
    <>
      <RTooltip id="sidebar-tooltip" place="bottom" />
      {hasBottomMenu ? <BottomBar /> : <TopBar />}
    </>
  );
}
