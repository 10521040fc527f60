/** Half a character, as a text that was cut may end with, cannot be encoded. */
export const dropHalfCharacters = (text: string) => text.replace(/\p{Surrogate}/gu, '');

/** `encodeURIComponent` for texts that people wrote. */
export const encodeText = (text: string) => encodeURIComponent(dropHalfCharacters(text));
