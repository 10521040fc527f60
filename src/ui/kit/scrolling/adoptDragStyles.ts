let isFollowing = false;

/**
 * While something is dragged, the library rewrites <style> elements of its own. A strict Content-Security-Policy ignores
 * these, but not the same rules in a sheet that belongs to the document.
 */
export function adoptDragStyles() {
  if (isFollowing) return;
  isFollowing = true;
  const sheet = new CSSStyleSheet();
  document.adoptedStyleSheets.push(sheet);
  const adopt = () => {
    const written = document.head.querySelectorAll('style[data-rfd-always], style[data-rfd-dynamic]');
    sheet.replaceSync([...written].map(({ textContent }) => textContent).join('\n'));
  };
  new MutationObserver(adopt).observe(document.head, { childList: true, subtree: true });
  adopt();
}
