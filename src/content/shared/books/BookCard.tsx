import { memo } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Card } from '../../../ui/cards/Card.tsx';
import { Cover } from '../../../ui/cards/Cover.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { Checkbox } from '../../../ui/kit/display/Checkbox.tsx';
import type { Book } from '../../records.ts';
import { getBookPath } from '../paths.ts';
import { describeBook } from './describeBook.ts';
import type { ChangeMyBooks } from './useMyBooks.ts';
import './bookCard.css';

/** A book that can be chosen among others. */
export interface SelectableBook extends Book {
  selected?: boolean;
}
interface BookCardProps {
  book: SelectableBook;
  classname?: string;
  /** The card is a choice in place of a link. */
  onSelect?: (book: SelectableBook) => void;
  /** Hears of a press; the book opens all the same. */
  handleBookAction?: () => void;
  /** Of `useMyBooks`; without them, for visitors and with `withoutActions`, the card has no menu. */
  addToMyBooks?: ChangeMyBooks;
  removeFromMyBooks?: ChangeMyBooks;
  withoutActions?: boolean;
  isPublic?: boolean;
  hideSubjectIcon?: boolean;
  /** One of the user's collection, which can only be removed. */
  myBook?: boolean;
}

/** A book in a grid of class "book-cards". */
export const BookCard = memo(function BookCard({ book, onSelect, myBook, ...props }: BookCardProps) {
  const { t } = useTranslation();
  const { id, selected = false, book_added, subject } = book;
  const title = book.name || book.publisher_method_name || '';
  const info = describeBook(book, t);
  const isMine = Boolean(myBook || book_added);
  const { addToMyBooks, removeFromMyBooks } = props;
  return (
    <Card
      classname={joinClasses('book-card', props.classname, onSelect && 'selectable', selected && 'selected')}
      link={onSelect ? undefined : getBookPath(book)}
      title={title}
      drawerTitle={title}
      iconUrl={props.hideSubjectIcon ? undefined : subject?.icon_url}
      infoContent={
        <>
          {info}
          {book.type === 'next' && <span className="next-book">{t('components.book_card.next_book_label')}</span>}
        </>
      }
      cardContent={<Cover classname="medium" coverPicture={book.cover_picture_url} />}
      displayActions={!props.withoutActions && !props.isPublic && !onSelect}
      options={[
        {
          name: t('components.book_card.add_option'),
          icon_name: 'icon-add',
          handler: () => addToMyBooks?.(id, title),
          notShow: isMine || !addToMyBooks,
        },
        {
          name: t('components.book_card.remove_option'),
          icon_name: 'icon-trash-can',
          handler: () => removeFromMyBooks?.(id, title),
          notShow: !isMine || !removeFromMyBooks,
        },
      ]}
      customActions={
        onSelect && (
          <Checkbox
            rounded
            checked={selected}
            onChange={() => onSelect(book)}
            aria-label={[title, info].filter(Boolean).join(' · ')}
          />
        )
      }
      onClick={onSelect ? undefined : props.handleBookAction}
    />
  );
});
