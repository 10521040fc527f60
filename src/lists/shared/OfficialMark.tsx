import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { getOfficialLabel } from '../../ui/items/itemTexts.ts';
import { Icon } from '../../ui/kit/base/Icon.tsx';
import { Tooltip } from '../../ui/tooltips/Tooltip.tsx';

/** The mark of what a publisher made; `listType` says how its explanation calls it. */
export function OfficialMark({ listType }: { listType?: string }) {
  const { t } = useTranslation();
  const label = getOfficialLabel(listType, t);
  return (
    <Tooltip title={label} position="top">
      <span role="img" aria-label={label} className="official-mark">
        <Icon name="verified" />
      </span>
    </Tooltip>
  );
}
