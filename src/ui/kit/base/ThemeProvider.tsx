import { createContext, type ReactNode, useContext, useMemo } from 'react';

export type Theme = 'light' | 'dark';

const ThemeContext = createContext<{ theme: Theme }>({ theme: 'light' });

/** Tells every kit component below it which theme's class to wear. */
export function ThemeProvider({ theme, children }: { theme: Theme; children: ReactNode }) {
  return <ThemeContext value={useMemo(() => ({ theme }), [theme])}>{children}</ThemeContext>;
}

export function useTheme() {
  return useContext(ThemeContext);
}
