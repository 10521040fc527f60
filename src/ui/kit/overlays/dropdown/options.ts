/** Which field of an option holds what. */
export interface OptionKeys<Field extends string = string> {
  /** Tells options apart; without it "id", "value" or "key". */
  optionValueKey?: Field;
  optionTitleKey?: Field;
  /** A text after every title, such as a unit. */
  optionTitlePostKey?: string;
  optionDescriptionKey?: Field;
  optionSubValueKey?: Field;
  optionAdditionalSubValueKey?: Field;
  optionIconKey?: Field;
  optionImageKey?: Field;
  optionFlagKey?: Field;
  /** "country" takes flags from the set of countries. */
  optionFlagProperty?: 'country';
  /** The kind of an option; "type" unless given. One of the kind "content" is a book, and shows its cover. */
  optionTypeKey?: Field;
  optionLabelKey?: Field;
  optionAdditionalLabelKey?: Field;
  /** An option whose field of this name is true cannot be chosen. */
  optionForDisabled?: Field;
}

/** An option as it is shown. */
export interface OptionView {
  item: object;
  /** Equal for two records of the same thing. */
  identity: unknown;
  title: string;
  description: string;
  subValues: string[];
  icon: string;
  image: string;
  flag: string;
  type: string;
  label: string;
  additionalLabel: string;
  isDisabled: boolean;
  className: string;
}

export interface OptionGroup {
  title: string;
  options: OptionView[];
}

// Field names reach the kit as values, so this is where a typed record becomes a plain one.
const read = (record: object, key = '') => (record as Record<string, unknown>)[key];
const readText = (record: object, key?: string) => String(read(record, key) ?? '');

export function viewOption(item: object, keys: OptionKeys): OptionView {
  const titleText = readText(item, keys.optionTitleKey ?? 'title');
  const title = titleText && keys.optionTitlePostKey ? `${titleText} ${keys.optionTitlePostKey}` : titleText;
  return {
    item,
    title,
    identity: keys.optionValueKey
      ? read(item, keys.optionValueKey)
      : (read(item, 'id') ?? read(item, 'value') ?? read(item, 'key') ?? (title || undefined)),
    description: readText(item, keys.optionDescriptionKey),
    subValues: [readText(item, keys.optionSubValueKey), readText(item, keys.optionAdditionalSubValueKey)].filter(
      Boolean,
    ),
    icon: readText(item, keys.optionIconKey ?? 'icon'),
    image: readText(item, keys.optionImageKey),
    flag: readText(item, keys.optionFlagKey),
    type: readText(item, keys.optionTypeKey ?? 'type'),
    label: readText(item, keys.optionLabelKey),
    additionalLabel: readText(item, keys.optionAdditionalLabelKey),
    isDisabled: read(item, keys.optionForDisabled) === true,
    className: readText(item, 'className'),
  };
}

/** All options in groups; options that are not grouped make one group without a title. */
export function groupOptions(
  options: readonly object[],
  keys: OptionKeys & { nested?: boolean; optionSectionKey?: string; optionSectionBodyKey?: string },
): OptionGroup[] {
  const { nested, optionSectionKey = 'section', optionSectionBodyKey = 'body' } = keys;
  if (!nested) return [{ title: '', options: options.map((option) => viewOption(option, keys)) }];
  return options.map((group) => ({
    title: readText(group, optionSectionKey),
    options: ((read(group, optionSectionBodyKey) ?? []) as object[]).map((option) => viewOption(option, keys)),
  }));
}

const fold = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();

/** The options whose title holds what was typed, whatever its case and accents; groups without a match are left out. */
export function searchOptions(groups: OptionGroup[], typed: string): OptionGroup[] {
  const wanted = fold(typed.trim());
  return groups
    .map((group) => ({ ...group, options: group.options.filter(({ title }) => fold(title).includes(wanted)) }))
    .filter(({ options }) => options.length > 0);
}

export const isSameOption = (one: OptionView, other: OptionView) =>
  one.identity !== undefined && String(one.identity) === String(other.identity);
