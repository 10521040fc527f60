import { type ComponentType, type ReactNode, useLayoutEffect, useState } from 'react';
import { getSessionStorageItem, setSessionStorageItem } from './session/storage.ts';

type Load<T> = () => Promise<T>;

interface Source<P> {
  load: Load<{ default: ComponentType<P> }>;
  /** Set once the code has loaded. */
  Component?: ComponentType<P>;
}

/**
 * A component whose code loads when it is first rendered; `waiting` shows until then. React's own `lazy` shows its
 * fallback for at least 300 ms, so every page would begin with a flash.
 */
export function lazy<P extends object>(load: Source<P>['load'], waiting: ReactNode = null) {
  const source: Source<P> = { load };
  return Object.assign((props: P) => <Piece source={source} waiting={waiting} properties={props} />, {
    // A failure shows when the component is rendered, which tries again.
    preload: () => void load().catch(() => {}),
  });
}

interface PieceProps<P> {
  source: Source<P>;
  waiting: ReactNode;
  properties: P;
}

function Piece<P extends object>({ source, waiting, properties }: PieceProps<P>) {
  const [Component, setComponent] = useState(() => source.Component);
  const [failure, setFailure] = useState<{ reason: unknown }>();
  useLayoutEffect(() => {
    if (Component) return;
    fetchPiece(source.load).then(
      (piece) => {
        source.Component = piece.default;
        setComponent(() => piece.default);
      },
      (reason) => setFailure({ reason }),
    );
  }, [Component, source]);
  // For the error boundary. Opening another page tries again.
  if (failure) throw failure.reason;
  return Component ? <Component {...properties} /> : waiting;
}

/** Loads a part of the application. After two failures it reloads the page, but only once for each release. */
export async function fetchPiece<T>(load: Load<T>): Promise<T> {
  try {
    return await load().catch(load);
  } catch (failure) {
    // The server may have removed the files of this tab's release: a reload brings the new one. Offline it would only
    // lose the page.
    const isReloaded = getSessionStorageItem('reloadedRelease') === import.meta.url;
    if (isReloaded || !(await isServerThere())) throw failure;
    setSessionStorageItem('reloadedRelease', import.meta.url);
    location.reload();
    return new Promise(() => {});
  }
}

const isServerThere = () =>
  fetch('/', { method: 'HEAD', cache: 'no-store' }).then(
    () => true,
    () => false,
  );
