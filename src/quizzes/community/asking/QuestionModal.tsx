/*
 * Shows the dialog in which a question is asked or changed, with its subject, topic and pictures,
 * and keeps unfinished work as a draft. `readKept` decides at mount which draft fits the dialog;
 * the editor and `useQuestionSubject` start from it. Closing, leaving and sending all go through
 * `keep`, which writes the current state back under the question's name. Submitting dispatches a
 * create or an update request, depending on whether the question has an id.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { getUserDetails } from '../../../accounts/settings/actions.ts';
import { selectUserDetails } from '../../../accounts/settings/selectors.ts';
import { keepDraft } from '../../../core/outbox/drafts.ts';
import { useKeepOnLeaving } from '../../../core/outbox/useKeepOnLeaving.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { WarningBanner } from '../../../ui/cards/WarningBanner.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { Skeleton } from '../../../ui/kit/base/Skeleton.tsx';
import { Modal } from '../../../ui/kit/overlays/modal/Modal.tsx';
import { setQuestionModal } from '../../actions.ts';
import { isChanged } from '../text/records.ts';
import { UserWYSIWYG } from '../text/UserWYSIWYG.tsx';
import { useUserText } from '../text/useUserText.ts';
import {
  clearQuestionState,
  createQuestionRequest,
  getAvailableSubjects,
  updateQuestionRequest,
  uploadQuestionAttachment,
} from './actions.ts';
import { readKept } from './readKept.ts';
import { nameQuestion, selectQuestionDialog } from './reducer.ts';
import { SubjectFields } from './SubjectFields.tsx';
import { useQuestionSubject } from './useQuestionSubject.ts';
import './questionModal.css';

/** Asks the community a question, or changes one. What has not arrived of it is still there. */
export default function QuestionModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const dialog = useSelector(selectQuestionDialog);
  const { open, loadingUser, imageLoading, question, sending } = dialog;
  const name = nameQuestion(question?.id);
  // Read once per mount. `origin` goes back into each draft that is written, and `send` changes it
  // in place, so it has to remain the same object between renders.
  const [{ kept, origin }] = useState(() => readKept(dialog));
  const isSending = sending[name];
  const user = useSelector(selectUserDetails);
  const { new_user, has_too_many_unapproved_questions: isBlocked } = user ?? {};
  const { hasText, hasNewPictures, readText, onChange } = useUserText();
  const subject = useQuestionSubject(kept);
  const [quickAnswer, setNeedsQuickAnswer] = useState<boolean>();
  // Undefined until the user touches the toggle, and until then the draft's choice counts.
  // Switching it off gives false, which `??` lets stand over a true in the draft.
  const needsQuickAnswer = quickAnswer ?? kept?.needs_quick_answer;
  useEffect(() => {
    if (!open) return;
    dispatch(getAvailableSubjects());
    // The question can do without the warnings, and the page without this dialog.
    dispatch(getUserDetails('ignore'));
  }, [dispatch, open]);

  // Serves both the draft and the request, so the two have the same fields. The subject is left to
  // the callers: a draft may go without one, a request may not.
  const readQuestion = () => {
    const { text, attachments } = readText();
    return {
      contents: text.trim(),
      topic_id: subject.topicId,
      needs_quick_answer: needsQuickAnswer,
      qna_attachments_attributes: attachments,
    };
  };
  // The editor waits only for the first load of the user, as the answer decides whether it may
  // show at all. With a user already in the store, loading again does not hide it.
  const isWaiting = loadingUser && !user;
  /** On a phone, one swipe too many closes the dialog, and the camera can close the page. */
  const keep = () => {
    // What was kept stays so while its field does not show.
    if (!open || isSending || (!hasText && (isBlocked || isWaiting))) return;
    // Another subject or topic is reason enough to keep a draft, but not without text. The quick
    // answer toggle alone does not count as a change.
    const isKept = hasText && (subject.isOther || isChanged(readText(), question?.contents));
    // While no subject is set in the form, the one in the draft is written back instead of being
    // wiped.
    const subject_id = subject.subjectId ?? kept?.subject_id;
    keepDraft(name, isKept ? { ...readQuestion(), subject_id, ...origin } : undefined);
  };
  useKeepOnLeaving(keep);
  const close = () => {
    keep();
    dispatch(setQuestionModal({ open: false }));
  };
  // As the stored draft must contain the text in `sent`, `keep` comes after the addition and
  // before the request. If the reply is lost, `readKept` can then recognise a question that
  // already shows the sent text. The trimmed contents are recorded, exactly as they are sent.
  const send = () => {
    if (!subject.subjectId) return;
    origin.sent = [...(origin.sent ?? []), readQuestion().contents];
    keep();
    const qna_question = { ...readQuestion(), subject_id: subject.subjectId };
    if (question?.id) dispatch(updateQuestionRequest({ qna_question }, question.id));
    else dispatch(createQuestionRequest({ qna_question }, new_user));
  };
  // The most restrictive case comes first. A user with too many unapproved questions sees just
  // this warning: editor and subject fields are left out, and submitting is disabled.
  const warning = isBlocked
    ? 'need_approve_from_tutor'
    : new_user
      ? 'new_user'
      : hasNewPictures
        ? 'attachments'
        : undefined;
  // `key` gives each question an editor of its own, so text never moves from one to the next.
  // Submitting also waits for a running picture upload, as the text would otherwise go without
  // that picture. What was kept goes before the question's own text and pictures.
  return (
    <Modal
      isOpen={open}
      type="scrollable"
      className="writing-modal question-modal"
      title={t('modals.question_modal.title')}
      showCancel={false}
      preventOutsideClose
      submitBtnTitle={t('modals.question_modal.submit_btn_title')}
      submitLoading={isSending}
      disabled={!hasText || !subject.subjectId || isBlocked || imageLoading}
      toggleAction={
        subject.hasQuickAnswers
          ? {
              title: t('modals.question_modal.quick_answer_title'),
              checked: Boolean(needsQuickAnswer),
              onChange: setNeedsQuickAnswer,
            }
          : undefined
      }
      onSubmitClick={send}
      onClose={close}
      clearState={() => dispatch(clearQuestionState())}
    >
      {warning && (
        <WarningBanner
          text={t(`modals.question_modal.warning_${warning}`)}
          classname={joinClasses(isBlocked && 'no-content')}
        />
      )}
      {!isBlocked && (
        <>
          {isWaiting ? (
            <Skeleton className="question-text-skeleton" />
          ) : (
            <UserWYSIWYG
              key={name}
              placeholder={t('modals.question_modal.placeholder')}
              value={kept?.contents ?? question?.contents}
              attachmentsValue={kept?.qna_attachments_attributes ?? question?.qna_attachments}
              inert={isSending}
              uploadImage={(file, receive) => dispatch(uploadQuestionAttachment(file, receive))}
              uploadImageLoading={imageLoading}
              onChange={onChange}
            />
          )}
          <SubjectFields {...subject} />
        </>
      )}
    </Modal>
  );
}
