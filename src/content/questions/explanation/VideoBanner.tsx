import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Banner, type BannerProps } from '../../../ui/kit/display/Banner.tsx';

/** The way to the video about a topic or a chapter. */
export function VideoBanner({ title, description, ...props }: Omit<BannerProps, 'type' | 'color'>) {
  const { t } = useTranslation();
  return (
    <Banner
      {...props}
      type="video"
      color="white"
      title={title || t('video_banner.title')}
      description={description || t('video_banner.description')}
    />
  );
}
