import { type ComponentType, useEffect } from 'react';
import { useSelector } from 'react-redux';
import { history } from '../core/addresses/history.ts';
import { useExtra } from '../core/lazy.tsx';
import { markOpenLayers } from '../ui/kit/overlays/layers.ts';

/** A dialog that any page can open. Its code loads when it first opens; after that it stays mounted. */
export interface Overlay<State> {
  name: string;
  isOpen: (state: State) => boolean;
  load: () => Promise<{ default: ComponentType }>;
}

export function Overlays<State>({ overlays }: { overlays: readonly Overlay<State>[] }) {
  useEffect(closeOnBack, []);
  return overlays.map((overlay) => <LazyDialog key={overlay.name} {...overlay} />);
}

/** A question about the page that was left must not stand over another one. */
const closeOnBack = () =>
  history.listen(({ action }) => {
    // Later, since the dialogs of the page itself go with it.
    if (action === 'POP') setTimeout(markOpenLayers());
  });

function LazyDialog<State>({ isOpen, load }: Overlay<State>) {
  const Body = useExtra(load, useSelector(isOpen));
  return Body && <Body />;
}
