/*
 * Edits the first name, last name and public profile name in one form. The saved user supplies the
 * initial values, the shared rules and the server's refusals decide whether the form is valid, and
 * each change of the public name also goes to a delayed check with the server. Saving has to wait
 * for that check: both the button and the submit handler look at its flag in the settings state.
 */
import { useEffect, useMemo, useRef } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { getAbsoluteUrl } from '../../../core/addresses/links.ts';
import { MAX_INPUT_LENGTH } from '../../../core/constants.ts';
import { notifyCopied } from '../../../core/device/clipboard.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import type { WithUser } from '../../../core/user/reducer.ts';
import { selectUser } from '../../../core/user/selectors.ts';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Field, Form, useFormStatus } from '../../../ui/forms/Form.tsx';
import { renderInputField } from '../../../ui/forms/TextFields.tsx';
import { withRefusals } from '../../refusals.ts';
import { personalInfoValidate, toPublicName } from '../../shared/validation.ts';
import {
  changePersonalDataRequest,
  checkPublicName,
  checkPublicNameRec,
  checkPublicNameRes,
  PERSONAL_INFORMATION_FORM,
} from '../actions.ts';
import { selectProfileSettings, type WithProfileSettings } from '../reducer.ts';
import '../../signUp/nameFields.css';

/**
 * Kept outside the component so that the form and its status share one function that does not
 * change between renders.
 */
const validate = withRefusals(PERSONAL_INFORMATION_FORM, personalInfoValidate);

export function PersonalInfoForm() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { getState } = useStore<WithProfileSettings>();
  const { first_name, last_name, public_profile_name } = useSelector(selectUser);
  // The user's public_profile_name becomes the field "username" here, and submitting uses that
  // name too. Memoising keeps the same object until one of the three saved values changes, so an
  // unrelated render does not hand the form new initial values.
  const initial = useMemo(
    () => ({ first_name, last_name, username: public_profile_name }),
    [first_name, last_name, public_profile_name],
  );
  const { loadingPersonalData, loadingCheckPublicName } = useSelector(selectProfileSettings);
  const { isValid, isDirty } = useFormStatus(PERSONAL_INFORMATION_FORM, validate);
  const checkName = useNameCheck();
  const input = { component: renderInputField, floatingLabel: true, color: 'grey' } as const;
  return (
    <Form
      name={PERSONAL_INFORMATION_FORM}
      initial={initial}
      validate={validate}
      onSubmit={(values) => {
        // Read from the store at the moment of submitting, as the rendered flags may be a step
        // behind. They get other names so as not to hide those of the render.
        const { loadingPersonalData: isSaving, loadingCheckPublicName: isChecking } = getState().profileSettingsReducer;
        // Pressing Enter can submit without the button, so the handler repeats the button's
        // conditions on its own. An unchanged form sends nothing.
        if (isSaving || isChecking || !isDirty) return;
        dispatch(
          changePersonalDataRequest(String(values.first_name), String(values.last_name), String(values.username)),
        );
      }}
    >
      <div className="name-fields">
        <Field
          {...input}
          name="first_name"
          label={t('profile_settings.personal_information_form.name_field')}
          inputLength={MAX_INPUT_LENGTH}
          autoComplete="given-name"
        />
        <Field
          {...input}
          name="last_name"
          label={t('profile_settings.personal_information_form.surname_field')}
          inputLength={MAX_INPUT_LENGTH}
          autoComplete="family-name"
        />
      </div>
      <Field
        {...input}
        name="username"
        type="copy"
        label={t('profile_settings.personal_information_form.public_profile_field')}
        url={getAbsoluteUrl('')}
        autoComplete="off"
        withoutTypingHelp
        onCopy={notifyCopied}
        onChange={checkName}
      />
      <div className="btn-group">
        <Button
          btnType="submit"
          tabIndex={0}
          title={t('general.save')}
          disabled={!isValid || !isDirty || loadingCheckPublicName}
          loading={loadingPersonalData}
        />
      </div>
    </Form>
  );
}

/** One check for each pause in typing. */
const pauseMs = 1500;

/** Returns what hears of every change of the name, and asks the server whether somebody else has it. */
function useNameCheck() {
  // The store is read when a key is pressed, so the hook needs no subscription to the user and
  // causes no renders itself.
  const { dispatch, getState } = useStore<WithUser>();
  // A ref keeps the timer across renders; a plain variable would be lost, and the former check
  // could not be cancelled.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(
    () => () => {
      // Leaving the form cancels a check that has not been sent, and the dispatch after it reports
      // the checking as finished, so its flag does not outlive the form.
      clearTimeout(timer.current);
      dispatch(checkPublicNameRes());
    },
    [dispatch],
  );
  return (value: unknown) => {
    const name = String(value);
    // The name in the form in which it is kept. Both this and the typed text are compared with the
    // user's own name below.
    const savedName = toPublicName(name);
    // Comes before every return, so a pending check of the former text is cancelled even when the
    // new text needs none.
    clearTimeout(timer.current);
    // A slash or a space cannot be part of the name, so asking the server would be pointless.
    if (/[/ ]/.test(name)) return;
    // The server would say that the user's own name is in use.
    if ([name, savedName].includes(selectUser(getState()).public_profile_name ?? ''))
      return void dispatch(checkPublicNameRes());
    // Dispatched at once and not after the pause, so that the waiting time already counts as
    // checking.
    dispatch(checkPublicNameRec());
    // If "ann" is typed and "anna" follows 1000 ms later, the first timer is cleared and a single
    // check, for "anna", goes out 2500 ms after the first change. The typed name is sent, not the
    // converted one.
    if (savedName) timer.current = setTimeout(() => dispatch(checkPublicName(name)), pauseMs);
  };
}
