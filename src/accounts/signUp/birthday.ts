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

/** With a fraction; undefined for a date that is incomplete or does not exist. */
export function getAgeInYears({ day, month, year }: EnteredDate, now = Date.now()): number | undefined {
  if (!day || !month || year?.length !== 4) return;
  const birth = new Date(Number(year), Number(month.value) - 1, Number(day));
  // `Date` turns 31 April into 1 May.
  if (birth.getDate() === Number(day)) return (now - birth.getTime()) / yearMs;
}

/** As the server reads it: YYYY-MM-DD. */
export const formatBirthday = ({ day, month, year }: EnteredDate) =>
  month ? `${year}-${month.value}-${String(Number(day)).padStart(2, '0')}` : undefined;

const FREE_ACCOUNT_AGE_LIMIT = 19;
/** The page promises a free account to teachers, to young people, and while it does not know the age. */
export const isCalledFree = (age: number | null | undefined, isTeacher: boolean) =>
  isTeacher || !age || age <= FREE_ACCOUNT_AGE_LIMIT;
