/*
 * Holds a user on a page with instructions for as long as the e-mail address is unconfirmed.
 * `VerifyEmail` derives from the user record in the store whether confirmation is still owed,
 * requests the record if there is none, and calls `openFirstPage` once nothing is owed.
 * `Instructions` only dispatches actions; the requests behind them run in the e-mail workers.
 * While a downgrade is under way, the waiting screen takes the place of the instructions.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { Trans, useTranslation } from '../../core/translation/useTranslation.tsx';
import { getUserData } from '../../core/user/actions.ts';
import { selectUser } from '../../core/user/selectors.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { teacherMugIcon } from '../../ui/pictures/illustrations.ts';
import { selectSignUp } from '../signUp/selectors.ts';
import { openFirstPage } from '../steps/finishSignUpSteps.ts';
import { StepPage } from '../steps/StepPage.tsx';
import { downgradeTeacher, downgradeTeacherError, resendEmailVerification, toggleChangeEmailModal } from './actions.ts';
import { ProcessingScreen } from './ProcessingScreen.tsx';
import './verifyEmail.css';

export default function VerifyEmail() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { id, needs_to_verify_email } = useSelector(selectUser);
  const { downgradeLoading } = useSelector(selectSignUp);
  // Has three values: undefined while there is no user id, then true or false. A missing record
  // must not count as false, or the effect below would leave the page before the record has come.
  // With an id and no `needs_to_verify_email` the result is false.
  const isOwed = id ? Boolean(needs_to_verify_email) : undefined;

  useEffect(() => {
    if (!id) dispatch(getUserData(true));
  }, [id, dispatch]);
  // The comparison with false is strict, because undefined means that the answer is not known yet.
  // Since the effect depends on `isOwed` alone, a reloaded record with the same outcome does not
  // run it again.
  useEffect(() => {
    if (isOwed === false) openFirstPage();
  }, [isOwed]);
  // Leaving the page ends the wait for the change into a student.
  useEffect(() => () => void dispatch(downgradeTeacherError()), [dispatch]);

  return (
    <>
      <HelmetWrapper title="titles.validate_email" />
      {downgradeLoading ? (
        <ProcessingScreen title={t('validate_email.loading_title')} />
      ) : (
        <StepPage image={teacherMugIcon} isOwed={isOwed} waitingTitle={t('validate_email.title')}>
          <Instructions />
        </StepPage>
      )}
    </>
  );
}

function Instructions() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // The fallbacks give `resendEmailVerification` a number and a string even when the store has no
  // user record.
  const { id = 0, email = '' } = useSelector(selectUser);
  return (
    <>
      <h1>{t('validate_email.title')}</h1>
      <p>
        <Trans i18nKey="validate_email.desc" values={{ email }}>
          <b className="verified-address" />
        </Trans>
      </p>
      <div className="btn-group verify-email-actions">
        <Button
          type="link"
          className="purple"
          iconName="send"
          title={t('validate_email.action_btn_1')}
          tabIndex={0}
          // A double click sends one e-mail, not two.
          onClick={({ detail }) => detail < 2 && dispatch(resendEmailVerification(id, email))}
        />
        <Button
          type="link"
          className="purple"
          iconName="create"
          title={t('validate_email.action_btn_2')}
          tabIndex={0}
          onClick={() => dispatch(toggleChangeEmailModal(true))}
        />
      </div>
      <p>
        {t('validate_email.info')}{' '}
        <button type="button" className="downgrade-link" onClick={() => dispatch(downgradeTeacher())}>
          {t('validate_email.link')}
        </button>
      </p>
    </>
  );
}
