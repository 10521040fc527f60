/*
 * Offers a visitor two ways to an account, once as links in a bar that is there on each draw and
 * once as the buttons of a dialog. The parent owns whether the dialog is open and is told through
 * `onClose`. Both places lead to the same two addresses and hand over the same `from` as
 * navigation state, so it makes no difference which one a visitor uses. The query in those
 * addresses describes the page that is open now.
 */
import { useSelector } from 'react-redux';
import { selectLocation } from '../../../core/addresses/history.ts';
import { navigate } from '../../../core/addresses/navigation.ts';
import { noteOrigin } from '../../../core/session/origin.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../buttons/Button.tsx';
import { Icon } from '../../kit/base/Icon.tsx';
import { Modal } from '../../kit/overlays/modal/Modal.tsx';
import { jetpackIcon } from '../../pictures/illustrations.ts';
import { Logo } from '../../pictures/Logo.tsx';
import { standsAtBottom } from '../edges/edges.ts';
import { useSearchQuery } from './useSearchQuery.ts';
import './signUpPrompt.css';

/**
 * The last part of translation keys: `usp1` is looked up as
 * `components.no_authenticated_page.usps.usp1`. A new point needs its text under that key. The
 * values are also the React keys of the list, so they must differ.
 */
const sellingPoints = ['usp1', 'usp2', 'usp3'] as const;

/** The bar under a public page, and the dialog for what needs an account. After signing in, the page opens again. */
export default function SignUpPrompt({ isLogInOpen, onClose }: { isLogInOpen: boolean; onClose: () => void }) {
  const { t } = useTranslation();
  const { generateSearchString } = useSearchQuery();
  // Everybody may see the page, whoever had it open before.
  const from = noteOrigin(useSelector(selectLocation), null);
  // On `/nl/learn/topics/12/fractions` this becomes `/sign-in?type=topics&id=12`.
  const signIn = `/sign-in?${generateSearchString('sign-in')}`;
  // The same query with `last_page_slug` before it, which holds the whole path in encoded form.
  // Only the sign-up address carries it.
  const signUp = `/sign-up?${generateSearchString('sign-up')}`;
  // Each text is used twice, in the bar and in the dialog, so that the same action has the same
  // name in both.
  const texts = {
    logIn: t('components.no_authenticated_page.login_btn'),
    register: t('components.no_authenticated_page.registration_btn'),
  };
  return (
    <>
      <aside ref={standsAtBottom} className="register-bar">
        <Logo className="register-bar-logo" />
        <p className="hide-xs">{t('components.no_authenticated_page.bar_description')}</p>
        <Button title={texts.logIn} color="grey" link={signIn} linkState={{ from }} tabIndex={0} />
        <Button title={texts.register} link={signUp} linkState={{ from }} tabIndex={0} />
      </aside>
      <Modal
        isOpen={isLogInOpen}
        type="image"
        className="onboarding-modal"
        imgModalUrl={jetpackIcon}
        title={t('components.no_authenticated_page.modal_title')}
        cancelBtnTitle={texts.logIn}
        onCancelClick={() => navigate(signIn, { from })}
        submitBtnTitle={texts.register}
        onSubmitClick={() => navigate(signUp, { from })}
        onClose={onClose}
      >
        <p>{t('components.no_authenticated_page.usps_description')}</p>
        <ul className="usps">
          {sellingPoints.map((point) => (
            <li key={point}>
              <Icon name="check" />
              {t(`components.no_authenticated_page.usps.${point}`)}
            </li>
          ))}
        </ul>
      </Modal>
    </>
  );
}
