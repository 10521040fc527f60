/*
 * Gives the kit's components below it a table from icon name to translated text, by way of
 * `GlyphNames`. A button that shows only an icon has no words of its own, so its name has to come
 * from here.
 */
import { type ReactNode, useMemo } from 'react';
import { useTranslation } from '../core/translation/useTranslation.tsx';
import { GlyphNames } from './kit/base/GlyphNames.ts';

/** Translates the kit's few own texts: the names of buttons that show only an icon. */
export function KitTexts({ children }: { children: ReactNode }) {
  const { t } = useTranslation();
  // Built anew only when `t` changes; otherwise each render would hand `GlyphNames` a new object
  // with the same texts.
  const names = useMemo(
    () => ({
      add: t('general.add'),
      'arrow-back': t('general.back'),
      close: t('general.close'),
      copy: t('general.copy_link'),
      create: t('general.edit'),
      mail: t('forgot_password.email_field_label'),
      'more-vert': t('general.more_options'),
      settings: t('general.settings'),
      share: t('general.share'),
      'trash-can': t('general.remove'),
      'volume-up': t('general.listen'),
      visibility: t('general.show_typed_text'),
      'visibility-off': t('general.show_typed_text'),
      whatsapp: 'WhatsApp',
    }),
    [t],
  );
  return <GlyphNames value={names}>{children}</GlyphNames>;
}
