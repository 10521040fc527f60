/*
 * Draws one form with text, password, dropdown, autocomplete, textarea, date, switch and checkbox
 * fields, on a Redux store of its own. The form and its button share no props: they are tied
 * together by the form name `gallery` and by using the same validator. Submitting runs an empty
 * handler, so nothing leaves the page.
 */
import { configureStore } from '@reduxjs/toolkit';
import { Provider } from 'react-redux';
import { signUpValidate } from '../accounts/shared/validation.ts';
import { formReducer } from '../core/forms.ts';
import { sidebarReducer } from '../core/user/reducer.ts';
import { Field, Form, useFormStatus } from '../ui/forms/Form.tsx';
import {
  renderAutocompleteField,
  renderCheckboxField,
  renderDatePickerField,
  renderDropdownField,
  renderSwitchField,
} from '../ui/forms/FormFields.tsx';
import { renderInputField, renderTextareaField } from '../ui/forms/TextFields.tsx';
import { ButtonBase } from '../ui/kit/base/ButtonBase.tsx';
import { Specimen } from './Specimen.tsx';

/**
 * Created once when the module loads, so what is typed into the store outlives an unmount of the
 * section. The shorthand makes `sidebarReducer` the state key as well, so renaming the import
 * would move that slice.
 */
const store = configureStore({
  reducer: { form: formReducer, sidebarReducer },
  // Turns off the development check that warns about values in actions or state that cannot be
  // serialized. The other default middleware stays in place.
  middleware: (defaults) => defaults({ serializableCheck: false }),
});
const schools = [{ id: 1, name: 'Lyceum', city: 'Utrecht' }];
/**
 * The dropdown is told to use `value` as the key, so a choice of January is the string '01' and
 * not the number 1.
 */
const months = [
  { value: '01', title: 'January' },
  { value: '02', title: 'February' },
];

export default function Forms() {
  return (
    <Provider store={store}>
      <Specimen name="A form with its fields: errors show once a field is changed" wide onCard>
        <Form name="gallery" validate={signUpValidate} onSubmit={() => {}} className="specimen-column">
          <Field name="email" component={renderInputField} label="E-mail" floatingLabel color="grey" noBlur={false} />
          <Field
            name="password"
            component={renderInputField}
            type="password"
            label="Password"
            floatingLabel
            color="grey"
          />
          <Field name="first_name" component={renderInputField} label="First name" floatingLabel showError />
          <Field name="day" component={renderInputField} label="Day" floatingLabel color="grey" showError />
          <Field name="month" component={renderDropdownField} label="Month" options={months} optionValueKey="value" />
          <Field
            name="school"
            component={renderAutocompleteField}
            label="School"
            options={schools}
            optionTitleKey="name"
          />
          <Field name="about" component={renderTextareaField} label="About me" floatingLabel color="grey" rows={3} />
          <Field name="lesson" component={renderDatePickerField} disableWeekends />
          <Field name="time" component={renderDatePickerField} timeSelect placeholder="12:30" />
          <Field name="off" component={renderDatePickerField} disabled />
          <Field name="news" component={renderSwitchField} title="Send me news" />
          <Field name="terms" component={renderCheckboxField} text="I have read the terms" />
          <Submit />
        </Form>
      </Specimen>
    </Provider>
  );
}

/**
 * A component of its own because `Forms` renders the Provider and so stands outside it. A hook
 * that reads the store has to run below that Provider.
 */
function Submit() {
  // The name and the validator must match those given to the form. Both flags count: a form that
  // is valid but untouched still has its button disabled.
  const { isValid, isDirty } = useFormStatus('gallery', signUpValidate);
  return <ButtonBase btnType="submit" title="Send" disabled={!isValid || !isDirty} />;
}
