import { EmptyState } from '../../ui/cards/EmptyState.tsx';
import { Spinner } from '../../ui/kit/base/Spinner.tsx';
import { floatingIcon } from '../../ui/pictures/illustrations.ts';
import './processingScreen.css';

/** Fills the page while the server is busy. */
export const ProcessingScreen = ({ title }: { title: string }) => (
  <main className="processing-screen">
    <EmptyState title={title} image={floatingIcon} />
    <Spinner classname="medium" />
  </main>
);
