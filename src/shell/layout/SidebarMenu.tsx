import { RTooltip } from '../../ui/tooltips/RTooltip.tsx';
import { BottomBar } from './BottomBar.tsx';
import { useIsNarrow } from './place.ts';
import './sidebarMenu.css';
import { TopBar } from './TopBar.tsx';

/** The main menu. Narrow and wide screens have different entries, so each has its own component. */
export default function SidebarMenu() {
  const isNarrow = useIsNarrow();
  return (
    <>
      <RTooltip id="sidebar-tooltip" place="bottom" />
      {isNarrow ? <BottomBar /> : <TopBar />}
    </>
  );
}
