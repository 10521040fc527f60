/*
 * Shows a banner that opens the lesson request dialog and hands it a callback. The callback puts a
 * changed copy of the chapter back through getChapterDetailsSuccess, which redraws the page with
 * the 'requested' banner. From then on a click opens the dialog without a callback.
 */
import { useDispatch, useStore } from 'react-redux';
import { getChapterName } from '../../../core/text/titles.ts';
import { toggleLessonRequestModal } from '../../../tutoring/actions.ts';
import { LiveLessonBanner } from '../../../tutoring/shared/LiveLessonBanner.tsx';
import type { Chapter } from '../../records.ts';
import { getChapterDetailsSuccess } from '../actions.ts';
import { selectChapter, type WithChapterDetails } from '../reducer.ts';
import { getTutorImage } from './tutorImage.ts';

/** Offers to ask for a lesson about the chapter. */
export function ChapterRequestBanner({ chapter }: { chapter: Chapter }) {
  const dispatch = useDispatch();
  // The callback runs long after this render, so it reads the store at that moment. Spreading the
  // chapter prop instead could bring back old fields.
  const { getState } = useStore<WithChapterDetails>();
  const { id, title, title_number, book_id, user_requested_lesson: isRequested } = chapter;
  const markRequested = () => {
    const shown = selectChapter(getState());
    // The user may have gone on to another chapter.
    if (shown?.id === id) dispatch(getChapterDetailsSuccess({ ...shown, user_requested_lesson: true }));
  };
  const additionalData = { book: { id: book_id }, chapter: { id, title: getChapterName(title, title_number) } };
  return (
    <LiveLessonBanner
      type={isRequested ? 'requested' : 'request'}
      show
      img={getTutorImage(id)}
      onClick={() =>
        dispatch(
          toggleLessonRequestModal({ open: true, additionalData, callback: isRequested ? undefined : markRequested }),
        )
      }
    />
  );
}
