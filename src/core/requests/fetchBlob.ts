import { ExpectedFailure } from '../failures/expectedFailure.ts';
import { patienceMs } from './patience.ts';

/** Downloads a file with its type, such as a picture that was found by a search. */
export async function fetchBlob(url: string) {
  const file = await fetch(url, { signal: AbortSignal.timeout(patienceMs) })
    .then((answer) => (answer.ok ? answer.blob() : undefined))
    .catch(() => undefined);
  if (!file) throw new ExpectedFailure('No file at this address');
  return file;
}
