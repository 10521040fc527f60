/*
 * Draws the avatar inside a link to the user's profile, or inside a plain span of the same class
 * where no link is wanted or possible.
 */
import { CustomLink } from '../../ui/buttons/CustomLink.tsx';
import { Avatar, type AvatarSize } from '../../ui/kit/display/Avatar.tsx';
import type { QnaUser } from '../records.ts';
import { getAuthorPath } from './authorPath.ts';

interface AuthorAvatarProps {
  user: QnaUser | undefined;
  size: AvatarSize;
  /** It leads nowhere. */
  isPlain?: boolean;
}

/** The picture of somebody who asks or answers. */
export function AuthorAvatar({ user = {}, size, isPlain }: AuthorAvatarProps) {
  // A missing user or picture record only leaves these fields undefined, so the avatar is drawn in
  // either case.
  const { image_url, profile_letter, profile_color } = user.profile_image ?? {};
  const avatar = (
    <Avatar size={size} color="grey" image={image_url} letter={profile_letter} backgroundColor={profile_color} />
  );
  // Without a username the path is undefined as well, so a missing user ends in the span.
  const path = isPlain ? undefined : getAuthorPath(user);
  return path ? (
    <CustomLink to={path} className="author-avatar" aria-label={user.first_name ?? user.username}>
      {avatar}
    </CustomLink>
  ) : (
    <span className="author-avatar">{avatar}</span>
  );
}
