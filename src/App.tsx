import { useSelector } from 'react-redux';
import type { WithShared } from './core/shared/reducer.ts';
import { overlays } from './overlays.ts';
import { routes } from './routes.ts';
import { WithSidebar } from './shell/layout/WithSidebar.tsx';
import { Overlays } from './shell/Overlays.tsx';
import { Router } from './shell/Router.tsx';
import { ThemeProvider } from './ui/kit/base/ThemeProvider.tsx';

/** What is mounted for the whole run. */
export function App() {
  const theme = useSelector((state: WithShared) => state.sharedReducer.theme);
  return (
    <ThemeProvider theme={theme}>
      <Overlays overlays={overlays} />
      <Router routes={routes} layout={WithSidebar} />
    </ThemeProvider>
  );
}
