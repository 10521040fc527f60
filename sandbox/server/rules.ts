/** Tells what is wrong with a value, or nothing. */
export type Rule = (value: unknown, name: string) => string | undefined;

const isOfType =
  (type: string): Rule =>
  (value, name) =>
    typeof value === type ? undefined : `${name} is no ${type}`;

export const text = isOfType('string');
export const number = isOfType('number');
export const flag = isOfType('boolean');

export const oneOf =
  (...values: unknown[]): Rule =>
  (value, name) =>
    values.includes(value) ? undefined : `${name} is ${JSON.stringify(value)}`;

export const either =
  (...rules: Rule[]): Rule =>
  (value, name) => {
    const faults = new Set<string>();
    for (const rule of rules) {
      const fault = rule(value, name);
      if (!fault) return;
      faults.add(fault);
    }
    // The rule that was meant has come furthest.
    const depth = Math.max(...[...faults].map(countDots));
    return [...faults].filter((fault) => countDots(fault) === depth).join(', or ');
  };
const countDots = (fault: string) => fault.split('.').length;
export const orNull = (rule: Rule) => either(oneOf(null), rule);

export const listOf =
  (rule: Rule): Rule =>
  (value, name) =>
    Array.isArray(value)
      ? value.map((entry, index) => rule(entry, `${name}[${index}]`)).find(Boolean)
      : `${name} is no list`;

/** Of texts and lists. */
export const filled =
  (rule: Rule): Rule =>
  (value, name) =>
    rule(value, name) ?? ((value as string | unknown[]).length ? undefined : `${name} is empty`);

/** Exactly these entries, in this order. */
export const tuple =
  (...rules: Rule[]): Rule =>
  (value, name) =>
    Array.isArray(value) && value.length === rules.length
      ? rules.map((rule, index) => rule(value[index], `${name}[${index}]`)).find(Boolean)
      : `${name} is no list of ${rules.length}`;

/** Holds these fields and no others. Those whose names end in "?" may be absent. */
export const record = (fields: Record<string, Rule>): Rule => {
  const holdsThem = recordWithMore(fields);
  return (value, name) => {
    const surplus = isRecord(value) && Object.keys(value).find((key) => !(key in fields || `${key}?` in fields));
    return surplus ? `${name} does not take "${surplus}"` : holdsThem(value, name);
  };
};

/** The same for a record of the servers' own that comes back: whatever else they gave with it may come too. */
export const recordWithMore =
  (fields: Record<string, Rule>): Rule =>
  (value, name) => {
    if (!isRecord(value)) return `${name} is no record`;
    for (const [field, rule] of Object.entries(fields)) {
      const key = field.replace('?', '');
      if (!(key in value) && key !== field) continue;
      const fault = key in value ? rule(value[key], `${name}.${key}`) : `${name} lacks "${key}"`;
      if (fault) return fault;
    }
  };

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
