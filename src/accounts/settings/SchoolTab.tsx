/*
 * Lets the user change the education details with the form that signing up uses, switched to its
 * settings variant. The details are requested into the settings state and passed to the form from
 * there, and saving dispatches a request marked "settingsPage".
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { selectUser } from '../../core/user/selectors.ts';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { saveEducationDetailsRequest } from '../education/actions.ts';
import { SignUpEducationForm } from '../education/SignUpEducationForm.tsx';
import { getUserDetails } from './actions.ts';
import { selectProfileSettings } from './reducer.ts';

export default function SchoolTab() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { id } = useSelector(selectUser);
  const { userDetails } = useSelector(selectProfileSettings);
  useEffect(() => {
    // The user may not be known at the first render. The effect runs again when the id arrives,
    // and asks for the details only then.
    if (id) dispatch(getUserDetails());
  }, [id, dispatch]);
  return (
    <>
      <HelmetWrapper title="titles.my_account_settings_school" />
      <p className="settings-intro">{t('profile_settings.school.description')}</p>
      <SignUpEducationForm
        hideTopBar
        settingsForm
        submitBtnTitle={t('general.save')}
        userDetails={userDetails}
        onSubmit={(values) => dispatch(saveEducationDetailsRequest(values, 'settingsPage'))}
      />
    </>
  );
}
