import { EmptyState } from '../../ui/cards/EmptyState.tsx';
import { Spinner } from '../../ui/kit/base/Spinner.tsx';
import { floatingIcon } from '../../ui/pictures/illustrations.ts';
import './processingScreen.css';

/** A full page for as long as the server takes. */
export const ProcessingScreen = ({ title }: { title: string }) => (
  <main className="processing-screen">
    <EmptyState title={title} image={floatingIcon} />
    <Spinner classname="medium" />
  </main>
);
