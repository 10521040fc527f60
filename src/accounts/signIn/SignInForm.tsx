/*
 * Draws the sign-in form and hands the typed email and password to its owner, which does the
 * actual signing in. The same validator serves the form and the status that enables the button, so
 * both must keep using it to agree.
 */
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { Field, Form, useFormStatus } from '../../ui/forms/Form.tsx';
import { renderInputField } from '../../ui/forms/TextFields.tsx';
import { signInValidate } from '../shared/validation.ts';
import { SIGN_IN_FORM } from './actions.ts';

interface SignInFormProps {
  /**
   * While this is true a submit is dropped before it reaches onSubmit, so pressing Enter twice
   * does not send a second request.
   */
  loading: boolean;
  /** What the form begins with. */
  email: string;
  /**
   * Both values arrive as text and exactly as typed, without trimming.
   */
  onSubmit: (email: string, password: string) => void;
}

export function SignInForm({ loading, email, onSubmit }: SignInFormProps) {
  const { t } = useTranslation();
  const { isValid } = useFormStatus(SIGN_IN_FORM, signInValidate);
  return (
    <Form
      name={SIGN_IN_FORM}
      className="sign-in-form"
      initial={{ email }}
      validate={signInValidate}
      onSubmit={(values) => loading || onSubmit(String(values.email), String(values.password))}
    >
      <Field
        name="email"
        component={renderInputField}
        type="email"
        label={t('sign_in.e_mail')}
        floatingLabel
        autoComplete="username"
        noBlur={false}
      />
      <Field
        name="password"
        component={renderInputField}
        type="password"
        label={t('sign_in.password')}
        floatingLabel
        autoComplete="current-password"
        noBlur={false}
      />
      <div className="btn-group right">
        <Button
          btnType="submit"
          dataName="sign_in_btn"
          title={t('sign_in.login')}
          disabled={!isValid}
          loading={loading}
          tabIndex={0}
        />
      </div>
    </Form>
  );
}
