// Runs before anything is drawn, so that a dark page does not begin with a light window. The application takes over
// from here (src/core/device/theme.ts).
(() => {
  let chosen = null;
  try {
    chosen = localStorage.getItem('theme');
  } catch {}
  const isDark =
    !chosen || chosen.startsWith('system') ? matchMedia('(prefers-color-scheme: dark)').matches : chosen === 'dark';
  const theme = isDark ? 'dark' : 'light';
  document.documentElement.classList.add(`${theme}-theme`);
  document.documentElement.dataset.colorScheme = theme;
})();
