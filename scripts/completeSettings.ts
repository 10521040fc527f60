import type { Plugin } from 'vite';
import { sandboxSettings } from '../src/core/settings.ts';

/** A deployment that lacks one of these would lead to addresses that only the sandbox has. */
export function completeSettings(settings: object | null): Plugin {
  return {
    name: 'complete-settings',
    apply: 'build',
    configResolved() {
      const missing = settings ? Object.keys(sandboxSettings).filter((key) => !(key in settings)) : [];
      if (missing.length) throw new Error(`settings.json lacks ${missing.join(', ')}`);
    },
  };
}
