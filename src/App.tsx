import { overlays } from './overlays.ts';
import { routes } from './routes.ts';
import { WithSidebar } from './shell/layout/WithSidebar.tsx';
import { Overlays } from './shell/Overlays.tsx';
import { Router } from './shell/Router.tsx';

/** What is mounted for the whole run. */
export const App = () => (
  <>
    <Overlays overlays={overlays} />
    <Router routes={routes} layout={WithSidebar} />
  </>
);
