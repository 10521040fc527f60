import { type ComponentType, Suspense, useState } from 'react';
import { useSelector } from 'react-redux';
import { lazy } from '../core/lazy.tsx';
import type { RootState } from '../store.ts';

/** A dialog of the whole application. Its code is fetched when it first opens, and from then on it stays mounted. */
export interface Overlay {
  name: string;
  isOpen: (state: RootState) => boolean;
  load: () => Promise<{ default: ComponentType }>;
}

export const Overlays = ({ overlays }: { overlays: readonly Overlay[] }) =>
  overlays.map((overlay) => <OverlayShell key={overlay.name} {...overlay} />);

function OverlayShell({ isOpen, load }: Overlay) {
  const [Body] = useState(() => lazy(load));
  const isOpenNow = useSelector(isOpen);
  const [wasOpened, setWasOpened] = useState(false);
  if (isOpenNow && !wasOpened) setWasOpened(true);
  return wasOpened && <Suspense fallback={null}>{<Body />}</Suspense>;
}
