import type { ComponentType } from 'react';
import type { PageProps } from '../../../core/addresses/routing.ts';
import { lazy } from '../../../core/lazy.tsx';
import { withErrorDisplay } from '../errors/ErrorDisplay.tsx';

/**
 * A page whose code is fetched when it first opens, and which the error view replaces when its main data cannot be had.
 * A page that goes on without them, or shows the error in a part of itself, is a plain `lazy`.
 */
export const lazyPage = (load: () => Promise<{ default: ComponentType<PageProps> }>) => withErrorDisplay(lazy(load));
