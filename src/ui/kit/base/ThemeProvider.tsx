import { createContext, type ReactNode, useContext, useMemo } from 'react';

const ThemeContext = createContext<{ theme: string }>({ theme: 'light' });

/** Tells every kit component below it which theme's class to wear. The kit itself knows no themes, only styles do. */
export function ThemeProvider({ theme, children }: { theme: string; children: ReactNode }) {
  return <ThemeContext value={useMemo(() => ({ theme }), [theme])}>{children}</ThemeContext>;
}

export function useTheme() {
  return useContext(ThemeContext);
}
