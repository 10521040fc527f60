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
import type { TextKey, Translate } from './keys.ts';
import type { Values } from './lookup.ts';
import { fill, findInTables, firstTexts, onLanguageChange, t } from './translation.ts';

let changes = 0;
onLanguageChange(() => changes++);
const countChanges = () => changes;

/** The texts. The component renders again when their language changes; its first render waits for them. */
export function useTranslation(): { t: Translate } {
  use(firstTexts);
  const shown = useSyncExternalStore(onLanguageChange, countChanges, countChanges);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new `t` makes memoised texts update
  return useMemo(() => ({ t: t.bind(null) as Translate }), [shown]);
}

interface TransProps {
  i18nKey?: TextKey;
  /** A text in hand, in place of a key. */
  defaults?: string;
  values?: Values;
  count?: number;
  context?: string | number;
  /** `<0>` of the text is drawn inside the first of them. */
  components?: readonly ReactElement[] | Readonly<Record<string, ReactElement>>;
  /** The same, written inside. */
  children?: ReactNode;
}

/** A text with markup. Only the table's own tags are markup: a value that looks like one is shown as it is. */
export function Trans({ i18nKey, defaults, values, count, context, components, children }: TransProps) {
  useTranslation();
  const wanted: Values = { ...values, ...(count !== undefined && { count }), context };
  const text = defaults ?? findInTables(i18nKey ?? '', wanted);
  const wrappers = components ?? Children.toArray(children).filter((child) => isValidElement(child));
  const pieces = text.split(/(<(\d)>.*?<\/\2>|<br\s*\/?>)/s).filter((_piece, index) => index % 3 !== 2);
  return pieces.map((piece, index) => {
    const key = `${index}`;
    if (/^<br/.test(piece)) return <br key={key} />;
    const [, number = '', inner = piece] = /^<(\d)>(.*)<\/\1>$/s.exec(piece) ?? [];
    const wrapper = (wrappers as Readonly<Record<string, ReactElement>>)[number];
    const content = fill(inner, wanted);
    return wrapper ? cloneElement(wrapper, { key }, content) : <Fragment key={key}>{content}</Fragment>;
  });
}
