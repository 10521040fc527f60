import type { ComponentType } from 'react';
import { useSelector } from 'react-redux';
import { selectLocation } from '../../../core/addresses/history.ts';
import type { PageProps } from '../../../core/addresses/routing.ts';
import { isLoggedIn } from '../../../core/session/tokens.ts';
import { Redirect } from './Redirect.tsx';

/** Signed-in users may forget their password too, and everybody joins a live battle. */
const openToAll = /^\/(forgot-password|live)(\/|$)/;

/** A page for signing in or up. Signed-in users are sent to their home page. */
export function PublicRoute({ component: Page, ...props }: PageProps & { component: ComponentType<PageProps> }) {
  const { search } = useSelector(selectLocation);
  if (isLoggedIn() && !openToAll.test(props.pattern)) return <Redirect to={`/recent${search}`} />;
  return <Page {...props} />;
}
