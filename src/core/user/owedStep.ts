import type { UserData } from '../records.ts';
import { getSessionStorageItem, setSessionStorageItem } from '../session/storage.ts';

const waivedKey = 'referrerWaived';
/** Stops asking, in this tab, how the user heard of the service. */
export const waiveReferrer = () => setSessionStorageItem(waivedKey, true);

/** The page of the next sign-up step that the user has not done yet. The education page is not sent to itself. */
export function findOwedStep(user: UserData, isOnEducationPage: boolean): string | undefined {
  if (user.needs_to_fill_personal_info_details) return '/update-personal-info';
  if (user.needs_to_fill_education_details) return isOnEducationPage ? undefined : '/update-education-details';
  if (user.needs_to_choose_referrer && !getSessionStorageItem(waivedKey)) return '/referrer-details';
  if (user.needs_to_verify_email) return '/verify-email';
}
