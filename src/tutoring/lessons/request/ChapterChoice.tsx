/*
 * Leads the user from a book to a chapter and fetches what each step needs: the user's id sets off
 * the fetch of books, the chosen chapter the search for its lesson. Once there is a chapter,
 * lessonByChapter has three states: undefined shows a skeleton, a lesson comes back from the
 * parent as found and is shown as a card, and false lets the parent ask for times. Choosing a
 * chapter clears the test date and slots, and choosing a book restarts the form.
 */
import { useEffect, useMemo } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { selectUser } from '../../../core/user/selectors.ts';
import { Button } from '../../../ui/buttons/Button.tsx';
import { WarningBanner } from '../../../ui/cards/WarningBanner.tsx';
import { Dropdown } from '../../../ui/dropdowns/Dropdown.tsx';
import { Skeleton } from '../../../ui/kit/base/Skeleton.tsx';
import { LessonCard } from '../../shared/LessonCard.tsx';
import { describeLesson } from '../../shared/LessonCards.tsx';
import type { TutoringLesson } from '../records.ts';
import { getAvailableLesson, getBooksForLessons } from './actions.ts';
import { BookNotListed } from './BookNotListed.tsx';
import { selectLessonRequest } from './reducer.ts';
import type { RequestForm } from './requestForm.ts';

export interface FormPartProps {
  form: RequestForm;
  /**
   * Takes only the fields that change; the modal spreads them over the form. A field given as
   * undefined is thereby cleared, as testDate is when a chapter is chosen.
   */
  change: (next: Partial<RequestForm>) => void;
}
interface ChapterChoiceProps extends FormPartProps {
  /** Begins the form anew. */
  chooseBook: (book: RequestForm['book']) => void;
  /** The lesson that the chosen chapter has already. */
  found?: TutoringLesson;
  close: () => void;
}

/** One of the user's books and a chapter of it or, when the book is not among them, what is wanted in words. */
export function ChapterChoice({ form, change, chooseBook, found, close }: ChapterChoiceProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { id: userId } = useSelector(selectUser);
  useEffect(() => {
    // The request path contains the id, so this waits for one and runs again when it is there.
    if (userId) dispatch(getBooksForLessons(userId));
  }, [dispatch, userId]);
  // With the id as dependency, a new object for the same chapter does not fetch again. A form kept
  // from an earlier opening has its chapter on mount, and the lesson is looked up anew then.
  const chapterId = form.chapter?.id;
  useEffect(() => {
    if (chapterId) dispatch(getAvailableLesson({ chapter_id: chapterId }));
  }, [dispatch, chapterId]);

  const { booksForLessons, lessonByChapter } = useSelector(selectLessonRequest);
  // Each option carries its book, so that onChange can hand the whole record to chooseBook.
  // Missing parts of the description leave no stray dot: a grade without an edition gives just the
  // grade.
  const books = useMemo(
    () =>
      booksForLessons.map((book) => ({
        id: book.id,
        title: book.name,
        type: 'content',
        description: [book.book_grade_display, book.edition_display].filter(Boolean).join(' · '),
        cover_picture_url: book.cover_picture_url,
        book,
      })),
    [booksForLessons],
  );
  const { book, chapter } = form;
  // This is not among the options; it only serves as the dropdown's value when the book is 'not
  // listed'.
  const notListed = { id: 0, title: t('modals.lesson_request_modal.sections.book_section.no_book_found') };
  // With books in the list the button goes into the foldout; without them it is the dropdown's
  // child.
  const notListedButton = (
    <Button
      type="link"
      iconName="visibility-off"
      tabIndex={0}
      title={notListed.title}
      onClick={() => chooseBook('not listed')}
    />
  );
  // Empty when no book is chosen, when it is not listed or when it has no chapters; the second
  // dropdown is then left out.
  const chapters = (book !== 'not listed' && book?.chapters) || [];
  const menu = { type: 'form', color: 'grey', floatingLabel: true, menuPosition: 'left', menuHeight: 400 } as const;
  const bookLabel = t('modals.lesson_request_modal.sections.book_section.your_books_title');
  const chapterLabel = t('modals.lesson_request_modal.sections.chapter_selection.chapter_placeholder');
  return (
    <>
      <Dropdown
        {...menu}
        label={t('modals.lesson_request_modal.sections.chapter_selection.book_placeholder')}
        drawerTitle={bookLabel}
        sectionTitle={books.length ? bookLabel : undefined}
        options={books}
        optionImageKey="cover_picture_url"
        optionDescriptionKey="description"
        value={book === 'not listed' ? notListed : books.find(({ id }) => id === book?.id)}
        onChange={(chosen) => chooseBook(chosen.book)}
        withSearch={books.length > 0}
        closeOnSelectItem
        foldoutCustomElements={books.length > 0 && notListedButton}
      >
        {books.length === 0 && notListedButton}
      </Dropdown>
      {chapters.length > 0 && (
        <Dropdown
          {...menu}
          label={chapterLabel}
          drawerTitle={chapterLabel}
          options={chapters}
          value={chapter}
          onChange={(chosen) => change({ chapter: chosen, testDate: undefined, slots: [] })}
        />
      )}
      {book === 'not listed' && <BookNotListed form={form} change={change} />}
      {chapter && lessonByChapter === undefined && <Skeleton className="request-skeleton" />}
      {found && (
        <WarningBanner
          icon=""
          classname="found-lesson"
          textContent={
            <>
              <h3>{t('modals.lesson_request_modal.sections.lesson_found.title')}</h3>
              <p>{t('modals.lesson_request_modal.sections.lesson_found.desc')}</p>
              <LessonCard {...describeLesson(found)} cover={found.image_url || found.book?.image_url} onClick={close} />
            </>
          }
        />
      )}
    </>
  );
}
