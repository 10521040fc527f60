import { type ComponentType, type LazyExoticComponent, lazy as reactLazy } from 'react';
import { history } from './addresses/history.ts';
import { getSessionStorageItem, setSessionStorageItem } from './session/storage.ts';

type Load<T> = () => Promise<T>;

/** The pieces that did not arrive. Whoever opens another page tries them again. */
const failed = new Set<() => void>();
history.listen(() => {
  for (const forget of failed) forget();
  failed.clear();
});

/** A component whose code is fetched when it is first drawn. */
export function lazy<P extends object>(load: Load<{ default: ComponentType<P> }>): ComponentType<P> {
  const create = (): LazyExoticComponent<ComponentType<P>> =>
    reactLazy(() =>
      fetchPiece(load).catch((failure) => {
        failed.add(() => (Piece = create()));
        throw failure;
      }),
    );
  let Piece = create();
  return (props: P) => <Piece {...props} />;
}

/** Fetches a piece of the application; asks a second time, then loads the page anew, once for each release. */
export async function fetchPiece<T>(load: Load<T>): Promise<T> {
  try {
    return await load().catch(load);
  } catch (failure) {
    // The server has dropped the files of the release that this tab runs. Without a line, the tab is all there is.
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
