import type { UserData } from '../records.ts';

/** The page of the step that a user still owes; the education page itself asks without being sent to itself. */
export function findOwedStep(user: UserData, isOnEducationPage: boolean): string | undefined {
  if (user.needs_to_fill_personal_info_details) return '/update-personal-info';
  if (user.needs_to_fill_education_details) return isOnEducationPage ? undefined : '/update-education-details';
  if (user.needs_to_choose_referrer) return '/referrer-details';
  if (user.needs_to_verify_email) return '/verify-email';
}
