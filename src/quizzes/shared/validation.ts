/*
 * Trims the title before demanding it, so mere spaces are judged like a missing title.
 */
import type { Validate } from '../../core/forms.ts';
import { demand } from '../../ui/forms/demand.ts';

export const manageQuizValidate: Validate = ({ title, subject_id }) =>
  demand({ title: String(title ?? '').trim(), subject_id }, ['title', 'subject_id']);
