import type { HTMLAttributes } from 'react';
import { glyphClass } from '../base/Icon.tsx';
import { joinClasses } from '../base/joinClasses.ts';
import { Spinner } from '../base/Spinner.tsx';
import { useTheme } from '../base/ThemeProvider.tsx';
import './Avatar.css';

export type AvatarSize = 'small' | 'small-x' | 'middle' | 'medium' | 'large' | 'large-x';

/** Attributes beyond these, such as a tooltip's `data-tooltip-id`, go to the element. */
export interface AvatarProps extends Omit<HTMLAttributes<HTMLElement>, 'color'> {
  /** The address of the picture. Without one the letter shows, without a letter the icon. */
  image?: string | null;
  letter?: string | null;
  backgroundColor?: string | null;
  size?: AvatarSize | `${AvatarSize} ${AvatarSize}`;
  color?: 'grey' | 'yellow';
  icon?: string;
  /** The address of a picture that is drawn as the icon. */
  customIcon?: string;
  bordered?: boolean;
  loading?: boolean;
  /** Makes the avatar a button that takes the person out. */
  onDelete?: () => void;
}

export function Avatar(props: AvatarProps) {
  const { image, letter, backgroundColor, size, color, icon, customIcon, bordered, loading, onDelete, ...rest } = props;
  const { theme } = useTheme();
  const attributes = {
    ...rest,
    className: joinClasses(
      'vorp-avatar',
      image ? 'with-img' : letter && 'with-letter',
      size,
      color,
      bordered && 'bordered',
      loading && 'loading',
      onDelete && 'with-delete',
      rest.className,
      theme,
    ),
    style: { backgroundColor: (!image && backgroundColor) || undefined, ...rest.style },
  };
  const content = image ? <img src={image} alt="" loading="lazy" /> : letter || <Sign {...{ icon, customIcon }} />;
  return (
    <span className="vorp-avatar-wrap">
      {onDelete ? (
        <button type="button" {...attributes} onClick={() => onDelete()}>
          {content}
          <i aria-hidden="true" className="icon icon-trash-can" />
        </button>
      ) : (
        <span {...attributes}>{content}</span>
      )}
      {loading && <Spinner classname="white" />}
    </span>
  );
}

function Sign({ icon, customIcon }: Pick<AvatarProps, 'icon' | 'customIcon'>) {
  if (customIcon) return <img className="custom-icon" src={customIcon} alt="" />;
  return icon ? <i aria-hidden="true" className={glyphClass(icon)} /> : null;
}
