import type { Overlay } from './shell/Overlays.tsx';

/** Every dialog that any screen can open by an action. */
export const overlays: readonly Overlay[] = [];
