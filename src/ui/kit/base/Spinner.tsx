import { joinClasses } from './joinClasses.ts';
import { useTheme } from './ThemeProvider.tsx';
import './Spinner.css';

/** `classname` takes "medium", "large" and "white", also combined. */
export function Spinner({ classname }: { classname?: string }) {
  const { theme } = useTheme();
  return <span className={joinClasses('vorp-spinner', classname, theme)} />;
}
