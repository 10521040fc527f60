import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';

/** Says that a card's change is under way; returns what is to be called when the change has failed. */
export type BeginChange = () => () => void;

/**
 * A card that waits for the server's answer to what was chosen in its menu. When that takes the card away, the focus
 * goes on to the next one: it would fall back to the top of the page.
 */
export function useCardChange() {
  const card = useRef<HTMLLIElement>(null);
  const [isChanging, setIsChanging] = useState(false);
  const handFocusOn = useEffectEvent(() => {
    if (!isChanging || !card.current?.contains(document.activeElement)) return;
    const cards = [...document.querySelectorAll('.row-card')];
    const place = cards.indexOf(card.current);
    (cards[place + 1] ?? cards[place - 1])?.querySelector<HTMLElement>('a, button')?.focus({ preventScroll: true });
  });
  // Before the card leaves the page, and the focus with it.
  useLayoutEffect(() => () => handFocusOn(), []);
  const begin: BeginChange = () => {
    setIsChanging(true);
    return () => setIsChanging(false);
  };
  return { card, isChanging, begin };
}
