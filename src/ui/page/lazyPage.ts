import type { ComponentType } from 'react';
import { lazy } from '../../core/lazy.tsx';
import type { PageProps } from '../../core/routing.ts';
import { withErrorDisplay } from './errors/ErrorDisplay.tsx';

/** A page whose code is fetched when it first opens. The error view replaces it when its main data cannot be had. */
export const lazyPage = (load: () => Promise<{ default: ComponentType<PageProps> }>) => withErrorDisplay(lazy(load));
