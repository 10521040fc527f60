/*
 * Loads the motivations, sends the chosen one and updates personal details, then moves the user
 * on. Losing a motivation is tolerated, so both outcomes finish the steps; a failed update of
 * personal details keeps the user on the form.
 */
import { handleError } from '../../core/failures/errors.ts';
import { statusOf } from '../../core/requests/api.ts';
import { selectUser } from '../../core/user/selectors.ts';
import { every, fetches, shows } from '../../core/workers.ts';
import type { Motivation } from '../records.ts';
import { isFormShown, showRefusal } from '../refusals.ts';
import { signUpRerun } from '../signUp/actions.ts';
import { type EnteredDate, formatBirthday } from '../signUp/birthday.ts';
import {
  getMotivationDataError,
  getMotivationDataSuccess,
  getMotivationsDataRequest,
  PERSONAL_INFO_FORM,
  selectMotivation,
  updatePersonalInfoError,
  updatePersonalInfoRequest,
  updatePersonalInfoSuccess,
} from './actions.ts';
import { finishSignUpSteps, openFirstPage } from './finishSignUpSteps.ts';

export const stepWatchers = [
  fetches(
    getMotivationsDataRequest,
    () => ['motivations'],
    ({ motivations }: { motivations: Motivation[] }) => getMotivationDataSuccess(motivations),
    shows('ignore', getMotivationDataError),
  ),

  every(
    selectMotivation,
    async ({ motivationId }, { apiRequest, select, isHere }) => {
      await apiRequest(`motivations/${motivationId}/select`, 'POST');
      // Called even when the user has left: finishSignUpSteps first waives the question and only
      // then looks at isHere, which is asked after the request for that reason.
      finishSignUpSteps(select(selectUser), isHere());
    },
    // A lost answer must not keep anybody from learning.
    (failure, _payload, { put, select, isHere }) => {
      finishSignUpSteps(select(selectUser), isHere());
      put(handleError(failure, 'ignore'));
      put(getMotivationDataError());
    },
  ),

  every(
    updatePersonalInfoRequest,
    async ({ data, recaptchaToken }, { apiRequest, put, isHere }) => {
      // The fields are named one by one because the form holds the birthday as separate day, month
      // and year, which formatBirthday joins.
      await apiRequest(`users/${data.id}`, 'PUT', {
        first_name: data.first_name,
        last_name: data.last_name,
        marketing_email_preference: Boolean(data.marketing_email_preference),
        birthday: formatBirthday(data as EnteredDate),
        recaptcha_token: recaptchaToken,
      });
      if (isHere()) openFirstPage();
      put(updatePersonalInfoSuccess());
    },
    (failure, { data }, tools) => {
      const status = statusOf(failure);
      // Returns before the error action, since the attempt is to be repeated with a captcha token.
      // If the form is no longer shown, nobody can repeat it, and the failure is handled like
      // others below.
      if (status === 429 && isFormShown(PERSONAL_INFO_FORM, tools))
        return tools.put(signUpRerun({ needToExecuteRecaptcha: true }));
      // A 409 goes to the form together with the values that were refused; other failures become a
      // notification.
      if (status === 409) showRefusal(failure, PERSONAL_INFO_FORM, data, tools);
      else tools.put(handleError(failure, 'notification'));
      tools.put(updatePersonalInfoError());
    },
  ),
];
