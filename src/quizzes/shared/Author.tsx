import type { ReactNode } from 'react';
import { truncateText } from '../../core/text/titles.ts';
import { CustomLink } from '../../ui/buttons/CustomLink.tsx';
import { Icon } from '../../ui/kit/base/Icon.tsx';
import type { QnaUser } from '../records.ts';
import { AuthorAvatar } from './AuthorAvatar.tsx';
import { getAuthorPath } from './authorPath.ts';
import './author.css';

interface AuthorProps {
  user: QnaUser;
  /** Works for the service. */
  isVerified?: boolean;
  /** To a visitor the name leads nowhere. */
  isPublic?: boolean;
  /** Nor does the picture on the author's own page. */
  isAvatarPlain?: boolean;
  /** The line below the name. */
  children: ReactNode;
}

/** Who has written a question or answer. */
export function Author({ user, isVerified, isPublic, isAvatarPlain, children }: AuthorProps) {
  const name = truncateText(user.first_name ?? user.username);
  const path = isPublic ? undefined : getAuthorPath(user);
  return (
    <div className="author">
      <AuthorAvatar user={user} size="middle" isPlain={isPublic || isAvatarPlain} />
      <div className="author-name">
        {path ? <CustomLink to={path}>{name}</CustomLink> : name}
        {isVerified && <Icon name="verified" />}
      </div>
      <div className="author-info">{children}</div>
    </div>
  );
}
