/*
 * Shows that confirming the e-mail address has succeeded and offers two ways on. The main button
 * hands control to `openFirstPage`, while the extra button goes to the root path through
 * `navigateReplace`. The screen keeps no state and asks the server for nothing: its texts come
 * from the translations.
 */
import { navigateReplace } from '../../core/addresses/navigation.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { EmptyState } from '../../ui/cards/EmptyState.tsx';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { extraOptionsIcon } from '../../ui/pictures/illustrations.ts';
import { openFirstPage } from '../steps/finishSignUpSteps.ts';
import './emailVerifiedScreen.css';

export default function EmailVerifiedScreen() {
  const { t } = useTranslation();
  return (
    <main className="main email-verified">
      <HelmetWrapper title="lists.teacher_validation.success.title" />
      <EmptyState
        image={extraOptionsIcon}
        title={t('lists.teacher_validation.success.title')}
        description={t('lists.teacher_validation.success.description')}
        btnTitle={t('test_results.to_work_btn')}
        hideIcon
        handleOnClick={openFirstPage}
        showExtraBtn
        extraBtnTitle={t('404.extra_btn')}
        extraBtnOnClick={() => navigateReplace('/')}
      />
    </main>
  );
}
