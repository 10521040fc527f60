/*
 * Draws the 404 view as a whole page; no failure is held in the store here, so going home only has
 * to navigate.
 */
import { navigate } from '../../../core/addresses/navigation.ts';
import { HelmetWrapper } from '../HelmetWrapper.tsx';
import { PageMain } from '../PageMain.tsx';
import { ErrorView } from './ErrorInfo.tsx';

export default function NotFound() {
  return (
    <PageMain className="page-wrap blocking-page">
      <HelmetWrapper title="titles.404" />
      <ErrorView status={404} onGoHome={() => navigate('/')} />
    </PageMain>
  );
}
