import type { PublicUser } from '../../core/records.ts';

/** The page of somebody's public profile. */
export const getAuthorPath = ({ username }: PublicUser) => (username ? `/${encodeURIComponent(username)}` : undefined);
