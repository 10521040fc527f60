/*
 * Draws the cover over a video that has ended. The login state picks one of two forms: users get
 * texts and a main button that the banner data can replace, visitors get a fixed title and a link
 * to the sign-up page. The second button and the picture follow the data in both forms.
 */
import { isLoggedIn } from '../../../core/session/tokens.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../buttons/Button.tsx';
import type { ButtonColor } from '../../kit/base/ButtonBase.tsx';
import { joinClasses } from '../../kit/base/joinClasses.ts';
import { SHARE_GROUP_IMAGE_URL } from '../../pictures/illustrations.ts';

/** What a screen changes in the banner; the rest stays as it is. */
export interface EndedBannerData {
  /**
   * Reaches users only; a visitor sees the registration title whatever stands here.
   */
  title?: string;
  description?: string;
  img?: string;
  btnTitle?: string;
  btnIcon?: string;
  /**
   * Wins over `btnIcon`: with both set, the main button has no icon.
   */
  hideBtnIcon?: boolean;
  btnColor?: ButtonColor;
  /**
   * Takes the place of `shareVideo` on the main button, so the two are not both called.
   */
  btnOnClick?: () => void;
  btnLoading?: boolean;
  extraBtnTitle?: string;
  extraBtnIcon?: string;
  hideExtraBtnIcon?: boolean;
  /**
   * Runs in place of `playAgain`, so the player neither takes the banner down nor restarts the
   * video by itself.
   */
  extraBtnOnClick?: () => void;
  hideExtraBtn?: boolean;
  /** Green unless it says so. */
  bgColor?: 'purple';
}

interface EndedBannerProps extends EndedBannerData {
  shareVideo?: () => void;
  playAgain: () => void;
}

/** Covers a video that has ended: users can share it, visitors can sign up, and both can watch it again. */
export function EndedBanner({ btnColor = 'white', shareVideo, playAgain, ...banner }: EndedBannerProps) {
  const { t } = useTranslation();
  // A plain call and no hook: a login while the banner is up shows only at the next render.
  const isUser = isLoggedIn();
  return (
    <div className={joinClasses('video-player-banner', banner.bgColor)}>
      <div className="video-player-banner-info">
        <h3>
          {isUser
            ? (banner.title ?? t('components.video_player.banner.title'))
            : t('components.video_player.banner.login_title')}
        </h3>
        {isUser && (
          <p className="hide-xs hide-s hide-m">
            {banner.description ?? t('components.video_player.banner.description')}
          </p>
        )}
        {isUser ? (
          <Button
            title={banner.btnTitle ?? t('components.video_player.share_btn')}
            color={btnColor}
            iconName={banner.hideBtnIcon ? undefined : (banner.btnIcon ?? 'share')}
            loading={banner.btnLoading}
            tabIndex={0}
            onClick={banner.btnOnClick ?? shareVideo}
          />
        ) : (
          <Button title={t('general.registration')} color={btnColor} link="/sign-up" tabIndex={0} />
        )}
        {!banner.hideExtraBtn && (
          <Button
            type="link"
            className="white"
            iconName={banner.hideExtraBtnIcon ? undefined : (banner.extraBtnIcon ?? 'replay')}
            title={banner.extraBtnTitle ?? t('components.video_player.watch_again_btn')}
            tabIndex={0}
            onClick={banner.extraBtnOnClick ?? playAgain}
          />
        )}
      </div>
      <div className="video-player-banner-picture hide-xs hide-s hide-m">
        <img src={banner.img ?? SHARE_GROUP_IMAGE_URL} alt="illustration" />
      </div>
    </div>
  );
}
