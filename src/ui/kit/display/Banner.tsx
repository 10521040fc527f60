import type { MouseEventHandler, ReactNode } from 'react';
import { ButtonBase, type ButtonColor } from '../base/ButtonBase.tsx';
import { Icon } from '../base/Icon.tsx';
import { joinClasses } from '../base/joinClasses.ts';
import { Label, type LabelColor } from '../base/Label.tsx';
import { useTheme } from '../base/ThemeProvider.tsx';
import { VideoBanner } from './VideoBanner.tsx';
import './Banner.css';

export interface BannerProps {
  type?: 'default' | 'video';
  title?: ReactNode;
  subTitle?: ReactNode;
  description?: ReactNode;
  color?: 'blue' | 'green' | 'red' | 'white' | 'grey';
  image?: string;
  imageDimensions?: { width?: number | string; height?: number | string };
  /** "bottom" lets the picture stand in the lower left corner. */
  imagePosition?: 'bottom';
  /** A wave in the background. */
  withShape?: boolean;
  iconName?: string;
  label?: ReactNode;
  labelColor?: LabelColor;
  labelClassName?: string;
  primaryBtnTitle?: ReactNode;
  primaryBtnColor?: ButtonColor;
  primaryBtnLabel?: ReactNode;
  handleOnClick?: MouseEventHandler<HTMLElement>;
  secondaryBtnTitle?: ReactNode;
  /** Called by the second button or, where it has no title, by a cross in the corner. */
  handleClose?: MouseEventHandler<HTMLElement>;
  /** A click anywhere on the banner. */
  onClick?: MouseEventHandler<HTMLElement>;
  isFreeVideo?: boolean;
  /** The still of a video banner. */
  thumbnailUrl?: string | null;
  compact?: boolean;
  /** On phones one line with picture and title, which is the main button as a whole. For what stands above the content. */
  slimOnPhones?: boolean;
  id?: string | number;
  className?: string;
}

export function Banner(props: BannerProps) {
  return props.type === 'video' ? <VideoBanner {...props} /> : <CallOut {...props} />;
}

function CallOut(props: BannerProps) {
  const { color = 'blue', image, imagePosition, iconName, handleClose, secondaryBtnTitle } = props;
  const { theme } = useTheme();
  return (
    // biome-ignore lint/a11y: a larger target for what the banner's buttons do
    <div
      className={joinClasses(
        'vorp-banner',
        color,
        imagePosition === 'bottom' && 'image-bottom',
        props.withShape && 'with-shape',
        props.compact && 'compact',
        props.slimOnPhones && 'slim-on-phones',
        // Nobody can take up its offer there, nor read white letters.
        color !== 'white' && 'hide-on-print',
        props.className,
        theme,
      )}
      onClick={props.onClick}
    >
      {image && <img src={image} alt="" style={props.imageDimensions} />}
      {iconName && <Icon name={iconName} />}
      <div className="banner-texts">
        <p className="banner-title">
          {props.title}
          {props.label && <Label title={props.label} color={props.labelColor} className={props.labelClassName} />}
        </p>
        {props.subTitle && <p className="banner-subtitle">{props.subTitle}</p>}
        {props.description && <p>{props.description}</p>}
      </div>
      {(props.primaryBtnTitle || secondaryBtnTitle) && (
        <div className="banner-buttons">
          {props.primaryBtnTitle && (
            <ButtonBase
              type="flat"
              color={props.primaryBtnColor ?? 'white'}
              title={props.primaryBtnTitle}
              label={props.primaryBtnLabel}
              btnType="button"
              onClick={props.handleOnClick}
            />
          )}
          {secondaryBtnTitle && (
            <ButtonBase
              type="link"
              color="white"
              className={props.slimOnPhones ? 'hide-xs' : undefined}
              title={secondaryBtnTitle}
              btnType="button"
              onClick={handleClose}
            />
          )}
        </div>
      )}
      {handleClose && (!secondaryBtnTitle || props.slimOnPhones) && (
        <ButtonBase
          type="icon-link"
          className={joinClasses('banner-close', Boolean(secondaryBtnTitle) && 'hide-s hide-m hide-l')}
          iconName="close"
          title={secondaryBtnTitle}
          btnType="button"
          onClick={handleClose}
        />
      )}
      {props.slimOnPhones && !handleClose && <Icon name="chevron-right" className="hide-s hide-m hide-l" />}
    </div>
  );
}
