/*
 * Shows who is signed in, as a whole card or as the picture alone. Both read the user from the
 * store and take a missing `id` as a sign that the record has not loaded, in which case skeletons
 * hold the place of the picture and texts.
 */
import { useSelector } from 'react-redux';
import { truncateText } from '../../../core/text/titles.ts';
import { selectUser } from '../../../core/user/selectors.ts';
import { CustomLink } from '../../../ui/buttons/CustomLink.tsx';
import { Skeleton } from '../../../ui/kit/base/Skeleton.tsx';
import { Avatar } from '../../../ui/kit/display/Avatar.tsx';
import { selectProfilePath } from './profilePath.ts';

/** The signed-in user's picture, name and e-mail address, with a link to the public profile. */
export function UserCard() {
  const user = useSelector(selectUser);
  // Undefined as long as there is no `id`, so the card then has no target.
  const profilePath = useSelector(selectProfilePath);
  return (
    <CustomLink to={profilePath} className="user-card">
      <UserAvatar />
      <span className="user-card-texts">
        {user.id ? <span className="full-name">{truncateText(user.full_name)}</span> : <Skeleton type="desc" />}
        {user.id ? <span className="email">{user.email}</span> : <Skeleton type="desc" />}
      </span>
    </CustomLink>
  );
}

export function UserAvatar() {
  const { id, profile_image } = useSelector(selectUser);
  if (!id) return <Skeleton type="circle" className="medium-x" />;
  // A user without `profile_image` leaves all three values undefined, and the avatar is rendered
  // without them.
  const { image_url, profile_letter, profile_color } = profile_image ?? {};
  return <Avatar size="middle" image={image_url} letter={profile_letter} backgroundColor={profile_color} />;
}
