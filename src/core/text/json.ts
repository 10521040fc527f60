/** The value, or null when the text is no valid JSON. The caller knows what was stored. */
export function parseJsonSafely<T = unknown>(text: string | null | undefined): T | null {
  try {
    return JSON.parse(text ?? '') as T;
  } catch {
    return null;
  }
}
