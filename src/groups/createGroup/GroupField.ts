import { Field, type FieldOf } from '../../ui/forms/Form.tsx';
import type { GroupFormValues } from './actions.ts';

/** A field of the dialog. What it holds is one of the values that are saved. */
export const GroupField: FieldOf<GroupFormValues> = Field;
