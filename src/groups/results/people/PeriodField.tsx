/*
 * Offers the four periods as options of a dropdown and passes the key of the chosen one to the
 * parent, which holds the current period and hands it back as a prop.
 */
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Dropdown } from '../../../ui/dropdowns/Dropdown.tsx';
import type { ResultRange } from '../../details/actions.ts';

/**
 * The options appear in this order, and each key is also the last part of the name of its
 * translated title.
 */
const periods: readonly ResultRange[] = ['week', 'month', 'year', 'all'];

interface PeriodFieldProps {
  period: ResultRange;
  onChange: (period: ResultRange) => void;
  /** Whether a dialog around the field may close. */
  handleStatus?: (mayClose: boolean) => void;
}

/** Chooses the time whose results count. */
export function PeriodField({ period, onChange, handleStatus }: PeriodFieldProps) {
  const { t } = useTranslation();
  const options = periods.map((key) => ({ key, title: t(`group_details.activity_filter_options.${key}`) }));
  return (
    <Dropdown
      type="simple"
      fitContent
      menuHeight="400px"
      menuPosition="right"
      drawerTitle={t('group_details.drawer_title')}
      options={options}
      value={options.find(({ key }) => key === period)}
      onChange={({ key }) => onChange(key)}
      handleStatus={handleStatus}
    />
  );
}
