/** Shows an element at the top of what scrolls; how far below its edge says its `scroll-margin-top`. */
export const scrollToElement = (element: Element | null) =>
  element?.scrollIntoView({
    behavior: matchMedia('(prefers-reduced-motion: reduce)').matches ? 'instant' : 'smooth',
  });
