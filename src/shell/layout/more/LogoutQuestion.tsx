/*
 * Turns a question kept in the store into a confirmation dialog. When `questionedLogout` is set,
 * the effect opens the dialog with the question's route; both answers clear the question, and
 * confirming then dispatches the logout.
 */
import { useEffect, useEffectEvent } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { endLogoutQuestion, logout } from '../../../core/user/actions.ts';
import { selectSidebar } from '../../../core/user/selectors.ts';
import { useConfirmation } from '../../../ui/dialogs/confirmation/useConfirmation.ts';

/** Asks before signing out throws away what could not be sent. Renders nothing. */
export default function LogoutQuestion() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { questionedLogout } = useSelector(selectSidebar);
  const confirm = useConfirmation();
  const ask = useEffectEvent((route?: string) => {
    const end = () => dispatch(endLogoutQuestion());
    confirm({
      title: t('create_list.leave_confirm.title'),
      submitBtnTitle: t('create_list.leave_confirm.btn'),
      onConfirm: () => {
        // The question is cleared first, so the store no longer holds it when the logout starts.
        end();
        dispatch(logout(route, true));
      },
      onCancel: end,
    });
  });
  useEffect(() => {
    // The test is on the object, so a question without a route is asked too.
    if (questionedLogout) ask(questionedLogout.route);
  }, [questionedLogout]);
  return null;
}
