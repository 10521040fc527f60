import type { Plugin } from 'vite';

/** Where the build's own code begins to ask for a file that a piece of the application needs. */
const asksForFile = 'const link = document.createElement("link");';

/**
 * Firefox remembers an import that failed for as long as the page lives, also of a file that another one imports. There
 * all files of a piece are fetched first, which can be tried again, and imported when they have come.
 */
export function fetchBeforeImport(): Plugin {
  return {
    name: 'fetch-before-import',
    apply: 'build',
    transform: {
      filter: { id: /vite\/preload-helper/ },
      handler(code) {
        if (!code.includes(asksForFile)) this.error('This version of Vite loads the files of a piece in another way.');
        return {
          code: code.replace(asksForFile, `if (!isCss && isFirefox) return fetchFile(dep);${asksForFile}`) + own,
          map: null,
        };
      },
    },
  };
}

const own = `
const isFirefox = /firefox/i.test(globalThis.navigator?.userAgent);
const fetchFile = (address) => fetch(address).then((answer) => {
  if (!answer.ok) throw new Error('Unable to fetch ' + address);
  return answer.arrayBuffer();
});`;
