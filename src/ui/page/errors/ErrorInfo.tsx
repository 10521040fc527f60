import { useEffect, useEffectEvent } from 'react';
import { useDispatch } from 'react-redux';
import { navigate, navigateReplace } from '../../../core/addresses/navigation.ts';
import { IS_NATIVE } from '../../../core/device/native.ts';
import { openAppStore } from '../../../core/device/platform.ts';
import { clearError as clearHeldError, getErrorText } from '../../../core/failures/errors.ts';
import { getLocalStorageItem } from '../../../core/session/storage.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { EmptyState } from '../../cards/EmptyState.tsx';
import { notFoundIcon } from '../../pictures/illustrations.ts';
import './errorPage.css';

interface Props {
  errorStatusCode?: number;
  /** Ends the state that shows this view, where it is not a held failure. */
  clearError?: () => void;
}

/** The error view: what the user sees instead of a page or section that failed. */
export function ErrorInfo({ errorStatusCode, clearError }: Props) {
  const dispatch = useDispatch();
  const tryAgain = useEffectEvent(() => void (clearError ? clearError() : dispatch(clearHeldError())));
  // What failed for want of a connection loads by itself when there is one.
  useEffect(() => {
    const retry = () => tryAgain();
    window.addEventListener('online', retry);
    return () => window.removeEventListener('online', retry);
  }, []);
  const goHome = () => {
    navigateReplace('/');
    clearError?.();
  };
  return <ErrorView status={errorStatusCode} onGoHome={goHome} />;
}

/** In the phone app, a page that is not found may be one that only a newer version has: then it offers the update. */
export function ErrorView({ status, onGoHome }: { status?: number; onGoHome: () => void }) {
  const { t } = useTranslation();
  const canUpdate = IS_NATIVE && status === 404 && Boolean(getLocalStorageItem('userCanUpgradeApp'));
  return (
    <div className="error-page">
      {canUpdate ? (
        <EmptyState
          isWholePage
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
          isWholePage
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
