import { type ComponentType, type ReactNode, useLayoutEffect } from 'react';
import { useSelector, useStore } from 'react-redux';
import { clearError, type WithErrors } from '../../../core/errors.ts';
import { joinClasses } from '../../kit/base/joinClasses.ts';
import { HelmetWrapper } from '../PageHead.tsx';
import { ErrorInfo } from './ErrorInfo.tsx';

/** In place of the page, or of one section of it. */
type ErrorType = 'page-blocking' | 'content-blocking';

/** Shows its children, or the error view while a failure of its type is held. */
export function ErrorDisplay({
  errorType = 'page-blocking',
  children,
}: {
  errorType?: ErrorType;
  children: ReactNode;
}) {
  const { hasError, typeError, statusCode } = useSelector((state: WithErrors) => state.errorHandlerReducer);
  useClearingAtTheEnd(errorType);
  if (!hasError || typeError !== errorType) return children;
  return (
    <div className={joinClasses('main page-wrap blocking-page', errorType === 'content-blocking' && errorType)}>
      <HelmetWrapper prerenderStatusCode="404" />
      <ErrorInfo errorStatusCode={statusCode} />
    </div>
  );
}

/** A page, or with "content-blocking" a section, that a failure of its data replaces. */
export const withErrorDisplay = <P extends object>(Screen: ComponentType<P>, errorType?: ErrorType) =>
  function ScreenWithErrorDisplay(props: P) {
    return (
      <ErrorDisplay errorType={errorType}>
        <Screen {...props} />
      </ErrorDisplay>
    );
  };

const mounted = { 'page-blocking': 0, 'content-blocking': 0 };

/** A held failure goes with the last display of its type, or the next tab would begin with it. */
function useClearingAtTheEnd(errorType: ErrorType) {
  const store = useStore<WithErrors>();
  useLayoutEffect(() => {
    mounted[errorType]++;
    return () => {
      mounted[errorType]--;
      const { typeError } = store.getState().errorHandlerReducer;
      if (typeError === errorType && mounted[errorType] === 0) store.dispatch(clearError());
    };
  }, [errorType, store]);
}
