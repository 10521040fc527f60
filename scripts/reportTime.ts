/** Prints how long something took, and fails the run if that is too long. */
export function reportTime(what: string, tookMs: number, limitMs: number) {
  console.log(`${tookMs > limitMs ? 'TOO SLOW' : 'ok      '} ${tookMs.toFixed(2)} of ${limitMs} ms  ${what}`);
  if (tookMs > limitMs) process.exitCode = 1;
}
