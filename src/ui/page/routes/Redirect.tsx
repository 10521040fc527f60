import { useLayoutEffect } from 'react';
import { navigateReplace } from '../../../core/addresses/navigation.ts';

/** Opens another page, by its bare path, in place of the current one, before the browser shows anything. */
export function Redirect({ to, state }: { to: string; state?: object }) {
  useLayoutEffect(() => navigateReplace(to, state));
  return null;
}
