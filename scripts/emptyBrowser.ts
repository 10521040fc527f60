/* All browser tests share one browser, so each file starts by removing what the one before has stored. */
localStorage.clear();
sessionStorage.clear();
// biome-ignore lint/suspicious/noDocumentCookie: the cookie store of browsers cannot be written at once
for (const pair of document.cookie.split('; ')) document.cookie = `${pair.split('=')[0]}=; path=/; Secure; max-age=0`;
