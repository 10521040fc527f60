/*
 * Draws one field per invited row and turns typing, pasting, adding and deleting into a new list
 * for the parent, which owns the rows. Leaving a field sends its text to be looked up; names that
 * turn out not to exist arrive in unknownUsers, and checkRows makes them the error of their field.
 */
import { type ClipboardEvent, useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { isEmail } from '../../../accounts/shared/validation.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { FormInput } from '../../../ui/kit/inputs/FormInput.tsx';
import { checkIfUserExistRequest, clearInviteUsersForm } from '../actions.ts';
import { checkRows, createRow, type InvitedRow, pasteRows } from './invitedRows.ts';
import './inviteByEmailForm.css';

interface InviteByEmailFormProps {
  rows: InvitedRow[];
  setRows: (rows: InvitedRow[]) => void;
  /**
   * Compared with the trimmed text of a row as a whole, so editing the text takes the error away.
   */
  unknownUsers: string[];
  submit: () => void;
}

/** A field for everybody who is invited. Whether they have an account is asked as soon as a field is left. */
export function InviteByEmailForm({ rows, setRows, unknownUsers, submit }: InviteByEmailFormProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // Nothing happens on mounting: the dispatch is the cleanup, which runs when the form goes away,
  // for instance on a change to the link tab.
  useEffect(() => () => void dispatch(clearInviteUsersForm()), [dispatch]);
  const checked = checkRows(rows, unknownUsers);
  // Blank text is not looked up. The isEmail test that picks the type here also picks the error in
  // checkRows.
  const check = (value: string) => {
    const fieldValue = value.trim();
    if (fieldValue)
      dispatch(checkIfUserExistRequest({ fieldValue, fieldType: isEmail(fieldValue) ? 'email' : 'username' }));
  };
  const addRow = () => {
    // With 'sem' and '' no third field is added; the empty one shows 'field_error' instead. A name
    // known to be missing holds a new field back as well.
    const isComplete = checked.every(({ value, error }) => value.trim() && !error);
    setRows(isComplete ? [...rows, createRow()] : rows.map((row) => ({ ...row, isDemanded: true })));
  };
  const paste = (id: string, event: ClipboardEvent) => {
    const pasted = pasteRows(rows, id, event.clipboardData.getData('text'));
    // Fewer than two names give undefined, and the browser pastes as usual. Otherwise its own
    // paste must be stopped, or the text would also land in the field.
    if (!pasted) return;
    event.preventDefault();
    setRows(pasted);
  };
  return (
    <>
      <p className="group-invite-text">{t('modals.group_invite.invite_by_email_desc')}</p>
      {checked.map(({ id, value, error }, index) => (
        <FormInput
          key={id}
          type={rows.length > 1 ? 'delete' : 'text'}
          color="grey"
          floatingLabel
          focusOnMount={index === rows.length - 1}
          withoutTypingHelp
          label={t('modals.group_invite.field_label')}
          value={value}
          error={error && t(`modals.group_invite.${error}`)}
          onChange={(text) => setRows(rows.map((row) => (row.id === id ? { id, value: text } : row)))}
          attributes={{ onPaste: (event) => paste(id, event) }}
          onBlur={() => check(value)}
          onDelete={() => setRows(rows.filter((row) => row.id !== id))}
          onKeyDown={(event) => event?.key === 'Enter' && !event.nativeEvent.isComposing && submit()}
        />
      ))}
      <Button
        type="link"
        btnType="button"
        color="purple"
        iconName="add"
        tabIndex={0}
        title={t('modals.group_invite.add_row_btn')}
        onClick={addRow}
      />
    </>
  );
}
