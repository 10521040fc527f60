/* Browser tests follow each other in one browser: each file begins without what the one before left on the device. */
localStorage.clear();
sessionStorage.clear();
// biome-ignore lint/suspicious/noDocumentCookie: the cookie store of browsers cannot be written at once
for (const pair of document.cookie.split('; ')) document.cookie = `${pair.split('=')[0]}=; path=/; Secure; max-age=0`;
