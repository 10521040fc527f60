import { type ComponentType, Suspense, useEffect, useState } from 'react';
import { createRoot } from 'react-dom/client';
import '../core/translation/tables.ts';
import { completeStore } from '../store.ts';
import { KitTexts } from '../ui/KitTexts.tsx';
import { ThemeProvider } from '../ui/kit/base/ThemeProvider.tsx';
import './gallery.css';

// Every other file here is a section: its default export shows the parts of one folder in all their states.
const sections = import.meta.glob<{ default: ComponentType }>(['./*.tsx', '!./main.tsx', '!./Specimen.tsx'], {
  eager: true,
});
const entries = Object.entries(sections).map(([path, { default: Section }]) => ({
  name: path.slice(2, -4),
  Section,
}));

/** The kit on one page, for those who build with it. `#inputs` shows that section alone; `?dark` starts in the dark. */
function Gallery() {
  const [theme, setTheme] = useState(location.search.includes('dark') ? 'dark' : 'light');
  const [chosen, setChosen] = useState(location.hash.slice(1));
  useEffect(() => {
    document.documentElement.classList.toggle('dark-theme', theme === 'dark');
    document.documentElement.dataset.colorScheme = theme;
  }, [theme]);
  useEffect(() => {
    const choose = () => setChosen(location.hash.slice(1));
    addEventListener('hashchange', choose);
    return () => removeEventListener('hashchange', choose);
  }, []);
  return (
    <ThemeProvider theme={theme}>
      <nav className="gallery-nav">
        <a href="/gallery.html">All</a>
        {entries.map(({ name }) => (
          <a key={name} href={`#${name}`} aria-current={name === chosen || undefined}>
            {name}
          </a>
        ))}
        <button type="button" onClick={() => setTheme(theme === 'dark' ? 'light' : 'dark')}>
          {theme === 'dark' ? 'Light' : 'Dark'}
        </button>
      </nav>
      {entries
        .filter(({ name }) => !chosen || name === chosen)
        .map(({ name, Section }) => (
          <section key={name} className="gallery-section">
            <h1>{name}</h1>
            <Suspense>
              <KitTexts>
                <Section />
              </KitTexts>
            </Suspense>
          </section>
        ))}
    </ThemeProvider>
  );
}

// Some parts read the state of the features that follow later.
await completeStore();
createRoot(document.getElementById('root') as HTMLElement).render(<Gallery />);
