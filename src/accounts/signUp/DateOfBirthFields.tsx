/*
 * Asks for a date of birth inside a form that belongs to the caller. Day and year are number
 * inputs, while the month is a dropdown whose value is a whole option, the shape that
 * `getAgeInYears` expects. A change in any of the three calls `checkDateOfBirth`.
 */
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Field } from '../../ui/forms/Form.tsx';
import { renderDropdownField } from '../../ui/forms/FormFields.tsx';
import { renderInputField } from '../../ui/forms/TextFields.tsx';
import { getMonthOptions, type MonthOption } from './birthday.ts';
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
        component={renderMonthField}
        label={t('sign_up.month')}
        drawerTitle={t('sign_up.month')}
        menuHeight="300px"
        color={undefined}
        optionValueKey="value"
        onChange={checkDateOfBirth}
      />
      <Field {...input} name="year" label={t('sign_up.year')} autoComplete="bday-year" noBlur={false} />
    </fieldset>
  );
}

/** The chosen month has its name in the page's language, which may have changed since. */
function renderMonthField({ input, ...rest }: Parameters<typeof renderDropdownField>[0]) {
  // Built on each render, because the titles are translated at that moment.
  const options = getMonthOptions();
  // For an empty string `chosen` is undefined, so no option matches.
  const { value: chosen } = input.value as Partial<MonthOption>;
  // Compared by number, such as "06", since the stored title may be in another language.
  const value = options.find((month) => month.value === chosen);
  return renderDropdownField({ ...rest, options, input: { ...input, value } });
}
