import { t } from '../../core/translation/translation.ts';

const months = [
  'january',
  'february',
  'march',
  'april',
  'may',
  'june',
  'july',
  'august',
  'september',
  'october',
  'november',
  'december',
] as const;

export interface MonthOption {
  /** From "01" to "12". */
  value: string;
  title: string;
}
/** A date of birth as three fields hold it. */
export interface EnteredDate {
  day?: string;
  month?: MonthOption | '';
  year?: string;
}

export const getMonthOptions = (): MonthOption[] =>
  months.map((month, index) => ({
    value: String(index + 1).padStart(2, '0'),
    title: t(`general.months_list.${month}`),
  }));

const yearMs = 365.2425 * 86_400_000;

/** With a fraction; none for a date that is not complete or does not exist. */
export function getAgeInYears({ day, month, year }: EnteredDate, now = Date.now()): number | undefined {
  if (!day || !month || year?.length !== 4) return;
  const birth = new Date(Number(year), Number(month.value) - 1, Number(day));
  // The calendar carries 31 April over into May.
  if (birth.getDate() === Number(day)) return (now - birth.getTime()) / yearMs;
}

/** As the server reads it: YYYY-MM-DD. */
export const formatBirthday = ({ day, month, year }: EnteredDate) =>
  month ? `${year}-${month.value}-${String(Number(day)).padStart(2, '0')}` : undefined;

const FREE_ACCOUNT_AGE_LIMIT = 19;
/** Whether the page promises a free account: to teachers, to pupils, and to whom it does not know yet. */
export const isCalledFree = (age: number | null | undefined, isTeacher: boolean) =>
  isTeacher || !age || age <= FREE_ACCOUNT_AGE_LIMIT;
