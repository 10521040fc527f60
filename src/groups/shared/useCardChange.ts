import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { useChange } from '../../ui/kit/base/useChange.ts';

/**
 * A card that waits for the server's answer to what was chosen in its menu. When that takes the card away, the focus
 * goes on to the next one: it would fall back to the top of the page.
 */
export function useCardChange() {
  const card = useRef<HTMLLIElement>(null);
  const { isChanging, begin } = useChange();
  const handFocusOn = useEffectEvent(() => {
    if (!isChanging || !card.current?.contains(document.activeElement)) return;
    const cards = [...document.querySelectorAll('.row-card')];
    const place = cards.indexOf(card.current);
    (cards[place + 1] ?? cards[place - 1])?.querySelector<HTMLElement>('a, button')?.focus({ preventScroll: true });
  });
  // Before the card leaves the page, and the focus with it.
  useLayoutEffect(() => () => handFocusOn(), []);
  return { card, isChanging, begin };
}
