import type { FocusEvent } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import type { WithForms } from '../../core/forms.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Field } from '../../ui/forms/Form.tsx';
import { renderAutocompleteField } from '../../ui/forms/FormFields.tsx';
import type { School } from '../records.ts';
import { selectSignUp } from '../signUp/selectors.ts';
import { getSchoolsRequest, SIGN_UP_EDUCATION_FORM } from './actions.ts';

/** Searches schools by name. Typed text alone is no choice: a school has to be picked from the list. */
export function SchoolField({ choose }: { choose: (school: School | null) => void }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { getState } = useStore<WithForms>();
  const { schools, schoolLoading } = useSelector(selectSignUp);
  const readField = () => getState().form[SIGN_UP_EDUCATION_FORM]?.values.school;
  const search = (text: unknown) => {
    if (text) dispatch(getSchoolsRequest({ q: String(text) }));
    else choose(null);
  };
  const forgetUnknown = ({ currentTarget, relatedTarget }: FocusEvent) => {
    if (typeof readField() === 'string' && !currentTarget.contains(relatedTarget)) choose(null);
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the field inside is the control
    <div onBlur={forgetUnknown}>
      <Field
        name="school"
        component={renderAutocompleteField}
        label={t('sign_up_education.school')}
        options={schools}
        optionTitleKey="name"
        menuHeight="400px"
        color={undefined}
        loading={schoolLoading}
        itemSelect={(school) => choose(school as School)}
        onChange={search}
      />
    </div>
  );
}
