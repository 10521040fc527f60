import { useSelector } from 'react-redux';
import { splitAddress } from '../../core/addresses/address.ts';
import { selectLocation } from '../../core/addresses/history.ts';
import { decodeText } from '../../core/addresses/routing.ts';
import { useIsNarrowerThan } from '../../core/device/platform.ts';

/** The bare path of the page that shows. */
export const usePath = () => splitAddress(useSelector(selectLocation).pathname)?.path ?? '';

/** Below this width the menu bar is at the bottom of the window, and the more menu and the notifications are pages. */
const desktopBreakpoint = 1024;
export const useHasBottomMenu = () => useIsNarrowerThan(desktopBreakpoint);

/** Whether a path is that of a page. Both are decoded first, since browsers encode the path after a reload. */
export const isPage = (path: string, page: string) => decodeText(path) === decodeText(page);

/** The same for a page and those below it. */
export const isWithin = (path: string, page: string) => `${decodeText(path)}/`.startsWith(`${decodeText(page)}/`);
