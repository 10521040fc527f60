import { useSyncExternalStore } from 'react';

const listenToResize = (onChange: () => void) => {
  window.addEventListener('resize', onChange);
  return () => window.removeEventListener('resize', onChange);
};

/** The windows in which menus are drawers. */
export const useIsDrawer = () => useSyncExternalStore(listenToResize, () => window.innerWidth < 768);
