import { useSyncExternalStore } from 'react';

const listenToResize = (onChange: () => void) => {
  window.addEventListener('resize', onChange);
  return () => window.removeEventListener('resize', onChange);
};

/** The windows in which menus are drawers. */
export const useIsNarrow = () => useSyncExternalStore(listenToResize, () => window.innerWidth < 768);
