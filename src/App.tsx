/*
 * Puts together the frame that stays mounted while the router changes pages. The theme is read
 * from the store, so this has to be rendered inside the store's provider. The error boundary sits
 * within the theme and the kit's texts: it catches what the pages, toasts and dialogs throw while
 * rendering, but not errors of the providers around it.
 */
import { useSelector } from 'react-redux';
import { useAppTheme } from './core/device/theme.ts';
import { lazyExtra } from './core/lazy.tsx';
import { BRAND_NAME } from './core/settings.ts';
import { selectTheme } from './core/shared/selectors.ts';
import { routes } from './routes.ts';
import { PushedMessages } from './shell/channel/PushedMessages.tsx';
import { WithSidebar } from './shell/layout/WithSidebar.tsx';
import { Overlays } from './shell/Overlays.tsx';
import { PageAnnouncement } from './shell/PageAnnouncement.tsx';
import { Router } from './shell/Router.tsx';
import { OtherTabs } from './shell/start/OtherTabs.tsx';
import { Toasts } from './shell/toasts/Toasts.tsx';
import { KitTexts } from './ui/KitTexts.tsx';
import { ThemeProvider } from './ui/kit/base/ThemeProvider.tsx';
import { ErrorBoundary } from './ui/page/errors/ErrorBoundary.tsx';
import { HelmetWrapper } from './ui/page/HelmetWrapper.tsx';

/* These open by what any slice says, so they come once all slices are there. */
const TutorChat = lazyExtra(() => import('./tutoring/shared/TutorChat.tsx'));
const Dialogs = lazyExtra(async () => {
  // Only the list of overlays is fetched late. It is wrapped into a component under "default", the
  // shape that an imported module would have, so Overlays is never rendered without its list.
  const { overlays } = await import('./overlays.ts');
  return { default: () => <Overlays overlays={overlays} /> };
});

/** What is mounted for the whole run. */
export function App() {
  useAppTheme();
  const theme = useSelector(selectTheme);
  return (
    <ThemeProvider theme={theme}>
      <HelmetWrapper titleContent={BRAND_NAME} description="meta_descriptions.main" />
      <KitTexts>
        <ErrorBoundary>
          <PageAnnouncement />
          <OtherTabs />
          <PushedMessages />
          <Toasts />
          <Dialogs />
          <Router routes={routes} layout={WithSidebar} />
          <TutorChat />
        </ErrorBoundary>
      </KitTexts>
    </ThemeProvider>
  );
}
