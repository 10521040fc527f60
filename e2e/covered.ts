import type { Page } from 'playwright/test';

/**
 * The controls in sight whose middle, where one aims, belongs to something else, each with what lies there. What is only
 * scrolled behind a bar may come forth, as it does when it gets the focus.
 */
export const findCovered = (page: Page, within = 'body') =>
  page.evaluate(async (selector) => {
    // What has just begun to move comes to rest first.
    const moving = document.getAnimations().filter((one) => one.effect?.getComputedTiming().endTime !== Infinity);
    await Promise.allSettled(moving.map(({ finished }) => finished));
    const controls = document.querySelectorAll<HTMLElement>(
      `${selector} :is(a[href], button, input, textarea, summary, [role="button"], [contenteditable="true"])`,
    );
    const describe = (element: Element | null) =>
      (element?.getAttribute('aria-label') || element?.textContent?.trim() || element?.className || '?').slice(0, 60);

    /** What lies in the middle of a control; nothing where that is out of sight. */
    const findAbove = (control: HTMLElement) => {
      const { x, y, width, height } = control.getBoundingClientRect();
      const middle = { x: x + width / 2, y: y + height / 2 };
      for (let box = control.parentElement; box; box = box.parentElement) {
        const edge = box.getBoundingClientRect();
        const isInside = middle.x > edge.left && middle.x < edge.right && middle.y > edge.top && middle.y < edge.bottom;
        if (!isInside && getComputedStyle(box).overflow !== 'visible') return null;
      }
      const above = document.elementFromPoint(middle.x, middle.y);
      const isItself =
        above?.contains(control) || control.contains(above) || above?.closest('label')?.contains(control);
      return isItself ? null : above;
    };
    const isSeen = (control: HTMLElement) =>
      control.offsetWidth > 8 && !control.closest('[inert]') && control.checkVisibility({ visibilityProperty: true });

    return [...controls].flatMap((control) => {
      if (!isSeen(control) || !findAbove(control)) return [];
      control.scrollIntoView({ block: 'nearest', behavior: 'instant' });
      const above = findAbove(control);
      return above ? [`${describe(control)}: ${describe(above)}`] : [];
    });
  }, within);
