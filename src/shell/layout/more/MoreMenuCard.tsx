/*
 * Keeps whether the account card is open and reports it to the parent through `onActive`. The
 * button toggles the card; Escape, a press outside, a finished entry and a change of page or theme
 * close it. The card is mounted just while it is open, so its focus handling starts anew with each
 * opening.
 */
import { useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { selectTheme } from '../../../core/shared/selectors.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { useOnChange } from '../../../ui/kit/base/useOnChange.ts';
import { useDialogFocus } from '../../../ui/kit/overlays/focus.ts';
import { useLayer } from '../../../ui/kit/overlays/layers.ts';
import { usePath } from '../place.ts';
import { CardEntries } from './MenuEntries.tsx';
import { UserAvatar, UserCard } from './UserCard.tsx';

/** The more menu of a wide screen: the user's picture at the end of the bar, and a card under it. */
export function MoreMenuCard({ onActive }: { onActive: (isOpen: boolean) => void }) {
  const { t } = useTranslation();
  const aside = useRef<HTMLElement>(null);
  const theme = useSelector(selectTheme);
  // The button ignores clicks whose `detail` is 2 or more, so a double click toggles once instead
  // of opening and closing again. A click made with the keyboard has a `detail` of 0 and passes.
  const [isOpen, setIsOpen] = useState(false);
  // Another page or another theme closes the card.
  useOnChange(`${theme} ${usePath()}`, () => setIsOpen(false));
  const close = () => setIsOpen(false);
  useLayer(isOpen, {
    onEscape: close,
    // The `aside` holds the button as well as the card. If a press on the button counted as
    // outside, it would close the card and the click that follows would open it again.
    onPress: ({ target }) => {
      if (!aside.current?.contains(target as Node)) close();
    },
  });
  // `onActive` is a dependency, so the parent should pass a stable function; a new one on each
  // render would be called each time.
  useEffect(() => onActive(isOpen), [isOpen, onActive]);
  return (
    <aside ref={aside} className={joinClasses('menu-sidebar', isOpen && 'active')}>
      <button
        type="button"
        className="menu-sidebar-btn"
        aria-label={t('sidebar.my_account')}
        aria-expanded={isOpen}
        onClick={({ detail }) => detail < 2 && setIsOpen(!isOpen)}
      >
        <UserAvatar />
      </button>
      {isOpen && <Card onDone={close} />}
    </aside>
  );
}

/**
 * The `tabIndex` of -1 lets the card itself take focus from a script without becoming a stop of
 * the Tab key.
 */
function Card({ onDone }: { onDone: () => void }) {
  const { t } = useTranslation();
  const card = useRef<HTMLDivElement>(null);
  useDialogFocus(card, true);
  return (
    <div ref={card} className="menu-sidebar-card" role="dialog" aria-label={t('sidebar.my_account')} tabIndex={-1}>
      <UserCard />
      <CardEntries onDone={onDone} />
    </div>
  );
}
