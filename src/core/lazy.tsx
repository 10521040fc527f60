import { type ComponentType, type ReactNode, useEffect, useLayoutEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import { handleError } from './failures/errors.ts';
import { getSessionStorageItem, setSessionStorageItem } from './session/storage.ts';
import { fetchAllTexts } from './translation/translation.ts';

interface Load<T> {
  (): Promise<T>;
  isOfFirstScreen?: true;
}
export type LoadComponent<P> = Load<{ default: ComponentType<P> }>;

interface Source<P> {
  load: LoadComponent<P>;
  /** Set once the code has loaded. */
  Component?: ComponentType<P>;
}

/**
 * A component whose code loads when it is first rendered; `waiting` shows until then. React's own `lazy` shows its
 * fallback for at least 300 ms, so every page would begin with a flash.
 */
export function lazy<P extends object>(load: LoadComponent<P>, waiting: ReactNode = null) {
  const source: Source<P> = { load };
  return Object.assign((props: P) => <Piece source={source} waiting={waiting} properties={props} />, {
    // A failure shows when the component is rendered, which tries again.
    preload: () => void fetchWithRest(load).catch(() => {}),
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
    fetchPart(source.load).then(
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

/**
 * The same for what a page does without until `isWanted`: it loads on its own, and neither says so nor reloads the page
 * when that fails.
 */
export const lazyExtra =
  <P extends object>(load: LoadComponent<P>, isWanted: (props: P) => boolean = () => false) =>
  (props: P) => <Extra load={load} isWanted={isWanted(props)} properties={props} />;

interface ExtraProps<P> {
  load: LoadComponent<P>;
  isWanted: boolean;
  properties: P;
}

function Extra<P extends object>({ load, isWanted, properties }: ExtraProps<P>) {
  const Component = useExtra(load, isWanted, true);
  return Component && <Component {...properties} />;
}

/** The component once it has loaded: when it is wanted, or before. */
export function useExtra<P>(load: LoadComponent<P>, isWanted: boolean, isAhead = false) {
  const dispatch = useDispatch();
  const [Component, setComponent] = useState<ComponentType<P>>();
  useEffect(() => {
    if (Component || !(isWanted || isAhead)) return;
    const leaving = new AbortController();
    const fetchIt = () =>
      (isWanted ? fetchPart(load) : fetchWithRest(load)).then((piece) => setComponent(() => piece.default));
    fetchIt().catch((failure) => {
      // Only a toast: somebody may be practising offline on the page below.
      if (isWanted) dispatch(handleError(failure, 'notification'));
      // A dialog counts as open, so opening it once more changes nothing here. The click itself tries again.
      const retry = () => void fetchIt().catch(() => {});
      for (const type of ['online', 'click'])
        window.addEventListener(type, retry, { capture: true, signal: leaving.signal });
    });
    return () => leaving.abort();
  }, [Component, isWanted, isAhead, load, dispatch]);
  return Component;
}

/**
 * Marks what the first screens load. The build finds it by this name, and puts its texts into the first half of each
 * table, so that it waits for no others.
 */
export const ofFirstScreen = <T,>(load: () => Promise<T>): Load<T> =>
  Object.assign(load, { isOfFirstScreen: true as const });

/** Loads what may show texts or read any slice: a page, a dialog, or workers with their toasts. */
export const fetchPart = <T,>(load: Load<T>) => fetchPiece(() => fetchWithRest(load));

async function fetchWithRest<T>(load: Load<T>) {
  const [piece] = await Promise.all([load(), ...(load.isOfFirstScreen ? [] : rest.map((fetchIt) => fetchIt()))]);
  return piece;
}

/** What the first screens do without, and every other piece needs. */
const rest: (() => Promise<unknown>)[] = [fetchAllTexts];
export const waitFor = (fetchIt: () => Promise<unknown>) => void rest.push(fetchIt);

/** Firefox cancels what still loads when another page is opened, which looks like a missing file. */
const leavingMs = 1000;

/** Loads a part of the application. After two failures it reloads the page, but only once for each release. */
export async function fetchPiece<T>(load: () => Promise<T>): Promise<T> {
  try {
    return await load().catch(load);
  } catch (failure) {
    // The server may have removed the files of this tab's release: a reload brings the new one. Offline it would only
    // lose the page, and always what is being written.
    const isReloaded = getSessionStorageItem('reloadedRelease') === import.meta.url;
    if (isReloaded || !(await isServerThere()) || isWriting()) throw failure;
    // A page that is being left is gone by then.
    await new Promise((resolve) => setTimeout(resolve, leavingMs));
    setSessionStorageItem('reloadedRelease', import.meta.url);
    location.reload();
    return new Promise(() => {});
  }
}

const isWriting = () =>
  [...document.querySelectorAll<HTMLElement>('textarea, input[type="text"], [contenteditable="true"]')].some((field) =>
    'value' in field ? field.value : field.textContent,
  );

const isServerThere = () =>
  fetch('/', { method: 'HEAD', cache: 'no-store' }).then(
    () => true,
    () => false,
  );
