/** Downloads a file with its type, such as a picture that was found by a search. */
export async function fetchBlob(url: string) {
  const answer = await fetch(url);
  if (!answer.ok) throw new Error(`No file at this address: ${answer.status}`);
  return answer.blob();
}
