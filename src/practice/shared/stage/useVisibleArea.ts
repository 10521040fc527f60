import { useLayoutEffect } from 'react';

/**
 * Tells the styles which part of the window can be seen. Most browsers make the page smaller for the on-screen
 * keyboard. An iPhone lays the keyboard over it, and moves the page to show the field.
 */
export function useVisibleArea(): void {
  useLayoutEffect(() => {
    const area = window.visualViewport;
    const { style } = document.documentElement;
    const measure = () => {
      // Somebody who has zoomed in looks at a part of the page, which stays as it is.
      const isZoomed = !area || area.scale > 1.01;
      style.setProperty('--visible-top', isZoomed ? '' : `${area.offsetTop}px`);
      style.setProperty('--visible-height', isZoomed ? '' : `${area.height}px`);
    };
    measure();
    area?.addEventListener('resize', measure);
    area?.addEventListener('scroll', measure);
    return () => {
      area?.removeEventListener('resize', measure);
      area?.removeEventListener('scroll', measure);
    };
  }, []);
}
