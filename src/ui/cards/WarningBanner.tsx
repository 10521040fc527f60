import { memo, type ReactNode } from 'react';
import { Icon } from '../kit/base/Icon.tsx';
import { joinClasses } from '../kit/base/joinClasses.ts';
import './warningBanner.css';

interface WarningBannerProps {
  /** An empty name leaves the icon out. */
  icon?: string;
  iconClassname?: string;
  text?: string;
  /** Shown when there is no `text`. */
  textContent?: ReactNode;
  /** "hint" is the look of a hint, "no-content" has no space below. */
  classname?: string;
}

export const WarningBanner = memo(function WarningBanner(props: WarningBannerProps) {
  const { icon = 'icon-alert', iconClassname, text, textContent, classname } = props;
  return (
    <div className={joinClasses('warning-bar', classname)}>
      {icon && <Icon name={icon} className={iconClassname} />}
      <div className="warning-bar-text">{text || textContent}</div>
    </div>
  );
});
