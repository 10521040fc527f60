/*
 * Draws one book as a wide card: a link to the book, its cover and texts, links to its chapters
 * and a menu. The card changes nothing itself. Removing the book and choosing others are functions
 * from the parent, and the card disappears when the parent passes other books.
 */
import { useState } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { CardLink } from '../../../ui/buttons/CardLink.tsx';
import { CustomLink } from '../../../ui/buttons/CustomLink.tsx';
import { Cover } from '../../../ui/cards/Cover.tsx';
import { ActionCardDropdown } from '../../../ui/dropdowns/ActionCardDropdown.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import type { SubjectBook } from '../../records.ts';
import { describeBook } from '../../shared/books/describeBook.ts';
import type { ChangeMyBooks } from '../../shared/books/useMyBooks.ts';
import { getBookPath, getChapterPath } from '../../shared/paths.ts';

interface SingleBookCardProps {
  data: SubjectBook;
  removeFromMyBooks: ChangeMyBooks;
  goToSelectBook: () => void;
}

/** The only book of a subject, with the way to its chapters. */
export function SingleBookCard({ data: book, removeFromMyBooks, goToSelectBook }: SingleBookCardProps) {
  const { t } = useTranslation();
  // The dropdown reports here through `onActive`, and the card carries the class `active` as long
  // as the value is true.
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  // Without chapters the heading goes away along with the list. A chapter whose title is missing
  // or empty goes by its `title_display`, both in the text and in the path, so the two must keep
  // the same fallback.
  const { id, name, cover_picture_url, chapters = [], subject } = book;
  // The description is used twice, in the title of the card's link and as the visible line below
  // the name.
  const info = describeBook(book, t);
  return (
    <article className={joinClasses('single-book', isMenuOpen && 'active')}>
      <CardLink to={getBookPath(book)} title={`${name} ${info}`} />
      <Cover classname="medium" coverPicture={cover_picture_url} />
      <div className="single-book-texts">
        <h2>{name}</h2>
        <p>{info}</p>
        {chapters.length > 0 && (
          <>
            <h3>{t('components.book_card.chapters_title')}</h3>
            <ul>
              {chapters.map((chapter) => (
                <li key={chapter.id}>
                  <CustomLink to={getChapterPath(chapter.id, { title: chapter.title || chapter.title_display })}>
                    {chapter.title_number && <span>{chapter.title_number}</span>}
                    {chapter.title || chapter.title_display}
                  </CustomLink>
                </li>
              ))}
            </ul>
          </>
        )}
      </div>
      <ActionCardDropdown
        title={name}
        stopPropagation
        onActive={setIsMenuOpen}
        options={[
          {
            name: t('components.book_card.remove_option'),
            icon_name: 'icon-trash-can',
            // The id says which book to remove; the name goes along with it.
            handler: () => removeFromMyBooks(id, name),
          },
          {
            name: t('subject_details.manage_books_btn_with_subject', { subjectName: subject?.name }),
            icon_name: 'icon-bookshelf',
            handler: goToSelectBook,
          },
        ]}
      />
    </article>
  );
}
