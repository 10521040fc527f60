import { EmptyState } from '../../ui/emptyStates/EmptyState.tsx';
import { floatingIcon } from '../../ui/illustrations.ts';
import { Spinner } from '../../ui/kit/base/Spinner.tsx';
import './processingScreen.css';

/** A full page for as long as the server takes. */
export const ProcessingScreen = ({ title }: { title: string }) => (
  <main className="processing-screen">
    <EmptyState title={title} image={floatingIcon} />
    <Spinner classname="medium" />
  </main>
);
