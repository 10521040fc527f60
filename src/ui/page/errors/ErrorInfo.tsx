import { navigate, navigateReplace } from '../../../core/addresses/navigation.ts';
import { IS_NATIVE, openAppStore } from '../../../core/device/platform.ts';
import { getErrorText } from '../../../core/failures/errors.ts';
import { getLocalStorageItem } from '../../../core/session/storage.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { EmptyState } from '../../cards/EmptyState.tsx';
import { notFoundIcon } from '../../pictures/illustrations.ts';
import './errorPage.css';

interface Props {
  errorStatusCode?: number;
  /** Ends the state that shows this view; the home page is open by then. */
  clearError?: () => void;
}

/** What stands in place of something that failed. */
export function ErrorInfo({ errorStatusCode, clearError }: Props) {
  const goHome = () => {
    navigateReplace('/');
    clearError?.();
  };
  return <ErrorView status={errorStatusCode} onGoHome={goHome} />;
}

/** Inside the phone shell, an older version may only not know the page yet. */
export function ErrorView({ status, onGoHome }: { status?: number; onGoHome: () => void }) {
  const { t } = useTranslation();
  const canUpdate = IS_NATIVE && status === 404 && Boolean(getLocalStorageItem('userCanUpgradeApp'));
  return (
    <div className="error-page">
      {canUpdate ? (
        <EmptyState
          image={notFoundIcon}
          title={t('modals.upgrade_modal.title')}
          description={t('modals.upgrade_modal.description')}
          btnTitle={t('modals.upgrade_modal.btn_title')}
          handleOnClick={openAppStore}
          hideIcon
          showExtraBtn
          extraBtnTitle={t('404.extra_btn')}
          extraBtnOnClick={() => navigate('/')}
        />
      ) : (
        <EmptyState
          image={notFoundIcon}
          title={getErrorText(status, 'title')}
          description={getErrorText(status, 'description')}
          btnTitle={getErrorText(status, 'back_to_home')}
          handleOnClick={onGoHome}
          hideIcon
        />
      )}
    </div>
  );
}
