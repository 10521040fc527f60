/*
 * Shows one of two controls, chosen by `is_added_by_user`: a plain add button, or a dropdown that
 * opens from a similar button. `listChoices` builds the entries, and each brings its own action in
 * `choose`, so the dropdown's handler need not know what kind of entry was picked. The reducer
 * sets the flag as soon as a request is dispatched and turns it back on failure, so the control
 * changes before the server has answered.
 */
import { useDispatch, useSelector } from 'react-redux';
import { history } from '../../core/addresses/history.ts';
import { navigate } from '../../core/addresses/navigation.ts';
import { navigateToBook } from '../../core/addresses/openPages.ts';
import type { Translate } from '../../core/translation/keys.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { Dropdown } from '../../ui/dropdowns/Dropdown.tsx';
import { setLocation } from '../selectBook/actions.ts';
import { describeBook } from '../shared/books/describeBook.ts';
import { useMyBooks } from '../shared/books/useMyBooks.ts';
import { getSelectBookPath } from '../shared/paths.ts';
import { type LoadedBook, selectBookDetails } from './reducer.ts';

interface MyBooksControlProps {
  book: LoadedBook;
  /** A visitor has no books, and is asked to sign up. */
  onSignUp?: () => void;
}

/** Adds the book to the user's books; from there on it leads to all of them, and takes the book out. */
export function MyBooksControl({ book, onSignUp }: MyBooksControlProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // One flag serves both adding and removing, so the button shows loading in either form.
  const { btnLoading } = useSelector(selectBookDetails);
  const { addToMyBooks, removeFromMyBooks } = useMyBooks();
  const { id, name, subject } = book;
  // `as const` keeps literal types such as `'add'`, which would otherwise widen to `string`.
  const button = {
    type: 'add',
    btnType: 'button',
    tabIndex: 0,
    title: t('components.book_header.my_books_btn'),
    loading: btnLoading,
  } as const;
  // `onSignUp` takes the place of adding rather than coming before it, so a visitor's press does
  // not call `addToMyBooks`.
  if (!book.is_added_by_user)
    return <Button {...button} iconName="add" onClick={onSignUp ?? (() => addToMyBooks(id, name))} />;

  const manage = () => {
    // The path has to be stored before navigating, because `history.location` no longer names this
    // page once the address has changed.
    dispatch(setLocation(history.location.pathname));
    navigate(getSelectBookPath(subject.id, subject.name));
  };
  // `value` needs no more than the id, since `optionValueKey` names that as the key of an entry.
  return (
    <Dropdown
      options={listChoices(book, t, { remove: () => removeFromMyBooks(id, name), manage })}
      nested
      optionSectionKey="section"
      optionSectionBodyKey="entries"
      optionValueKey="id"
      optionTitleKey="title"
      optionDescriptionKey="description"
      optionImageKey="cover"
      value={{ id }}
      onChange={({ choose }) => choose()}
      menuPosition="left"
      drawerTitle={t('book_details.drawer_title')}
      customHeader={<Button {...button} active iconName="expand-more" />}
    />
  );
}

/**
 * An entry is either a book or a command. The commands have the fixed ids `remove` and `manage`,
 * next to the books' own ids.
 */
interface Choice {
  id: number | string;
  title: string;
  choose: () => void;
  icon?: string;
  /** Of a book. */
  type?: 'content';
  cover?: string | null;
  description?: string;
}

/** First the way out of the user's books, then all of them in this subject. */
function listChoices(
  { subject, subjectBooksData }: LoadedBook,
  t: Translate,
  { remove, manage }: Record<'remove' | 'manage', () => void>,
): { section: string; entries: Choice[] }[] {
  // A successful addition replaces `subjectBooksData` in the reducer with the list from the
  // server, so a newly added book can appear here without loading the page again.
  const books = subjectBooksData.map(
    (book): Choice => ({
      id: book.id,
      title: book.name,
      description: describeBook(book, t),
      type: 'content',
      cover: book.cover_picture_url,
      choose: () => navigateToBook(book.id, book.name, book.book_grade_display, book.edition_display),
    }),
  );
  // The commands do not depend on the books: with two books the sections hold one and three
  // entries, and with none they hold one each.
  return [
    {
      section: '',
      entries: [
        {
          id: 'remove',
          title: t('book_details.header.options.delete_from_my_books'),
          icon: 'trash-can',
          choose: remove,
        },
      ],
    },
    {
      section: t('book_details.header.options.books_section', { subjectName: subject.name }),
      entries: [
        ...books,
        { id: 'manage', title: t('book_details.header.options.manage'), icon: 'create', choose: manage },
      ],
    },
  ];
}
