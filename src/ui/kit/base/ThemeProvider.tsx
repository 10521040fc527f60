import { createContext, type ReactNode, useContext, useMemo } from 'react';

export type Theme = 'light' | 'dark';

interface Surroundings {
  theme: Theme;
  /** What a button does that shows a glyph alone, by the glyph's name: `{ close: 'Close' }`. Screen readers say it. */
  glyphNames?: Record<string, string>;
}

const ThemeContext = createContext<Surroundings>({ theme: 'light' });

/** Tells every kit component below it which theme's class to wear. */
export function ThemeProvider({ theme, glyphNames, children }: Surroundings & { children: ReactNode }) {
  return <ThemeContext value={useMemo(() => ({ theme, glyphNames }), [theme, glyphNames])}>{children}</ThemeContext>;
}

export function useTheme() {
  return useContext(ThemeContext);
}
