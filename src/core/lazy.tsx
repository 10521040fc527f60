import { type ComponentType, type LazyExoticComponent, lazy as reactLazy } from 'react';
import { history } from './addresses/history.ts';
import { getSessionStorageItem, setSessionStorageItem } from './session/storage.ts';

type Load<T> = () => Promise<T>;

/** Components whose code did not load. They are tried again when another page opens. */
const failed = new Set<() => void>();
history.listen(() => {
  for (const forget of failed) forget();
  failed.clear();
});

/** A component whose code loads when it is first rendered. */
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
