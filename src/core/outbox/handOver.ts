/** Fields whose text is not posted yet post it now, and whatever waits for its next try is sent at once. */
export const handOverEvent = 'handover';

export const askToHandOver = () => void globalThis.dispatchEvent?.(new Event(handOverEvent));
