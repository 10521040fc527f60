/*
 * Draws a form with a single field, a submit button and a link back, for both password pages. It
 * holds no request logic: the page passes in texts, validation and the loading flag, and receives
 * the entered value through `onSubmit`.
 */
import type { Validate } from '../../core/forms.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { Field, Form, useFormStatus } from '../../ui/forms/Form.tsx';
import { renderInputField } from '../../ui/forms/TextFields.tsx';
import { LanguageSelector } from '../../ui/page/languages/LanguageSelector.tsx';
import './passwordForm.css';

interface PasswordFormProps {
  name: string;
  title: string;
  description: string;
  /**
   * The name serves as the key of the value, as the type of the input and as the choice of what
   * `onSubmit` receives, so it must also be a valid input type.
   */
  field: { name: 'email' | 'password'; label: string; autoComplete: string };
  submitTitle: string;
  backTitle: string;
  backLink: string;
  /** Names the page that was asked for before. */
  backState: object;
  validate: Validate;
  loading: boolean;
  /**
   * Not called while `loading` is true, even if the form is submitted again.
   */
  onSubmit: (value: string) => void;
}

/** Both steps to a new password ask for one value: first the e-mail address, later the password. */
export function PasswordForm(props: PasswordFormProps) {
  const { name, title, description, field, submitTitle, backTitle, backLink, backState, validate, loading, onSubmit } =
    props;
  // The name and `validate` must be the ones given to `Form`, or the button would follow the state
  // of another form or other rules.
  const { isValid } = useFormStatus(name, validate);
  return (
    <Form
      name={name}
      className="password-form"
      validate={validate}
      onSubmit={(values) => loading || onSubmit(String(values[field.name]))}
    >
      <h1>{title}</h1>
      <p>{description}</p>
      <Field {...field} component={renderInputField} type={field.name} floatingLabel />
      <div className="btn-group right">
        <Button btnType="submit" title={submitTitle} disabled={!isValid} loading={loading} tabIndex={0} />
        <Button type="link" className="purple" link={backLink} linkState={backState} title={backTitle} tabIndex={0} />
      </div>
      <LanguageSelector />
    </Form>
  );
}
