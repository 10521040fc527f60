import type { ComponentType, ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { selectLocation } from '../../../core/addresses/history.ts';
import type { PageProps } from '../../../core/addresses/routing.ts';
import { noteOrigin } from '../../../core/session/origin.ts';
import { isLoggedIn } from '../../../core/session/tokens.ts';
import { NoAuthenticatedPage } from '../visitors/NoAuthenticatedPage.tsx';
import { Redirect } from './Redirect.tsx';

export interface LayoutProps {
  children: ReactNode;
}
interface PrivateRouteProps extends PageProps {
  component: ComponentType<PageProps>;
  /** The menu bar around the page. Pages that fill the window have none, and neither have pages inside other pages. */
  layout?: ComponentType<LayoutProps>;
  /** The page takes longer addresses too, and shows the public view in its own sub-routes. */
  isPrefix?: boolean;
  /** Another one begins the page anew, and leaves the menu bar as it is. */
  beginning?: number;
}

/** A page of a signed-in user. Visitors see it when it is public, else they are asked to sign in. */
export function PrivateRoute({
  component: Page,
  layout: Layout,
  isPublic,
  isPrefix,
  beginning,
  ...props
}: PrivateRouteProps) {
  const location = useSelector(selectLocation);
  if (isLoggedIn()) {
    const page = <Page key={beginning} {...props} />;
    return Layout ? <Layout>{page}</Layout> : page;
  }
  if (!isPublic) return <Redirect to={`/sign-in${location.search}`} state={{ from: noteOrigin(location) }} />;
  if (isPrefix) return <Page key={beginning} {...props} isPublic />;
  return <NoAuthenticatedPage key={beginning} component={Page} {...props} />;
}
