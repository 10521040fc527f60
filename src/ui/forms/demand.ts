import type { Errors, Values } from '../../core/forms.ts';

/** Marks those of these fields that are empty, without a message: the red field says enough. */
export const demand = (values: Values, fields: string[]): Errors =>
  Object.fromEntries(fields.filter((field) => !values[field]).map((field) => [field, true]));
