/*
 * Holds the dialog together: it reads the state from the store, works out what the opening page
 * has said already, and passes the form to the parts that edit it. Edits go back into the store
 * through change or setForm, so they can outlive the dialog. The submit button sends the request,
 * goes to a lesson that exists already, or closes the dialog after sending. Times are asked only
 * when a title is known or the chosen chapter has turned out to have no lesson.
 */
import { useDispatch, useSelector } from 'react-redux';
import { navigate } from '../../../core/addresses/navigation.ts';
import { IS_NATIVE } from '../../../core/device/native.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Modal } from '../../../ui/kit/overlays/modal/Modal.tsx';
import { setAiChatModal, toggleLessonRequestModal } from '../../actions.ts';
import { getLessonPath } from '../../shared/paths.ts';
import { Availability } from './Availability.tsx';
import { addLessonRequest, changeLessonRequest, clearInitialState, leaveLessonRequest } from './actions.ts';
import { ChapterChoice } from './ChapterChoice.tsx';
import { ChatHint } from './ChatHint.tsx';
import { RequestSent } from './RequestSent.tsx';
import { nameRequest, selectLessonRequest } from './reducer.ts';
import { buildLessonRequest, canSend, emptyForm, findKnown, type RequestForm } from './requestForm.ts';
import './lessonRequestModal.css';

/** Asks for a lesson about a chapter, or for another time of a lesson. */
export default function LessonRequestModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const dialog = useSelector(selectLessonRequest);
  const { open, stage, callback, lessonByChapter } = dialog;
  const known = findKnown(dialog);
  const filledIn = dialog.form ?? emptyForm;
  // The first subject is shown and sent until the user picks one, but it is not stored by itself:
  // change builds on filledIn, not on form.
  const form: RequestForm = { ...filledIn, subject: filledIn.subject ?? dialog.subjects[0] };
  const setForm = (next: RequestForm) => dispatch(changeLessonRequest(next));
  const change = (next: Partial<RequestForm>) => setForm({ ...filledIn, ...next });

  // The key under which an unsent form is kept, such as 'lesson 7' or 'chapter 40'.
  const name = nameRequest(dialog);
  // Called without a form, as on cancel, it keeps nothing and the dialog starts empty next time.
  const close = (kept?: RequestForm) => {
    // While sending, the store already holds the form under this name in case of an error, and
    // once sent that entry is gone. Leaving at those stages could overwrite the one or bring back
    // the other.
    if (stage === 'editing') dispatch(leaveLessonRequest({ name, form: kept }));
    dispatch(toggleLessonRequestModal({ open: false }));
  };
  // Closed by a slip, it has lost nothing.
  const leave = () => close(dialog.form);
  const askTutor = IS_NATIVE
    ? undefined
    : () => {
        // What was filled in is kept, so the user can come back to it after the chat.
        leave();
        dispatch(setAiChatModal({ open: true }));
      };
  // Both false and undefined become undefined here. form.chapter is checked because
  // lessonByChapter stays in the store when another book is chosen, although the form then has no
  // chapter.
  const found = (!known.title && form.chapter && lessonByChapter) || undefined;
  const isSent = stage === 'sent';
  const submit = () => {
    if (isSent) return close();
    if (!found) {
      // This takes form rather than filledIn, so that the default subject goes along.
      const data = { lesson_request: buildLessonRequest(form, known) };
      return dispatch(addLessonRequest({ data, callback, name }));
    }
    navigate(getLessonPath(found.id, found.title));
    close();
  };
  const submitTitle = isSent
    ? t('modals.lesson_request_modal.sections.request_submitted.close_modal_btn')
    : t(`modals.lesson_request_modal.${found ? 'go_to_lesson_btn' : 'request_lesson_btn'}`);
  return (
    <Modal
      isOpen={open}
      type="scrollable"
      className="lesson-request-modal"
      title={t('modals.lesson_request_modal.title')}
      showCancel={!isSent}
      cancelBtnTitle={t('modals.lesson_request_modal.cancel_btn')}
      onCancelClick={() => close()}
      submitBtnTitle={submitTitle}
      submitLoading={stage === 'sending'}
      disabled={!isSent && !found && !canSend(form)}
      onSubmitClick={submit}
      onClose={leave}
      clearState={() => dispatch(clearInitialState())}
    >
      {isSent ? (
        <RequestSent chapter={form.chapter ?? known.chapter} />
      ) : (
        <>
          <section>
            <h3>
              {known.title
                ? `${t('modals.lesson_request_modal.sections.chapter_known.title')} ${known.title}`
                : t('modals.lesson_request_modal.sections.chapter_selection.title')}
            </h3>
            {askTutor && <ChatHint onAsk={askTutor} />}
            {!known.title && (
              <ChapterChoice
                form={form}
                change={change}
                chooseBook={(book) => setForm({ ...emptyForm, book })}
                found={found}
                close={() => close()}
              />
            )}
          </section>
          {(known.title || (form.chapter && lessonByChapter === false)) && (
            <Availability form={form} change={change} askTutor={askTutor} />
          )}
        </>
      )}
    </Modal>
  );
}
