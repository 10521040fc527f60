import { createContext } from 'react';

/** What a button does that shows a glyph alone, by the glyph's name: `{ close: 'Close' }`. Screen readers say it. */
export const GlyphNames = createContext<Record<string, string>>({});
