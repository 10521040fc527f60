/*
 * Wraps react-datepicker as the form's date or time field, with the locale handed in from outside.
 * The chosen date lives in local state: a pick runs through `choose`, which stores it and tells
 * the owner, while a new `value` from the owner comes back in through `useOnChange`. With
 * `timeSelect` the picker offers times and keeps the time of day; otherwise a pick is cut to
 * midnight. `place` keeps the popup at its field, and `MonthHeader` stands in for the library's
 * own header.
 */
import { autoUpdate } from '@floating-ui/dom';
import { type Locale, startOfDay } from 'date-fns';
import { type ComponentProps, useState } from 'react';
import ReactDatePicker, { type ReactDatePickerCustomHeaderProps } from 'react-datepicker';
import { dayjs } from '../../../core/dates/dayjs.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { ButtonBase } from '../../kit/base/ButtonBase.tsx';
import { Icon } from '../../kit/base/Icon.tsx';
import { joinClasses } from '../../kit/base/joinClasses.ts';
import { useTheme } from '../../kit/base/ThemeProvider.tsx';
import { useOnChange } from '../../kit/base/useOnChange.ts';
import type { DatePickerProps } from './DatePicker.tsx';
import './datePicker.css';

/**
 * `getDay` counts from Sunday as 0 in local time, so Saturday is 6; a Wednesday gives 3 and can be
 * chosen.
 */
const isSchoolDay = (date: Date) => date.getDay() !== 0 && date.getDay() !== 6;

const place: ComponentProps<typeof ReactDatePicker>['popperProps'] = {
  // Or a dialog whose body scrolls would cut it off.
  strategy: 'fixed',
  whileElementsMounted: (field, calendar, update) => {
    // A dialog may still be on its way to its place. Until it has arrived, its card holds what is fixed.
    document.addEventListener('transitionend', update);
    // With `animationFrame` the position is measured on each frame, so the calendar also follows a
    // field that moves without a scroll or resize event.
    const stop = autoUpdate(field, calendar, update, { animationFrame: true });
    return () => {
      // The listener sits on the document and would outlive the calendar; removing it needs the
      // same `update` that was added.
      document.removeEventListener('transitionend', update);
      stop();
    };
  },
};

export default function Calendar({ locale, ...props }: DatePickerProps & { locale?: Locale }) {
  const { value, onChange, placeholder, timeSelect, timeIntervals = 30, disableWeekends } = props;
  const { t } = useTranslation();
  const { theme } = useTheme();
  // An empty string, which the cast in `renderDatePickerField` would let through, becomes null
  // here and shows as no date.
  const [selected, setSelected] = useState(value || null);
  useOnChange(value, (date) => {
    if (date) setSelected(date);
  });
  const choose = (date: Date | null) => {
    // `onChange` promises a date, so a null from the picker changes neither the state nor the
    // owner.
    if (!date) return;
    // A day that is chosen by a key would carry the time of now.
    const chosen = timeSelect ? date : startOfDay(date);
    setSelected(chosen);
    onChange?.(chosen);
  };
  return (
    <div className={joinClasses('date-picker', props.disabled && 'disabled', props.className, theme)}>
      <ReactDatePicker
        selected={selected}
        onChange={choose}
        name={props.name}
        disabled={props.disabled}
        placeholderText={placeholder || t('components.date_picker.placeholder')}
        className="date-picker-input"
        calendarClassName="date-picker-calendar"
        locale={locale}
        minDate={props.minDate ?? new Date()}
        filterDate={disableWeekends ? isSchoolDay : undefined}
        dateFormat={timeSelect ? 'HH:mm' : 'dd MMMM yyyy'}
        timeFormat="HH:mm"
        showTimeSelect={timeSelect}
        showTimeSelectOnly={timeSelect}
        timeIntervals={timeIntervals}
        timeCaption=""
        formatWeekDay={(day) => day.charAt(0).toUpperCase()}
        renderCustomHeader={MonthHeader}
        showPopperArrow={false}
        popperPlacement="bottom-start"
        popperProps={place}
        // The calendar is there to be pressed: no keyboard on phones.
        customInput={<input inputMode="none" autoComplete="off" />}
      />
      {!timeSelect && <Icon name="calendar-edit" />}
    </div>
  );
}

function MonthHeader(header: ReactDatePickerCustomHeaderProps) {
  // `by` serves the title alone: in March the two buttons are named after February and April,
  // while `change` does the moving.
  const months = [
    { icon: 'chevron-left', change: header.decreaseMonth, disabled: header.prevMonthButtonDisabled, by: -1 },
    { icon: 'chevron-right', change: header.increaseMonth, disabled: header.nextMonthButtonDisabled, by: 1 },
  ];
  return (
    <div className="date-picker-header">
      <span className="month">{dayjs(header.date).format('MMMM YYYY')}</span>
      {months.map(({ icon, change, disabled, by }) => (
        <ButtonBase
          key={icon}
          type="icon-link"
          btnType="button"
          className="month-btn"
          iconName={icon}
          title={dayjs(header.date).add(by, 'month').format('MMMM YYYY')}
          disabled={disabled}
          onClick={change}
        />
      ))}
    </div>
  );
}
