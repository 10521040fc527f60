/*
 * Draws the first and the last name as text inputs of the surrounding form, with one set of props
 * for both, so that a new length limit reaches both.
 */
import { MAX_INPUT_LENGTH } from '../../core/constants.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Field } from '../../ui/forms/Form.tsx';
import { renderInputField } from '../../ui/forms/TextFields.tsx';
import './nameFields.css';

/** Two fields of the form around them: `first_name` and `last_name`. */
export function NameFields() {
  const { t } = useTranslation();
  // Spread first in each field, so a prop written after it wins.
  const input = {
    component: renderInputField,
    floatingLabel: true,
    inputLength: MAX_INPUT_LENGTH,
    noBlur: false,
  } as const;
  return (
    <div className="name-fields">
      <Field {...input} name="first_name" label={t('sign_up.first_name')} autoComplete="given-name" />
      <Field {...input} name="last_name" label={t('sign_up.last_name')} autoComplete="family-name" />
    </div>
  );
}
