import { useEffectEvent, useLayoutEffect } from 'react';

interface Layer {
  onEscape: () => void;
  /** Hears every press in the page; `isTopmost` is true while no other layer lies above this one. */
  onPress: (event: MouseEvent, isTopmost: boolean) => void;
}

/** Everything that floats over the page at this moment, the topmost last. */
const openLayers: Layer[] = [];

let hearOpening = () => {};
/** Hears of each layer that opens. */
export function watchLayers(onOpen: () => void) {
  hearOpening = onOpen;
  return () => void (hearOpening = () => {});
}

/**
 * Registers a dialog or menu while it is open. One key closes one thing: Escape reaches only the topmost layer.
 * Presses are judged for all layers before any of them is drawn again, so that a press that closes a menu
 * does not find the dialog below it uncovered.
 */
export function useLayer(isOpen: boolean, { onEscape, onPress }: Layer) {
  const closeOnEscape = useEffectEvent(onEscape);
  const judgePress = useEffectEvent(onPress);
  // As soon as it is in sight: a key that comes then is meant for it.
  useLayoutEffect(() => {
    if (!isOpen) return;
    const layer: Layer = {
      onEscape: () => closeOnEscape(),
      onPress: (event, isTopmost) => judgePress(event, isTopmost),
    };
    openLayers.push(layer);
    hearOpening();
    // While capturing: what is pressed may be gone by the time the event has bubbled up here.
    document.addEventListener('mousedown', reportPress, true);
    document.addEventListener('keydown', reportEscape);
    return () => {
      openLayers.splice(openLayers.indexOf(layer), 1);
      if (openLayers.length > 0) return;
      document.removeEventListener('mousedown', reportPress, true);
      document.removeEventListener('keydown', reportEscape);
    };
  }, [isOpen]);
}

/** For a change of page: the returned function closes what was open before the change and is still there. */
export function markOpenLayers() {
  const marked = openLayers.toReversed();
  return () => {
    for (const layer of marked) if (openLayers.includes(layer)) layer.onEscape();
  };
}

/** As Escape does; false when nothing is open. */
export function closeTopLayer() {
  const topmost = openLayers.at(-1);
  topmost?.onEscape();
  return topmost !== undefined;
}

function reportPress(event: MouseEvent) {
  // The second press of a double click, of which the first has opened the topmost one.
  if (event.detail > 1) return;
  // Toasts lie over everything: closing one leaves the dialog below it open.
  if (event.target instanceof Element && event.target.closest('.vorp-toast')) return;
  const topmost = openLayers.at(-1);
  for (const layer of [...openLayers]) layer.onPress(event, layer === topmost);
}

function reportEscape(event: KeyboardEvent) {
  if (event.key === 'Escape' && !event.isComposing && !event.defaultPrevented) openLayers.at(-1)?.onEscape();
}
