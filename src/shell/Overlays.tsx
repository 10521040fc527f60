import { type ComponentType, useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { handleError } from '../core/failures/errors.ts';
import { fetchPiece } from '../core/lazy.tsx';

/** A dialog that any page can open. Its code loads when it first opens; after that it stays mounted. */
export interface Overlay<State> {
  name: string;
  isOpen: (state: State) => boolean;
  load: () => Promise<{ default: ComponentType }>;
}

export const Overlays = <State,>({ overlays }: { overlays: readonly Overlay<State>[] }) =>
  overlays.map((overlay) => <LazyDialog key={overlay.name} {...overlay} />);

function LazyDialog<State>({ isOpen, load }: Overlay<State>) {
  const dispatch = useDispatch();
  const isOpenNow = useSelector(isOpen);
  const [Body, setBody] = useState<ComponentType>();
  useEffect(() => {
    if (!isOpenNow || Body) return;
    const fetchBody = () =>
      fetchPiece(load).then(
        (piece) => setBody(() => piece.default),
        // Only a toast: somebody may be practising offline on the page below.
        (failure) => void dispatch(handleError(failure, 'notification')),
      );
    void fetchBody();
    window.addEventListener('online', fetchBody);
    return () => window.removeEventListener('online', fetchBody);
  }, [isOpenNow, Body, load, dispatch]);
  return Body && <Body />;
}
