/*
 * Shows how the picture search stands: a prompt while the text is blank, a spinner while loading,
 * and then either a carousel or a notice that nothing was found. The pictures and the loading flag
 * come from the store, the text from the caller. A chosen address is only handed back through
 * `onChoose`; what happens to it is up to the caller.
 */
import { type KeyboardEvent, useRef } from 'react';
import { useSelector } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { ButtonBase } from '../../ui/kit/base/ButtonBase.tsx';
import { Spinner } from '../../ui/kit/base/Spinner.tsx';
import { useDragScroll } from '../../ui/kit/scrolling/useDragScroll.ts';
import { noResultsIcon, searchingIcon } from '../../ui/pictures/illustrations.ts';
import { selectAddImage } from './selectors.ts';
import './foundImages.css';

interface FoundImagesProps {
  /** What was searched for. */
  text: string;
  onChoose: (address: string) => void;
}

export function FoundImages({ text, onChoose }: FoundImagesProps) {
  const { t } = useTranslation();
  // `images` may be undefined, which counts as empty below. The blank text is tested first, so
  // pictures of an earlier search do not stay once the field is emptied.
  const { images, loading } = useSelector(selectAddImage);
  return (
    <div className="found-images">
      {!text.trim() ? (
        <img src={searchingIcon} alt="" />
      ) : loading ? (
        <Spinner classname="medium" />
      ) : images?.length ? (
        <ImageCarousel images={images} onChoose={onChoose} />
      ) : (
        <>
          <img src={noResultsIcon} alt="" />
          <p>{t('modals.add_image.no_result_desc')}</p>
        </>
      )}
    </div>
  );
}

const imagesAtATime = 2;

/** A row of pictures that goes on beyond its edges, and is moved by finger, mouse, keys or its two buttons. */
function ImageCarousel({ images, onChoose }: { images: readonly string[]; onChoose: (address: string) => void }) {
  const { t } = useTranslation();
  const row = useRef<HTMLUListElement>(null);
  const dragScroll = useDragScroll();
  const move = (direction: 1 | -1) => {
    // The first item stands for the width of all, and an empty row gives 0. With items 150 pixels
    // wide, the next button scrolls by 1 * 2 * 150 = 300 and the back button by -300.
    const width = (row.current?.firstElementChild as HTMLElement | null)?.offsetWidth ?? 0;
    row.current?.scrollBy({ left: direction * imagesAtATime * width, behavior: 'smooth' });
  };
  const moveFocus = (event: KeyboardEvent) => {
    // The focus is on a button, so its list item is looked up first. At either end there is no
    // sibling, and other keys find no entry; in both cases the focus stays.
    const item = (event.target as Element).closest('li');
    const next = { ArrowLeft: item?.previousElementSibling, ArrowRight: item?.nextElementSibling }[event.key];
    next?.querySelector('button')?.focus();
  };
  return (
    <div className="image-carousel">
      <ButtonBase
        type="icon-link"
        btnType="button"
        iconName="chevron-left"
        title={t('general.back')}
        onClick={() => move(-1)}
      />
      <ul ref={row} {...dragScroll} onKeyDown={moveFocus}>
        {images.map((address, index) => (
          <li key={address}>
            <button type="button" onClick={() => onChoose(address)}>
              <img src={address} alt={`${index + 1} / ${images.length}`} loading="lazy" />
            </button>
          </li>
        ))}
      </ul>
      <ButtonBase
        type="icon-link"
        btnType="button"
        iconName="chevron-right"
        title={t('general.next')}
        onClick={() => move(1)}
      />
    </div>
  );
}
