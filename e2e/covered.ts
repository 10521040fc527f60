import type { Page } from 'playwright/test';

/**
 * The controls in sight whose middle, where one aims, belongs to something else, each with what lies there; of a text
 * that is being written, the line with the cursor. What is only scrolled behind a bar may come forth, as it does when it
 * gets the focus.
 */
export const findCovered = (page: Page) =>
  page.evaluate(async () => {
    // What has just begun to move comes to rest first.
    const moving = document
      .getAnimations()
      .filter(
        ({ effect, timeline }) => timeline === document.timeline && effect?.getComputedTiming().endTime !== Infinity,
      );
    await Promise.allSettled(moving.map(({ finished }) => finished));

    const controls = document.querySelectorAll<HTMLElement>(
      'a[href], button, input, textarea, summary, [role="button"], [contenteditable="true"]',
    );
    const describe = (element: Element | null) =>
      (element?.getAttribute('aria-label') || element?.textContent?.trim() || element?.className || '?').slice(0, 60);

    const isSeen = (control: HTMLElement) =>
      control.offsetWidth > 8 && !control.closest('[inert]') && control.checkVisibility({ visibilityProperty: true });
    const getMiddle = (control: HTMLElement) => {
      const isWritten = control === document.activeElement && control.isContentEditable;
      const cursor = isWritten ? getSelection()?.getRangeAt(0).getBoundingClientRect() : undefined;
      const { x, y, width, height } = cursor?.height ? cursor : control.getBoundingClientRect();
      return { x: x + width / 2, y: y + height / 2 };
    };
    /** What lies in the middle of a control; nothing where that is out of sight. */
    const findAbove = (control: HTMLElement) => {
      const { x, y } = getMiddle(control);
      for (let box = control.parentElement; box; box = box.parentElement) {
        const { left, right, top, bottom } = box.getBoundingClientRect();
        const isInside = x > left && x < right && y > top && y < bottom;
        if (!isInside && getComputedStyle(box).overflow !== 'visible') return null;
      }
      const above = document.elementFromPoint(x, y);
      const isItself =
        above?.contains(control) || control.contains(above) || above?.closest('label')?.contains(control);
      // A card may be one link, and hold others.
      const isInCard = control.matches('.card-link') && control.parentElement?.contains(above);
      return isItself || isInCard ? null : above;
    };

    // What has the focus is in sight already. It comes first: to look for the others may scroll the page.
    const rank = (control: Element) => Number(control !== document.activeElement);
    return [...controls]
      .sort((one, other) => rank(one) - rank(other))
      .flatMap((control) => {
        if (!isSeen(control) || !findAbove(control)) return [];
        if (rank(control)) control.scrollIntoView({ block: 'nearest', behavior: 'instant' });
        const above = findAbove(control);
        return above ? [`${describe(control)}: ${describe(above)}`] : [];
      });
  });
