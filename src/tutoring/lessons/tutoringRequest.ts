import type { apiRequest } from '../../core/requests/api.ts';
import { TUTORING_BASE_PATH } from '../../core/settings.ts';

/** A request about lessons: `apiRequest(...tutoringRequest('lessons'))`. Their paths have a beginning of their own. */
export const tutoringRequest = (
  path: string,
  ...rest: Parameters<typeof apiRequest> extends [string, ...infer Rest] ? Rest : never
): Parameters<typeof apiRequest> => [TUTORING_BASE_PATH + path, ...rest];
