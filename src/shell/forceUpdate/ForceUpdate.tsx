/*
 * Shows a page with one button, which opens the app store. In a browser there is no app to update,
 * so the page leads to the home address instead.
 */
import { useEffect } from 'react';
import { navigateReplace } from '../../core/addresses/navigation.ts';
import { IS_NATIVE } from '../../core/device/native.ts';
import { openAppStore } from '../../core/device/platform.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { EmptyState } from '../../ui/cards/EmptyState.tsx';
import { extraOptionsIcon } from '../../ui/pictures/illustrations.ts';
import './forceUpdate.css';

/** The server no longer serves this version of the phone app. */
export default function ForceUpdate() {
  const { t } = useTranslation();
  // Navigation is a side effect and has to wait until after rendering, so a browser still renders
  // this page once before it leaves. The empty dependency list keeps it to the mount.
  useEffect(() => {
    if (!IS_NATIVE) navigateReplace('/');
  }, []);
  return (
    <main className="main force-update">
      <EmptyState
        image={extraOptionsIcon}
        title={t('force_update.title')}
        description={t('force_update.description')}
        btnTitle={t('force_update.btn_title')}
        handleOnClick={openAppStore}
        hideIcon
      />
    </main>
  );
}
