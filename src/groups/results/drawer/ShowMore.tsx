import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';

/** Of the results of a member, and of the items with results. */
export const shownAtFirst = 5;

/** Shows the results that are left out at first; nothing when there are none. */
export function ShowMore({ count, onClick }: { count: number; onClick: () => void }) {
  const { t } = useTranslation();
  if (count <= 0) return null;
  return (
    <Button
      type="link"
      color="purple"
      btnType="button"
      iconName="expand-more"
      title={t('group_details.user_card_view_more_btn', { count })}
      tabIndex={0}
      onClick={onClick}
    />
  );
}
