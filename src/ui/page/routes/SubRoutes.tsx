import { type ComponentType, type ReactNode, useMemo } from 'react';
import { useSelector } from 'react-redux';
import { splitAddress } from '../../../core/addresses/address.ts';
import { selectLocation } from '../../../core/addresses/history.ts';
import { findRoute, type PageProps, type Route } from '../../../core/addresses/routing.ts';
import NotFound from '../errors/NotFound.tsx';
import { PrivateRoute } from './PrivateRoute.tsx';
import { Redirect } from './Redirect.tsx';

/** An address below a page, written in full: "/groups/active". */
export type SubRoute = Route & {
  /** Visitors see it, with the sign-up bar. */
  isPublic?: boolean;
} & ({ page: ComponentType<PageProps> } | { redirectTo: (parameters: PageProps['parameters']) => string });

/** The part of a page that depends on the rest of the address, such as a tab. The page around it stays mounted. */
export function SubRoutes({ routes, fallback = <NotFound /> }: { routes: readonly SubRoute[]; fallback?: ReactNode }) {
  const { pathname, search } = useSelector(selectLocation);
  const found = useMemo(() => findRoute(routes, splitAddress(pathname)?.path ?? ''), [routes, pathname]);
  if (!found) return fallback;
  const { route, pattern, parameters } = found;
  if ('redirectTo' in route) return <Redirect to={route.redirectTo(parameters) + search} />;
  return (
    <PrivateRoute
      component={route.page}
      isPublic={route.isPublic}
      isPrefix={route.isPrefix}
      parameters={parameters}
      pattern={pattern}
    />
  );
}
