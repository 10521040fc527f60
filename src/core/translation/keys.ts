import type table from '../../texts/enLocale.json';
import type { Values } from './lookup.ts';

type KeysOf<Texts, Path extends string = ''> = {
  [Name in keyof Texts & string]: Texts[Name] extends string
    ? `${Path}${Name}`
    : KeysOf<Texts[Name], `${Path}${Name}.`>;
}[keyof Texts & string];
type WholeKey = KeysOf<typeof table>;
type CountedKey<Key> = Key extends `${infer Counted}_one` ? Counted : never;

/** A text by its dotted path in the English table. A counted text is asked for without its `_one` or `_other`. */
export type TextKey = WholeKey | CountedKey<WholeKey>;

/** Finds a text and fills its places. A key or a variant that does not exist does not compile. */
export interface Translate {
  (key: TextKey, values?: Values & { context?: undefined }): string;
  <Key extends string, Context extends string>(
    key: `${Key}_${Context}` extends TextKey ? Key : never,
    values: Values & { context: Context },
  ): string;
}
