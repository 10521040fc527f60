import {
  Children,
  cloneElement,
  Fragment,
  isValidElement,
  type ReactElement,
  type ReactNode,
  use,
  useMemo,
  useSyncExternalStore,
} from 'react';
import i18next, { findInTables, t } from './i18next.ts';
import { fillText, type Wanted } from './lookup.ts';

/* Stands in for the library of this name, as i18next.ts does for its own. */

export const initReactI18next = {};

let version = 0;
i18next.on('languageChanged', () => version++);
function listen(onChange: () => void) {
  i18next.on('languageChanged', onChange);
  return () => i18next.off('languageChanged', onChange);
}

/** The texts, drawn anew when their language changes. The first drawing waits for them. */
export function useTranslation() {
  if (i18next.waiting) use(i18next.waiting);
  const shown = useSyncExternalStore(
    listen,
    () => version,
    () => version,
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: who keeps a text by `t` has to ask again
  return useMemo(() => ({ t: (...wanted: Parameters<typeof t>) => t(...wanted), i18n: i18next, ready: true }), [shown]);
}

interface TransProps {
  i18nKey?: string;
  /** A text in hand, in place of a key. */
  defaults?: string;
  values?: Wanted;
  count?: number;
  context?: string | number;
  /** `<0>` of the text is drawn inside the first of them. */
  components?: readonly ReactElement[] | Readonly<Record<string, ReactElement>>;
  /** The same, written inside. */
  children?: ReactNode;
}

/** A text with markup. Only the table's own tags are markup: a value that looks like one is shown as it is. */
export function Trans({ i18nKey = '', defaults, values, count, context, components, children }: TransProps) {
  useTranslation();
  const wanted: Wanted = { ...values, ...(count !== undefined && { count }), context };
  const text = defaults ?? findInTables(i18nKey, wanted) ?? i18nKey;
  const wrappers = components ?? Children.toArray(children).filter((child) => isValidElement(child));
  const pieces = text.split(/(<(\d)>.*?<\/\2>|<br\s*\/?>)/s).filter((_piece, index) => index % 3 !== 2);
  return pieces.map((piece, index) => {
    const key = `${index}`;
    if (/^<br/.test(piece)) return <br key={key} />;
    const [, number = '', inner = piece] = /^<(\d)>(.*)<\/\1>$/s.exec(piece) ?? [];
    const wrapper = (wrappers as Readonly<Record<string, ReactElement>>)[number];
    const content = fillText(inner, wanted);
    return wrapper ? cloneElement(wrapper, { key }, content) : <Fragment key={key}>{content}</Fragment>;
  });
}
