import { ExpectedFailure } from '../failures/expectedFailure.ts';

/** Downloads a file with its type, such as a picture that was found by a search. */
export async function fetchBlob(url: string) {
  const answer = await fetch(url).catch(() => undefined);
  if (!answer?.ok) throw new ExpectedFailure(`No file at this address: ${answer?.status}`);
  return answer.blob();
}
