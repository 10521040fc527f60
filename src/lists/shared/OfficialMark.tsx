import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { pressCard } from '../../ui/buttons/CardLink.tsx';
import { Icon } from '../../ui/kit/base/Icon.tsx';
import { Tooltip } from '../../ui/tooltips/Tooltip.tsx';
import { getOfficialLabel } from './items/itemTexts.ts';

/** Marks what a publisher has made. `listType` chooses the noun in the tooltip. */
export function OfficialMark({ listType }: { listType?: string }) {
  const { t } = useTranslation();
  const label = getOfficialLabel(listType, t);
  return (
    <Tooltip title={label} position="top">
      {/* biome-ignore lint/a11y: the link of the card is there for the keyboard */}
      <span role="img" aria-label={label} className="official-mark" onClick={pressCard}>
        <Icon name="verified" />
      </span>
    </Tooltip>
  );
}
