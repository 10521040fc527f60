import type { PageProps } from '../../../core/addresses/routing.ts';
import { type LoadComponent, lazy } from '../../../core/lazy.tsx';
import { withErrorDisplay } from '../errors/ErrorDisplay.tsx';
import { PageMain } from '../PageMain.tsx';

/**
 * A page whose code loads when it first opens. When its main data cannot be loaded, the error view replaces it. A page
 * that works without them, or shows the error in one of its parts, uses plain `lazy`.
 */
export function lazyPage(load: LoadComponent<PageProps>) {
  const Page = lazy(load, <PageMain className="waits" />);
  return Object.assign(withErrorDisplay(Page), { preload: Page.preload });
}
