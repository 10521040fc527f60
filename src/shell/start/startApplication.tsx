import { type ReactNode, Suspense } from 'react';
import { createRoot } from 'react-dom/client';
import { startAddressCheck } from '../../core/addresses/addressCheck.ts';
import { reportFailure, startErrorReporting } from '../../core/failures/errorReporting.ts';
import { listLocalStorageKeys } from '../../core/session/storage.ts';
import { GTM_CONTAINER_ID, VWO_ACCOUNT_ID } from '../../core/settings.ts';
import { createIdentifiers } from './identifiers.ts';
import { markOpenKeyboard } from './keyboard.ts';
import { keepForOffline } from './offline.ts';
import { enterPhoneShell } from './phoneShell.ts';
import { RootBoundary } from './RootBoundary.tsx';
import { followTouch } from './touch.ts';

/** Prepares page and device, then renders the application. A step that fails is reported, and the page still shows. */
export async function startApplication(application: ReactNode) {
  const failures: unknown[] = [];
  const steps = [
    markOpenKeyboard,
    createIdentifiers,
    startAddressCheck,
    followTouch,
    enterPhoneShell,
    takeOverFormerAnswers,
  ];
  for (const makeReady of steps)
    try {
      await makeReady();
    } catch (failure) {
      failures.push(failure);
    }
  startErrorReporting();
  failures.forEach(reportFailure);
  // No StrictMode: pages reset their slice when they close, and it opens and closes each page once more.
  createRoot(document.getElementById('root') as HTMLElement).render(
    <RootBoundary>
      <Suspense fallback={null}>{application}</Suspense>
    </RootBoundary>,
  );
  if (VWO_ACCOUNT_ID || GTM_CONTAINER_ID)
    import('./marketingScripts.ts').then(({ addMarketingScripts }) => addMarketingScripts()).catch(() => {});
  keepForOffline();
}

async function takeOverFormerAnswers() {
  const keys = listLocalStorageKeys('unsentAnswers/');
  if (keys.length) (await import('../../core/outbox/formerAnswers.ts')).takeOverFormerAnswers(keys);
}
