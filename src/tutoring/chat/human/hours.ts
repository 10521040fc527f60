import { ONLINE_STATUSES } from '../../../core/constants.ts';
import type { Department } from './supportWidget.ts';

const [openFrom, openUntil] = [15, 22];

/** Human tutors are there from 15:00 to 22:00 in Amsterdam. */
export function isTutorChatOpen(now: Date) {
  const clock = new Intl.DateTimeFormat('en-GB', { timeZone: 'Europe/Amsterdam', hour: '2-digit', hourCycle: 'h23' });
  const hour = Number(clock.format(now));
  return hour >= openFrom && hour < openUntil;
}

/** The department for users who have chosen none. */
export function getDefaultDepartment(departments: readonly Department[], isOpen: boolean) {
  const isOnline = departments.some(({ name, status }) => name === 'Wiskunde' && status === ONLINE_STATUSES.ONLINE);
  return isOpen && isOnline ? 'Wiskunde' : 'Biologie';
}
