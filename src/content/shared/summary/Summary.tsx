import { type ReactNode, type RefObject, useEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { useKept } from '../../../core/addresses/kept.ts';
import { isHeadlessChrome } from '../../../core/device/platform.ts';
import { EVENT_NAMES, sendEventRequest } from '../../../core/events/events.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { PageContent } from '../../../ui/richText/pageContent/PageContent.tsx';
import './summary.css';

interface SummaryProps {
  /** HTML, with formulas. */
  content?: string;
  title?: string;
  /** Stands below the summary once all of it shows. */
  customElements?: ReactNode;
  /** Called after the summary was unfolded. */
  onShowClick?: () => void;
  /** The topic or chapter that is counted. */
  itemId?: number;
  type?: 'chapter_summary';
}

/** The theory of a topic or chapter. A long one is cut, and unfolds. */
export function Summary({ content, title, customElements, onShowClick, itemId, type }: SummaryProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const block = useRef<HTMLDivElement>(null);
  const [isWhole, setIsWhole] = useKept(itemId ? `summary ${itemId}` : undefined, isHeadlessChrome());
  const isCut = useIsCut(block) && !isWhole;

  const showAll = () => {
    const id = itemId && { [type === 'chapter_summary' ? 'chapter_id' : 'topic_id']: itemId };
    dispatch(sendEventRequest({ event_name: EVENT_NAMES.SEE_FULL_SUMMARY_BUTTON_CLICKED, ...id }));
    block.current?.style.setProperty('--full-height', `${block.current.scrollHeight}px`);
    setIsWhole(true);
    onShowClick?.();
  };
  return (
    <>
      <div ref={block} className={joinClasses('explanation-summary', type, isWhole && 'whole')}>
        <div>
          <PageContent title={title} content={content} />
        </div>
        {isCut && (
          <div className="explanation-summary-more">
            <Button
              color="grey"
              btnType="button"
              tabIndex={0}
              title={t('topic_details.show_all_details_btn')}
              onClick={showAll}
            />
          </div>
        )}
      </div>
      {!isCut && customElements}
    </>
  );
}

/** Whether the block hides a part of its content: now, in another window, and when late pictures have made it longer. */
function useIsCut(block: RefObject<HTMLElement | null>) {
  // Until this is known, what stands below the whole summary may not show.
  const [isCut, setIsCut] = useState(true);
  useEffect(() => {
    const { current: element } = block;
    if (!element?.firstElementChild) return;
    const observer = new ResizeObserver(() => setIsCut(element.scrollHeight > element.clientHeight));
    observer.observe(element);
    observer.observe(element.firstElementChild);
    return () => observer.disconnect();
  }, [block]);
  return isCut;
}
