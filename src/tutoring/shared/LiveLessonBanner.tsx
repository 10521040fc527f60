import { memo } from 'react';
import type { LessonBanner } from '../../content/records.ts';
import { formatTime } from '../../core/dates/dates.ts';
import type { Translate } from '../../core/translation/keys.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { Banner, type BannerProps } from '../../ui/kit/display/Banner.tsx';

interface LiveLessonBannerProps {
  /** Announces a class, invites to ask for a lesson, or says that one has been asked for. */
  type?: 'live' | 'request' | 'requested';
  /** Of a class. */
  data?: LessonBanner;
  show?: boolean;
  /** With it the banner can be closed. */
  toggleShow?: (show: boolean) => void;
  onClick?: () => void;
  /** One of `TUTOR_IMAGES`. */
  img?: string;
  className?: string;
  /** Invites among all lessons, not on the page of a chapter. */
  lessonsOverview?: boolean;
}

/** Draws attention to a live lesson. What its button does is up to the page. */
export const LiveLessonBanner = memo(function LiveLessonBanner(props: LiveLessonBannerProps) {
  const { show, toggleShow, onClick, img, className } = props;
  const { t } = useTranslation();
  if (!show) return null;
  const look = describe(props, t);
  return (
    <Banner
      {...look}
      className={joinClasses('lesson-banner', className)}
      slimOnPhones={!props.lessonsOverview}
      withShape={look.color !== 'white'}
      image={img}
      imagePosition="bottom"
      imageDimensions={{ width: 160, height: 160 }}
      handleOnClick={() => onClick?.()}
      handleClose={
        toggleShow &&
        ((event) => {
          event.stopPropagation();
          toggleShow(false);
        })
      }
    />
  );
});

function describe({ type, data = {}, lessonsOverview }: LiveLessonBannerProps, t: Translate): BannerProps {
  if (type === 'live') {
    const start = data.start_time && { start_time: formatTime(data.start_time) };
    const isToCome = Date.parse(data.start_time ?? '') > Date.now();
    return {
      color: 'green',
      title: data.title ?? (start && t('components.lesson_request_banner.title_start_time', start)),
      // The title above has said when it starts.
      description:
        data.description ??
        (data.title && start && t('components.lesson_request_banner.description_start_time', start)),
      primaryBtnTitle: data.button_text,
      primaryBtnColor: 'white',
      label: isToCome ? undefined : t('general.live'),
      labelColor: 'red',
      labelClassName: 'with-dot hide-xs',
    };
  }
  if (type === 'requested')
    return {
      color: 'white',
      title: t('components.lesson_request_banner.title_requested'),
      description: t('components.lesson_request_banner.description_requested'),
      primaryBtnTitle: t('components.lesson_request_banner.btn_title_requested'),
      primaryBtnColor: 'grey',
    };
  return {
    color: 'blue',
    ...(lessonsOverview
      ? {
          title: t('components.lesson_request_banner.title_lessons_overview'),
          description: t('components.lesson_request_banner.description_lessons_overview'),
        }
      : {
          title: t('components.lesson_request_banner.title'),
          description: t('components.lesson_request_banner.description'),
        }),
    primaryBtnTitle: t('components.lesson_request_banner.btn_title'),
    primaryBtnColor: 'white',
  };
}
