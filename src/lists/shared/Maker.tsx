/*
 * Joins an avatar and a shortened name into one pressable whole, which is a button if `onClick` is
 * given and otherwise a link to the public profile.
 */
import type { PublicUser } from '../../core/records.ts';
import { truncateText } from '../../core/text/titles.ts';
import { CustomLink } from '../../ui/buttons/CustomLink.tsx';
import { Avatar } from '../../ui/kit/display/Avatar.tsx';
import './maker.css';

interface MakerProps {
  creator?: PublicUser;
  /** In place of opening the profile. */
  onClick?: () => void;
}

/** Who made a list or folder, with a link to their profile. */
export function Maker({ creator = {}, onClick }: MakerProps) {
  // The default covers a creator that is undefined, not one that is null.
  const { name, public_profile_url, profile_image } = creator;
  const content = (
    <>
      <Avatar
        size="small"
        image={profile_image?.image_url}
        letter={profile_image?.profile_letter}
        backgroundColor={profile_image?.profile_color}
      />
      {truncateText(name)}
    </>
  );
  // Comes before the link, so a handler wins even when there is a profile address; `ListHeader`
  // uses this to open the registration dialog for visitors.
  if (onClick)
    return (
      <button type="button" className="maker" onClick={onClick}>
        {content}
      </button>
    );
  return (
    <CustomLink to={public_profile_url} className="maker">
      {content}
    </CustomLink>
  );
}
