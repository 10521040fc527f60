import { type ComponentType, Suspense, useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { handleError } from '../core/failures/errors.ts';
import { fetchPiece } from '../core/lazy.tsx';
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
  return Body && <Suspense fallback={null}>{<Body />}</Suspense>;
}
