/*
 * Keeps the title, meta tags and language links of the document in step with the mounted
 * components that declare a head. Each puts its ref into one shared list, and whenever an entry is
 * added, changed or removed, the head is written again from the whole list.
 */
import { useEffect, useRef, useSyncExternalStore } from 'react';

interface DocumentHead {
  title?: string;
  description?: string;
  /** The same page in other languages. */
  alternates: { hrefLang: string; href: string }[];
  noIndex: boolean;
  prerenderStatusCode?: string;
}

/** The heads of all mounted pages, in the order in which they were mounted. */
const declared: { current: DocumentHead }[] = [];

/** Sets the head of the document while the component is mounted. When several do, the newest wins. */
export function useDocumentHead(head: DocumentHead) {
  const own = useRef(head);
  // Compared as text, because callers may pass a new object on each render. JSON drops undefined
  // fields, which `writeHead` treats as not given.
  const content = JSON.stringify(head);
  // Later changes replace the content of the entry and keep its rank in the list.
  useEffect(() => {
    own.current = JSON.parse(content);
    writeHead();
  }, [content]);
  useEffect(() => {
    declared.push(own);
    writeHead();
    return () => {
      declared.splice(declared.indexOf(own), 1);
      writeHead();
    };
  }, []);
}

const titleListeners = new Set<() => void>();
const subscribeToTitle = (listener: () => void) => {
  titleListeners.add(listener);
  return () => titleListeners.delete(listener);
};
/** The title of the window. */
export const usePageTitle = () => useSyncExternalStore(subscribeToTitle, () => document.title);

function writeHead() {
  const heads = declared.map(({ current }) => current);
  // One mounted head is enough, even an older one.
  const noIndex = heads.some((head) => head.noIndex);
  document.title = heads.findLast(({ title }) => title !== undefined)?.title ?? '';
  // Must follow the new title, since listeners read `document.title`.
  for (const listener of titleListeners) listener();
  writeMeta('description', heads.findLast(({ description }) => description !== undefined)?.description);
  writeMeta('prerender-status-code', heads.findLast((head) => head.prerenderStatusCode)?.prerenderStatusCode);
  writeMeta('robots', noIndex ? 'noindex' : undefined);
  for (const link of document.head.querySelectorAll('link[rel=alternate]')) link.remove();
  // Taken from the newest head alone, without a search through older ones.
  for (const { hrefLang, href } of noIndex ? [] : (heads.at(-1)?.alternates ?? []))
    document.head.append(Object.assign(document.createElement('link'), { rel: 'alternate', hreflang: hrefLang, href }));
}

function writeMeta(name: string, content: string | undefined) {
  const present = document.head.querySelector(`meta[name=${name}]`);
  if (content === undefined) return present?.remove();
  const meta = present ?? document.head.appendChild(Object.assign(document.createElement('meta'), { name }));
  meta.setAttribute('content', content);
}
