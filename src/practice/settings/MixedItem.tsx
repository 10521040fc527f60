import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { ButtonBase } from '../../ui/kit/base/ButtonBase.tsx';

/** The last entry of a language menu: every word is asked in both directions. */
export function MixedItem({ isChosen, onChoose }: { isChosen: boolean; onChoose: () => void }) {
  const { t } = useTranslation();
  return (
    <ButtonBase
      type="link"
      btnType="button"
      iconName="shuffle"
      title={t('general.mixed')}
      activeDropDownItem={isChosen}
      onClick={onChoose}
    />
  );
}
