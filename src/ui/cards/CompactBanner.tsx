import { type KeyboardEvent, memo, type ReactNode } from 'react';
import { CustomLink } from '../buttons/CustomLink.tsx';
import { joinClasses } from '../kit/base/joinClasses.ts';
import { Spinner } from '../kit/base/Spinner.tsx';
import './compactBanner.css';

interface CompactBannerProps {
  title?: string;
  desc?: string;
  image?: string;
  disabled?: boolean;
  loading?: boolean;
  /** Only without `linkTo`. */
  onClick?: () => void;
  /** "stats" is the look beside statistics. */
  className?: string;
  /** The bare path of a page. */
  linkTo?: string;
}

/** A small tile with a picture that leads somewhere or starts something. */
export const CompactBanner = memo(function CompactBanner(props: CompactBannerProps) {
  const { disabled, loading, onClick, linkTo } = props;
  const className = joinClasses('compact-banner', disabled && 'disabled', props.className);
  const isIdle = disabled || loading;
  if (linkTo && !isIdle)
    return (
      <CustomLink to={linkTo} className={className}>
        <Content {...props} />
      </CustomLink>
    );
  return (
    <div className={className} {...(onClick && !linkTo && !isIdle && actAsButton(onClick))}>
      {loading ? <Spinner /> : <Content {...props} />}
    </div>
  );
});

/** A `button` element may not contain a heading. */
const actAsButton = (onClick: () => void) => ({
  role: 'button',
  tabIndex: 0,
  onClick: () => onClick(),
  onKeyDown: (event: KeyboardEvent) => {
    if (event.key !== 'Enter' && event.key !== ' ') return;
    event.preventDefault();
    onClick();
  },
});

const Content = ({ title, desc, image }: CompactBannerProps): ReactNode => (
  <>
    {image && <img className="compact-banner-img" src={image} alt="illustration" />}
    <div className="compact-banner-info">
      {title && <h3 className="compact-banner-title">{title}</h3>}
      {desc && <p className="compact-banner-desc">{desc}</p>}
    </div>
  </>
);
