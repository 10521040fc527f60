import { Component, type ReactNode } from 'react';
import { reportFailure } from '../../core/failures/errorReporting.ts';
import { ErrorView } from '../../ui/page/errors/ErrorInfo.tsx';

/** The last error boundary: it reports the failure and offers a way home. It works without the store. */
export class RootBoundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  state = { hasFailed: false };
  static getDerivedStateFromError = () => ({ hasFailed: true });
  componentDidCatch(failure: unknown) {
    reportFailure(failure);
  }
  render() {
    if (!this.state.hasFailed) return this.props.children;
    return (
      <div className="main page-wrap blocking-page">
        <ErrorView onGoHome={() => location.assign('/')} />
      </div>
    );
  }
}
