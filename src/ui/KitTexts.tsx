import { type ReactNode, useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { OverlayTexts } from './kit/overlays/OverlayTexts.ts';

/** Gives the kit its few own words in the language of the interface. */
export function KitTexts({ children }: { children: ReactNode }) {
  const { t } = useTranslation();
  return <OverlayTexts value={useMemo(() => ({ close: t('general.close') }), [t])}>{children}</OverlayTexts>;
}
