import { lazy } from '../../../core/lazy.tsx';
import { getLocalStorageItem } from '../../../core/session/storage.ts';
import { Skeleton } from '../../kit/base/Skeleton.tsx';
import { loadCalendarLanguage } from './calendarLanguages.ts';

export interface DatePickerProps {
  value?: Date | null;
  onChange?: (date: Date) => void;
  name?: string;
  /** Without it "Choose a date". */
  placeholder?: string;
  className?: string;
  disabled?: boolean;
  /** Offers times in place of dates. */
  timeSelect?: boolean;
  /** Minutes from one time to the next. */
  timeIntervals?: number;
  /** Today, unless given. */
  minDate?: Date;
  disableWeekends?: boolean;
}

/** A field for a date or a time. The calendar is fetched with the first one that shows. */
export const DatePicker = lazy<DatePickerProps>(
  async () => {
    const [{ default: Calendar }, locale] = await Promise.all([
      import('./Calendar.tsx'),
      loadCalendarLanguage(getLocalStorageItem('selectedLanguage') ?? 'nl'),
    ]);
    return { default: (props: DatePickerProps) => <Calendar locale={locale} {...props} /> };
  },
  <Skeleton type="dropdown-form" />,
);
