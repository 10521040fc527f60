import { hasPageBefore } from '../../core/addresses/navigation.ts';
import type { TextKey } from '../../core/translation/keys.ts';

/** What a button that calls `goBack` says: the text given is for when it leads home. */
export const nameWayBack = (homeText: TextKey): TextKey => (hasPageBefore() ? 'general.back' : homeText);
