import { draftType, type Place } from './folders.ts';
import { addParcel, listParcels, removeParcel } from './parcels.ts';

/*
 * What nobody can send yet, such as one half of a pair. It lies beside the parcels, so that it belongs to the same user and
 * ends with them.
 */

const placeOf = (subject: string): Place => ({ type: draftType, subject });

/** Replaces what was kept of the subject before. */
export function keepDraft(subject: string, content: unknown) {
  for (const former of listParcels(placeOf(subject))) removeParcel(placeOf(subject), former);
  if (content !== undefined) addParcel(placeOf(subject), content);
}

export const readDraft = <T>(subject: string): T | undefined => listParcels<T>(placeOf(subject)).at(-1)?.content;
