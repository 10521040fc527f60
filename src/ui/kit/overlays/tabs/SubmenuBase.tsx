/*
 * Draws a row of tabs and moves a line under the active one. The active `index` starts from the
 * owner's value and is also set by a click, after the owner has been told. `useUnderline` turns it
 * into a position in the list, measures that element and styles the line directly, without drawing
 * again. For this the line has to stay the last child of the list, after exactly one element per
 * item.
 */
import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { joinClasses } from '../../base/joinClasses.ts';
import { useTheme } from '../../base/ThemeProvider.tsx';
import { useFollowing } from '../../base/useOnChange.ts';
import { useDragScroll } from '../../scrolling/useDragScroll.ts';
import './submenu.css';

export interface MenuItem {
  title: string;
  /**
   * Identifies the item and serves as its key, so it must be unique in the list. It need not be
   * the position: with 10, 20 and 30, an active 20 is found at position 1.
   */
  index: number;
  link?: string;
  notificationCount?: number;
  notificationRegularType?: boolean;
  notificationPriorityType?: boolean;
}

/** What an item with a link is made of; whoever knows addresses turns it into one. */
export interface LinkParts {
  link: string;
  className: string;
  dataName: string;
  body: ReactNode;
  isActive: boolean;
  /**
   * Has to be attached to the link, or a click neither moves the line nor reaches `onChange`.
   */
  onClick: () => void;
}

export interface SubmenuProps {
  menuItems?: readonly MenuItem[];
  /** The `index` of the active item. */
  focusItemIndex?: number;
  onChange?: (index: number, link?: string) => void;
  className?: string;
  /**
   * Asked only for items that have a `link`; the others, and all items when it is missing, become
   * buttons.
   */
  customBtnWrap?: (parts: LinkParts) => ReactNode;
}

/** A row of tabs with a line under the active one. A click moves the line at once, before the owner responds. */
export function SubmenuBase(props: SubmenuProps) {
  const { menuItems = [], focusItemIndex, onChange, className, customBtnWrap } = props;
  const { theme } = useTheme();
  const [active, setActive] = useFollowing(focusItemIndex);
  const list = useUnderline(active, menuItems);

  return (
    <div className={joinClasses('vorp-submenu', 'hide-on-print', className, theme)}>
      <ul className="vorp-submenu-items" ref={list} {...useDragScroll()}>
        {menuItems.map((item) => {
          const { index, link, title } = item;
          const isActive = index === active;
          const parts = {
            className: joinClasses('vorp-submenu-link', isActive && 'active'),
            body: <ItemBody item={item} isActive={isActive} />,
            onClick: () => {
              onChange?.(index, link);
              setActive(index);
            },
          };
          return (
            <li key={index} className="vorp-submenu-item">
              {link !== undefined && customBtnWrap ? (
                customBtnWrap({ ...parts, isActive, link, dataName: title })
              ) : (
                <button
                  type="button"
                  className={parts.className}
                  data-name={title}
                  aria-current={isActive}
                  onClick={parts.onClick}
                >
                  {parts.body}
                </button>
              )}
            </li>
          );
        })}
        <li className="vorp-submenu-underline" aria-hidden="true" />
      </ul>
    </div>
  );
}

function ItemBody({ item, isActive }: { item: MenuItem; isActive: boolean }) {
  const { title, notificationCount, notificationRegularType, notificationPriorityType } = item;
  // Only the bubble of the active item is coloured. A count of 0 draws no bubble.
  const color = isActive && joinClasses(notificationRegularType && 'regular', notificationPriorityType && 'priority');
  return (
    <>
      <span className="text">{title}</span>
      {Boolean(notificationCount) && (
        <span className={joinClasses('vorp-notification-bubble', color)}>{notificationCount}</span>
      )}
    </>
  );
}

/** Keeps the line under the active item whatever changes its size, and a newly chosen item in sight. */
function useUnderline(active: number | undefined, menuItems: readonly MenuItem[]) {
  const list = useRef<HTMLUListElement>(null);
  // This is -1 when no item is active; `item` is then undefined and the line shrinks to a width of
  // 0.
  const place = menuItems.findIndex(({ index }) => index === active);
  const { length } = menuItems;
  useLayoutEffect(() => {
    const row = list.current;
    // The slice leaves out the line itself, which follows the items.
    const items = row ? ([...row.children].slice(0, length) as HTMLElement[]) : [];
    const line = row?.lastElementChild as HTMLElement;
    const item = items[place];
    if (!row) return;
    const measure = () => {
      const { offsetLeft = 0, offsetWidth = 0 } = item ?? {};
      Object.assign(line.style, { translate: `${offsetLeft}px`, width: `${offsetWidth}px` });
    };
    measure();
    // Centres the item: at 500 px, 100 px wide, in a row of 300 px, it scrolls to 500 - (300 -
    // 100) / 2 = 400. The browser limits values beyond either end.
    if (item) row.scrollTo({ left: item.offsetLeft - (row.clientWidth - item.offsetWidth) / 2 });
    const observer = new ResizeObserver(measure);
    // All items are watched, not just the active one, because a wider item before it pushes it
    // aside without changing its size.
    for (const element of items) observer.observe(element);
    return () => observer.disconnect();
  }, [place, length]);
  return list;
}
