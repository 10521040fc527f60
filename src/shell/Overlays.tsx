import { type ComponentType, useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { history } from '../core/addresses/history.ts';
import { handleError } from '../core/failures/errors.ts';
import { fetchPiece } from '../core/lazy.tsx';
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
  const dispatch = useDispatch();
  const isOpenNow = useSelector(isOpen);
  const [Body, setBody] = useState<ComponentType>();
  useEffect(() => {
    if (!isOpenNow || Body) return;
    const leaving = new AbortController();
    const fetchBody = () => fetchPiece(load).then((piece) => setBody(() => piece.default));
    fetchBody().catch((failure) => {
      // Only a toast: somebody may be practising offline on the page below.
      dispatch(handleError(failure, 'notification'));
      // The dialog counts as open, so opening it once more changes nothing here. The click itself tries again.
      const retry = () => void fetchBody().catch(() => {});
      for (const type of ['online', 'click'])
        window.addEventListener(type, retry, { capture: true, signal: leaving.signal });
    });
    return () => leaving.abort();
  }, [isOpenNow, Body, load, dispatch]);
  return Body && <Body />;
}
