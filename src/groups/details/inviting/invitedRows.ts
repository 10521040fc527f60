import { nanoid } from '@reduxjs/toolkit';
import { isEmail } from '../../../accounts/shared/validation.ts';

/** A field in which an e-mail address or a user name is typed. */
export interface InvitedRow {
  id: string;
  value: string;
  /** Somebody wanted to go on while it was empty. */
  isDemanded?: boolean;
}
type RowError = 'field_error' | 'email_not_found' | 'user_name_not_found';

export const createRow = (): InvitedRow => ({ id: nanoid(8), value: '' });

/** Several names that are pasted at once get a field each, in place of the field if it was empty. */
export function pasteRows(rows: readonly InvitedRow[], id: string, text: string): InvitedRow[] | undefined {
  const names = text.split(/[\n\r\t,;]+/).flatMap((name) => name.trim() || []);
  if (names.length < 2) return;
  const pasted = names.map((value) => ({ ...createRow(), value }));
  return rows.flatMap((row) => (row.id !== id ? row : row.value.trim() ? [row, ...pasted] : pasted));
}

/** The rows, each with what is wrong with it. */
export const checkRows = (rows: readonly InvitedRow[], unknownUsers: readonly string[]) =>
  rows.map((row): InvitedRow & { error?: RowError } => ({ ...row, error: findError(row, unknownUsers) }));

function findError({ value, isDemanded }: InvitedRow, unknownUsers: readonly string[]): RowError | undefined {
  const name = value.trim();
  if (!name) return isDemanded ? 'field_error' : undefined;
  if (unknownUsers.includes(name)) return isEmail(name) ? 'email_not_found' : 'user_name_not_found';
}

/** Who is invited; a name that was typed twice counts once, and capitals make no other address. */
export function listInvited(rows: readonly InvitedRow[]) {
  const names = [...new Set(rows.map(({ value }) => value.trim()))];
  const emails = new Map(names.filter(isEmail).map((email) => [email.toLowerCase(), email]));
  return { emails: [...emails.values()], usernames: names.filter((name) => !isEmail(name)) };
}
