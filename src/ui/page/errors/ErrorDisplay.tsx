import { type ComponentType, type ReactNode, useLayoutEffect } from 'react';
import { useSelector, useStore } from 'react-redux';
import { clearError, selectErrorHandler, type WithErrors } from '../../../core/failures/errors.ts';
import { HelmetWrapper } from '../HelmetWrapper.tsx';
import { PageMain } from '../PageMain.tsx';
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
  const { hasError, typeError, statusCode } = useSelector(selectErrorHandler);
  useClearingAtTheEnd(errorType);
  if (!hasError || typeError !== errorType) return children;
  const isPageMissing = errorType === 'page-blocking' && statusCode === 404;
  const view = (
    <>
      <HelmetWrapper title={isPageMissing ? 'titles.404' : undefined} prerenderStatusCode="404" />
      <ErrorInfo errorStatusCode={statusCode} />
    </>
  );
  if (errorType === 'page-blocking') return <PageMain className="page-wrap blocking-page">{view}</PageMain>;
  return <div className="main page-wrap blocking-page content-blocking">{view}</div>;
}

/** Wraps a page: when its main data cannot be loaded, the error view shows instead. `lazyPage` does this for routes. */
export const withErrorDisplay = <P extends object>(Page: ComponentType<P>) =>
  function PageWithErrorDisplay(props: P) {
    return (
      <ErrorDisplay>
        <Page {...props} />
      </ErrorDisplay>
    );
  };

const mounted = { 'page-blocking': 0, 'content-blocking': 0 };

/** Clears the failure with the last display of its type. Otherwise the next tab would start with the error view. */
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
