/*
 * Shows the education form as a step page and works out whether the user still owes these details.
 * On mounting it asks for the languages and the user's record; the record and the account id then
 * decide between leaving for the first page and loading the stored details. Those details reach
 * the form through the settings state, and what is submitted is dispatched together with the
 * chosen locale.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { PageProps } from '../../core/addresses/routing.ts';
import { getUserData } from '../../core/user/actions.ts';
import { selectUser } from '../../core/user/selectors.ts';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { getAvailableLanguagesRequest } from '../../ui/page/languages/actions.ts';
import { searchingIcon } from '../../ui/pictures/illustrations.ts';
import { getUserDetails } from '../settings/actions.ts';
import type { WithProfileSettings } from '../settings/reducer.ts';
import { selectProfileSettings } from '../settings/reducer.ts';
import { selectAccountId } from '../signUp/selectors.ts';
import { useChosenLocale } from '../signUp/useChosenLocale.ts';
import { openFirstPage } from '../steps/finishSignUpSteps.ts';
import { StepPage } from '../steps/StepPage.tsx';
import { saveEducationDetailsRequest } from './actions.ts';
import { SignUpEducationForm } from './SignUpEducationForm.tsx';

export default function SignUpEducationDetails({ pattern }: PageProps) {
  const dispatch = useDispatch();
  const user = useSelector(selectUser);
  // After signing up, the id of the account is known before the user's record has loaded.
  const accountId = useSelector(selectAccountId);
  const userDetails = useSelector((state: WithProfileSettings) => selectProfileSettings(state).userDetails);
  const locale = useChosenLocale();
  // The key itself is missing for accounts that have no such details.
  const isOwed = user.id ? 'needs_to_fill_education_details' in user : accountId ? true : undefined;

  useEffect(() => {
    dispatch(getAvailableLanguagesRequest());
    dispatch(getUserData(true));
  }, [dispatch]);
  // The comparison with `false` is strict because `undefined` means that nothing is known yet, and
  // that must not send anybody away. With an account id but no record, `isOwed` is true and the
  // details are loaded; if the record then arrives without the key, it becomes false and the page
  // is left.
  useEffect(() => {
    if (isOwed === false) openFirstPage();
    else if (accountId) dispatch(getUserDetails());
  }, [accountId, isOwed, dispatch]);

  return (
    <StepPage image={searchingIcon} isOwed={isOwed}>
      <HelmetWrapper title="titles.register_education_details" />
      <SignUpEducationForm
        isNewUser={pattern === '/sign-up/education-details'}
        userDetails={userDetails}
        updateEducationForm
        onSubmit={(values) => dispatch(saveEducationDetailsRequest({ ...values, locale }))}
      />
    </StepPage>
  );
}
