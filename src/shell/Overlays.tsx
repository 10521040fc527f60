import { type ComponentType, useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { history } from '../core/addresses/history.ts';
import { holdFirstPage, refuseMoves } from '../core/addresses/moves.ts';
import { IS_MOBILE_DEVICE } from '../core/device/platform.ts';
import { useExtra } from '../core/lazy.tsx';
import { closeTopLayer, markOpenLayers, watchLayers } from '../ui/kit/overlays/layers.ts';

/** A dialog that any page can open. Its code loads when it first opens, and each opening begins with a state of its own. */
export interface Overlay<State> {
  name: string;
  isOpen: (state: State) => boolean;
  load: () => Promise<{ default: ComponentType }>;
}

export function Overlays<State>({ overlays }: { overlays: readonly Overlay<State>[] }) {
  useEffect(closeOnBack, []);
  useEffect(() => refuseMoves(() => isPhone() && closeTopLayer()), []);
  useEffect(() => watchLayers(() => isPhone() && holdFirstPage()), []);
  return overlays.map((overlay) => <LazyDialog key={overlay.name} {...overlay} />);
}

/** There a menu or dialog covers the page, and Back means what is in sight. */
const isPhone = () => IS_MOBILE_DEVICE || window.innerWidth < 768;

/** A question about the page that was left must not stand over another one. */
const closeOnBack = () =>
  history.listen(({ action }) => {
    // Later, since the dialogs of the page itself go with it.
    if (action === 'POP') setTimeout(markOpenLayers());
  });

function LazyDialog<State>({ isOpen, load }: Overlay<State>) {
  const isOpenNow = useSelector(isOpen);
  const Body = useExtra(load, isOpenNow);
  const isLeftBehind = useRef(false);
  useEffect(() => {
    if (!isOpenNow) return;
    // On a slow line the page may be left before its question shows.
    if (!Body) return history.listen(({ action }) => void (isLeftBehind.current ||= action === 'POP'));
    if (isLeftBehind.current) markOpenLayers()();
    isLeftBehind.current = false;
  }, [isOpenNow, Body]);
  const opening = useOpening(isOpenNow);
  return Body && opening !== undefined && <Body key={opening} />;
}

/** As long as the kit's dialogs take to fade away. */
const fadeMs = 200;

/** The number of the opening, until the dialog has faded away. */
function useOpening(isOpen: boolean) {
  const [opening, setOpening] = useState(0);
  const [isMounted, setIsMounted] = useState(isOpen);
  if (isOpen && !isMounted) setIsMounted(true);
  useEffect(() => {
    if (isOpen || !isMounted) return;
    const timer = setTimeout(() => setIsMounted(false), fadeMs);
    return () => {
      clearTimeout(timer);
      // Only now: a dialog that goes while it fades clears its slice, which the next opening has filled by then.
      setOpening((last) => last + 1);
    };
  }, [isOpen, isMounted]);
  return isMounted ? opening : undefined;
}
