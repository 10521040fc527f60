/*
 * Names title, subject and institute as the fields to demand.
 */
import type { Validate } from '../../core/forms.ts';
import { demand } from '../../ui/forms/demand.ts';

export const createGroupValidate: Validate = (values) => demand(values, ['title', 'subject', 'institute']);
