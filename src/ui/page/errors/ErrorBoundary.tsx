/*
 * Handles failures in two layers. The inner class catches what its children throw while rendering,
 * reports it and passes it to the store; the outer function reads the store and swaps in the error
 * view. That swap unmounts the guard, so once the stored error is '' again, a new guard starts
 * with `hasFailed` false and the children are drawn afresh.
 */
import { Component, type ReactNode } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { reportFailure } from '../../../core/failures/errorReporting.ts';
import { selectErrorBoundary, setError, type WithErrors } from '../../../core/failures/errors.ts';
import { clearNotifications } from '../../../core/failures/toasts.ts';
import { ErrorInfo } from './ErrorInfo.tsx';

/** Shows the error view instead of its children, after a "full-blocking" failure or when rendering them fails. */
export function ErrorBoundary({ children }: { children: ReactNode }) {
  const dispatch = useDispatch();
  const error = useSelector((state: WithErrors) => selectErrorBoundary(state).error);
  const clear = () => {
    dispatch(clearNotifications());
    dispatch(setError(''));
  };
  if (error !== '') return <ErrorInfo clearError={clear} />;
  return <DrawingGuard onFailure={(failure) => dispatch(setError(failure))}>{children}</DrawingGuard>;
}

class DrawingGuard extends Component<{ children: ReactNode; onFailure: (failure: unknown) => void }> {
  state = { hasFailed: false };
  static getDerivedStateFromError = () => ({ hasFailed: true });
  componentDidCatch(failure: unknown) {
    reportFailure(failure);
    this.props.onFailure(failure);
  }
  render() {
    // Null fills the gap until the store holds the failure; drawing the same children again would
    // only throw again.
    return this.state.hasFailed ? null : this.props.children;
  }
}
