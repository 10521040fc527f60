const releaseAfterMs = 200;
let release: ReturnType<typeof setTimeout> | undefined;

/** Keeps the page still under the drawer of a phone. */
export function lockScroll() {
  clearTimeout(release);
  if (window.innerWidth < 768) document.documentElement.classList.add('hide-scroll');
}

/** After the drawer has closed. All drawers share the class: one that has opened in the meantime keeps it. */
export function releaseScroll() {
  clearTimeout(release);
  release = setTimeout(() => document.documentElement.classList.remove('hide-scroll'), releaseAfterMs);
}
