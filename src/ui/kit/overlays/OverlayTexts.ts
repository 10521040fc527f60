import { createContext } from 'react';

/** What every dialog says and no caller passes. */
export const OverlayTexts = createContext({ close: '' });
