/*
 * Draws one row of a list of items and works out which of its parts appear. Count, badge and date
 * are each placed in more than one spot, with classes that choose between phones and wider
 * screens. The row hands its own props on to the menu, along with the count text, and the menu
 * reports back through onActive, which marks the row as active.
 */
import { memo, useState } from 'react';
import { LIST_STATUSES } from '../../core/constants.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { CardLink } from '../../ui/buttons/CardLink.tsx';
import { CustomLink } from '../../ui/buttons/CustomLink.tsx';
import { IconImage } from '../../ui/kit/base/IconImage.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { Label } from '../../ui/kit/base/Label.tsx';
import { getCountLabel } from './items/itemTexts.ts';
import { ListCardMenu, type ListCardMenuProps } from './ListCardMenu.tsx';
import { OfficialMark } from './OfficialMark.tsx';
import './listCards.css';

/**
 * The three omitted props are supplied by the row itself: it defaults the type, words the count
 * and listens to the menu.
 */
interface ListCardProps extends Omit<ListCardMenuProps, 'onActive' | 'listType' | 'countText'> {
  /** What the row stands for: "list" unless given. */
  listType?: string;
  navigateTo: string;
  /** Where the info text leads. */
  profileLink?: string;
  info?: string;
  /**
   * Follows the info, after a dot if there is any.
   */
  subInfo?: string;
  /**
   * Where a date belongs but is missing, a dash stands in; in the search view it is left out
   * instead.
   */
  date?: string;
  isFromPublisher?: boolean;
  /** The language whose flag shows when there is no icon of a subject. */
  locale?: string;
  subjectIcon?: string;
  /** A number, or a text that begins with one. */
  wordsCount?: number | string;
  /** The count as the server words it. */
  itemCountDisplay?: string;
  label?: string;
  /**
   * Such rows have no date, whatever hideDateColumn says.
   */
  isBookLists?: boolean;
  /**
   * The date then stands only after the info and has no column of its own.
   */
  isSearchView?: boolean;
  hideDateColumn?: boolean;
  /**
   * Also hides the date after the info, so a search row is left without one.
   */
  hideInfo?: boolean;
  onClick?: () => void;
}

/** One row, which opens its item: title, owner, date, count and a menu. */
export const ListCard = memo(function ListCard(props: ListCardProps) {
  // The props are kept whole as well, because the menu gets them all.
  const { listType = 'list', title, label, date, isBookLists, isSearchView, hideDateColumn } = props;
  const { t } = useTranslation();
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  // An empty text from the server also falls back to the number.
  const countText =
    props.itemCountDisplay || getCountText(props.wordsCount, (count) => getCountLabel(listType, count, t));
  // Topics and chapters carry the mark even when isFromPublisher is not set.
  const isOfficial = props.isFromPublisher || listType === 'topic' || listType === 'chapter';
  const hasDate = !isBookLists && !hideDateColumn;
  // Built once and placed twice, beside the title and at the end of the row; drafts are grey.
  const badge = label && <Label title={label} color={props.status === LIST_STATUSES.DRAFT ? 'grey' : undefined} />;
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: a key makes a click on one of the links
    <li
      className={joinClasses('list-card', isMenuOpen && 'active', (!hasDate || isSearchView) && 'without-date')}
      onClick={props.onClick}
    >
      <CardLink to={props.navigateTo} title={title} />
      <IconImage url={props.subjectIcon} name={props.locale} className="list-card-icon" />
      <div className="list-card-title">
        {countText && <span className="count show-xs hide">{countText}</span>}
        <span className="title">{title}</span>
        {isOfficial && <OfficialMark listType={listType} />}
        {badge && <span className="badge hide-xs">{badge}</span>}
      </div>
      {!props.hideInfo && (
        <div className={joinClasses('list-card-info', (listType === 'qna' || listType === 'category') && 'hide-xs')}>
          {props.info && (
            <CustomLink to={props.profileLink} className="info">
              {props.info}
            </CustomLink>
          )}
          {props.subInfo && <span>{`${props.info ? ' · ' : ''}${props.subInfo}`}</span>}
          {hasDate && (date || !isSearchView) && (
            <span className="date-after-info">{`${props.info ? ' · ' : ''}${date || '-'}`}</span>
          )}
        </div>
      )}
      {hasDate && !isSearchView && <div className="list-card-date hide-xs">{date || '-'}</div>}
      <div className="list-card-end">
        {badge && <span className="show-xs hide">{badge}</span>}
        <span className="count hide-xs">{countText}</span>
        <ListCardMenu {...props} listType={listType} countText={countText} onActive={setIsMenuOpen} />
      </div>
    </li>
  );
});

/**
 * Turns a number, or a text that begins with one, into a worded count: "12 words" is read as 12
 * and label(12) is returned. A text without a leading number gives undefined, and the row then
 * shows no count.
 */
function getCountText(wordsCount: number | string | undefined, label: (count: number) => string) {
  const count = typeof wordsCount === 'string' ? Number.parseInt(wordsCount, 10) : wordsCount;
  // Compared with undefined rather than tested for truth, so that 0 still gets its label.
  return count === undefined || Number.isNaN(count) ? undefined : label(count);
}
