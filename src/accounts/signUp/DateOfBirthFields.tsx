import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Field } from '../../ui/Form.tsx';
import { renderDropdownField } from '../../ui/forms/FormFields.tsx';
import { renderInputField } from '../../ui/forms/TextFields.tsx';
import { getMonthOptions } from './birthday.ts';
import './dateOfBirthFields.css';

/** Three fields of the form around them: `day`, `month` and `year`. */
export function DateOfBirthFields({ checkDateOfBirth }: { checkDateOfBirth?: () => void }) {
  const { t } = useTranslation();
  const input = {
    component: renderInputField,
    type: 'number',
    floatingLabel: true,
    onChange: checkDateOfBirth,
  } as const;
  return (
    <fieldset className="date-of-birth">
      <legend>{t('sign_up.date_of_birth')}</legend>
      <Field {...input} name="day" label={t('sign_up.day')} autoComplete="bday-day" />
      <Field
        name="month"
        component={renderDropdownField}
        label={t('sign_up.month')}
        drawerTitle={t('sign_up.month')}
        menuHeight="300px"
        color={undefined}
        options={getMonthOptions()}
        optionValueKey="value"
        onChange={checkDateOfBirth}
      />
      <Field {...input} name="year" label={t('sign_up.year')} autoComplete="bday-year" noBlur={false} />
    </fieldset>
  );
}
