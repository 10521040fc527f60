import { Avatar, type AvatarSize } from '../../ui/kit/display/Avatar.tsx';

/** What a group is recognised by. */
export const GroupPicture = ({ url, size }: { url?: string | null; size?: AvatarSize }) => (
  <Avatar image={url} icon="group" size={size} className="group-picture" />
);
