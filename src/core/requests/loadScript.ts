/*
 * Keeps one promise for each address, so callers who ask during or after a load share its result.
 * The promise covers the script element and the preparation after it.
 */
import { ExpectedFailure } from '../failures/expectedFailure.ts';
import { patienceMs } from './patience.ts';

const scripts = new Map<string, Promise<void>>();

/** Loads the script of another service and prepares it, once. After a failure the next call tries again. */
export function loadScript(address: string, makeReady: () => void | Promise<void> = () => {}): Promise<void> {
  const present = scripts.get(address);
  // The `makeReady` of this later caller is not run. Only the one that came with the first call
  // counts.
  if (present) return present;
  const loading = addScript(address)
    .then(makeReady)
    .catch((failure) => {
      // A failing `makeReady` ends here too, so the next try adds the script again.
      scripts.delete(address);
      throw failure;
    });
  scripts.set(address, loading);
  return loading;
}

const addScript = (address: string) =>
  new Promise<void>((resolve, reject) => {
    const script = document.createElement('script');
    script.async = true;
    script.src = address;
    const fail = () => {
      script.remove();
      reject(new ExpectedFailure(`No script at ${address}`));
    };
    const silence = setTimeout(fail, patienceMs);
    script.onload = () => {
      clearTimeout(silence);
      resolve();
    };
    script.onerror = fail;
    document.head.append(script);
  });
