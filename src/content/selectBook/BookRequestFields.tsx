/*
 * Draws the fields of the form for a missing book: its name, the education it is for and its
 * edition. The values live in the form that surrounds these fields, while the options for type,
 * level and grade come from the store. A choice of type or level goes through useEducationChange,
 * and the level and grade fields appear as there is something to show in them.
 */
import { useDispatch, useSelector } from 'react-redux';
import type { EducationLevel, EducationType } from '../../accounts/records.ts';
import type { WithForms } from '../../core/forms.ts';
import { BRAND_NAME } from '../../core/settings.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Field } from '../../ui/forms/Form.tsx';
import { renderDropdownField } from '../../ui/forms/FormFields.tsx';
import { renderInputField } from '../../ui/forms/TextFields.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { Spinner } from '../../ui/kit/base/Spinner.tsx';
import { getSelectBookEducationTypes, getSelectBookUserDetails, SELECT_BOOK_MODAL_FORM } from './actions.ts';
import { chooseLevel, chooseType } from './bookEducation.ts';
import { selectSelectBook } from './reducer.ts';
import { useEducationChange } from './useBookRequest.ts';

/**
 * The number is both id and title, so the value chosen for edition 3 is 3.
 */
const EDITION_OPTIONS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10].map((number) => ({ id: number, title: number }));

interface BookRequestFieldsProps {
  onEnter: () => void;
  /** False while a menu is open. */
  onMenuStatus: (mayClose: boolean) => void;
}

/** Which book is missing, and for whom. */
export function BookRequestFields({ onEnter, onMenuStatus }: BookRequestFieldsProps) {
  const { t } = useTranslation();
  const { educationTypesLoading, setBookLoading } = useSelector(selectSelectBook);
  // Enter in the name field sends the request, except while an input method is composing text,
  // where Enter only confirms the characters. The fields wait behind a spinner until the education
  // types have loaded.
  return (
    <div className={joinClasses('book-request', setBookLoading && 'loading')}>
      <p>{t('modals.select_book_modal.description', { brandName: BRAND_NAME })}</p>
      {educationTypesLoading ? (
        <Spinner classname="medium" />
      ) : (
        <>
          <Field
            name="method"
            component={renderInputField}
            floatingLabel
            color="grey"
            label={t('modals.select_book_modal.method_field')}
            onKeyDown={(event) => event?.key === 'Enter' && !event.nativeEvent.isComposing && onEnter()}
          />
          <EducationFields onMenuStatus={onMenuStatus} />
        </>
      )}
    </div>
  );
}

function EducationFields({ onMenuStatus }: Pick<BookRequestFieldsProps, 'onMenuStatus'>) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { userData, educationTypes, levels, grades, selectBookModalInfo: education } = useSelector(selectSelectBook);
  // Read from the form, so the grade field stays in view when a grade is filled in but the list of
  // grades is empty. The form may not be registered yet, hence the optional step.
  const hasGrade = useSelector((state: WithForms) => Boolean(state.form[SELECT_BOOK_MODAL_FORM]?.values.grade));
  const change = useEducationChange();
  // A second chance when the types are missing: opening the empty menu asks again. With a known
  // country its types are requested directly, otherwise the user's details are.
  const loadAgain = () =>
    dispatch(userData.country_id ? getSelectBookEducationTypes(userData.country_id) : getSelectBookUserDetails());
  // What the four menus have in common. Each reports through handleStatus, so that the dialog
  // around them knows when it must not close.
  const dropdown = (label: string) =>
    ({
      component: renderDropdownField,
      label,
      drawerTitle: label,
      menuHeight: '300px',
      handleStatus: onMenuStatus,
    }) as const;
  // Level and grade each show when there are options or a value is already chosen; a choice made
  // earlier does not vanish while its options are absent. A level is worked out from the present
  // education, a type from itself alone.
  return (
    <>
      <Field
        {...dropdown(t('modals.select_book_modal.education_type_field'))}
        name="educationType"
        options={educationTypes}
        onActive={(isOpen) => isOpen && !educationTypes.length && loadAgain()}
        onChange={(type) => change(chooseType(type as EducationType))}
      />
      {(levels.length > 0 || education.level) && (
        <Field
          {...dropdown(t('modals.select_book_modal.level_field'))}
          name="level"
          options={levels}
          optionValueKey="school_track_id"
          onChange={(level) => change(chooseLevel(education, level as EducationLevel))}
        />
      )}
      {(grades.length > 0 || hasGrade) && (
        <Field
          {...dropdown(t('modals.select_book_modal.grade_field'))}
          name="grade"
          options={grades}
          optionValueKey="grade_id"
        />
      )}
      <Field {...dropdown(t('modals.select_book_modal.edition_field'))} name="edition" options={EDITION_OPTIONS} />
    </>
  );
}
