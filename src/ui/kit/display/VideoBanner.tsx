/*
 * Draws the banner that Banner picks for the type "video". The whole card is one button that runs
 * `onClick`, so the parts inside are spans, as a button may not hold blocks such as div or p. The
 * props for separate buttons and for closing have no effect here.
 */
import { Icon } from '../base/Icon.tsx';
import { joinClasses } from '../base/joinClasses.ts';
import { useTheme } from '../base/ThemeProvider.tsx';
import type { BannerProps } from './Banner.tsx';
import './VideoBanner.css';

/** The way to a video: its still, and what it is about. */
export function VideoBanner(props: BannerProps) {
  const { title, subTitle, description, color = 'white', image, iconName = 'play-circle-filled', isFreeVideo } = props;
  const { theme } = useTheme();
  // Null or undefined falls back to `image`. An empty string does not, and leads to the video icon
  // below.
  const still = props.thumbnailUrl ?? image;
  return (
    <button
      type="button"
      className={joinClasses(
        'vorp-video-banner',
        color,
        isFreeVideo && 'free',
        props.compact && 'compact',
        props.className,
        theme,
      )}
      onClick={props.onClick}
    >
      <span className="video-still">{still ? <img src={still} alt="" /> : <Icon name="video" />}</span>
      <span className="banner-texts">
        <span className="banner-title">
          <Icon name={iconName} />
          {title}
          {subTitle && <span className="video-chip">{subTitle}</span>}
        </span>
        {description && <span className="banner-desc">{description}</span>}
      </span>
    </button>
  );
}
