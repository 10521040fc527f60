/*
 * Turns each non-empty text into a school search, whose results come back through the sign-up
 * state as the options of the field. A picked option goes to the parent through `choose`.
 */
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Field } from '../../ui/forms/Form.tsx';
import { renderAutocompleteField } from '../../ui/forms/FormFields.tsx';
import type { School } from '../records.ts';
import { selectSignUp } from '../signUp/selectors.ts';
import { getSchoolsRequest } from './actions.ts';

/** Searches schools by name. What was typed and not picked is judged when the form is saved. */
export function SchoolField({ choose }: { choose: (school: School | null) => void }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { schools, schoolLoading } = useSelector(selectSignUp);
  // Only an emptied field reports null. Typing starts a search without calling `choose`, so the
  // parent hears of a new school when an option is picked.
  const search = (text: unknown) => {
    if (text) dispatch(getSchoolsRequest({ q: String(text) }));
    else choose(null);
  };
  return (
    <Field
      name="school"
      component={renderAutocompleteField}
      label={t('sign_up_education.school')}
      options={schools}
      optionTitleKey="name"
      menuHeight="400px"
      color={undefined}
      loading={schoolLoading}
      itemSelect={(school: object) => choose(school as School)}
      onChange={search}
    />
  );
}
