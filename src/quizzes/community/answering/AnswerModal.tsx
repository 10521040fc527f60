/*
 * Shows the dialog for writing or changing an answer, and keeps what is unfinished as a draft on
 * the device. The store holds what is answered and which answers are being sent, while the text
 * stays with the editor and is read through `useUserText`. One name ties the draft, the sending
 * flag and the editor to the same answer. Sending only dispatches: the reducer closes the dialog
 * on success, and after a failure it stays open with its text.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { getUserDetails } from '../../../accounts/settings/actions.ts';
import { selectUserDetails } from '../../../accounts/settings/selectors.ts';
import { timeAgo } from '../../../core/dates/dates.ts';
import { keepDraft, readDraft } from '../../../core/outbox/drafts.ts';
import { useKeepOnLeaving } from '../../../core/outbox/useKeepOnLeaving.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { WarningBanner } from '../../../ui/cards/WarningBanner.tsx';
import { IconImage } from '../../../ui/kit/base/IconImage.tsx';
import { Modal } from '../../../ui/kit/overlays/modal/Modal.tsx';
import type { QnaAnswerBody } from '../../records.ts';
import { Attachments } from '../../shared/Attachments.tsx';
import { isChanged } from '../text/records.ts';
import { UserWYSIWYG } from '../text/UserWYSIWYG.tsx';
import { useUserText } from '../text/useUserText.ts';
import {
  type Answered,
  clearAnswerState,
  createAnswer,
  setAnswerModal,
  updateAnswer,
  uploadAnswerAttachment,
} from './actions.ts';
import { nameAnswer, selectAnswerDialog } from './reducer.ts';
import './answerModal.css';

/** Answers a question, or changes an answer. */
export default function AnswerModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { open, questionId, data, imageLoading, sending } = useSelector(selectAnswerDialog);
  // A changed answer is named by its own number, a new one by its question: with `data.id` 12 this
  // is "answer 12", without it and with question 5 "answer to question 5". The 0 merely fills in
  // while there is no question.
  const name = nameAnswer({ questionId: questionId ?? 0, answerId: data.id });
  // The draft is read once per mount, so later saves do not change what the editor starts from.
  // `origin` is the same object in every render, which lets `send` add to it without a render.
  const [{ kept, origin }] = useState(() => {
    const draft = readDraft<QnaAnswerBody & { from?: string; sent?: string[] }>(name);
    // A correction counts only while the text that it changes still stands, or one that was sent without a reply.
    const isCurrent = [draft?.from, ...(draft?.sent ?? [])].includes(data.body);
    // A new answer has no body and its draft no `from`, so undefined matches undefined and the
    // draft comes back. Texts sent earlier are carried over, so that they are still recognised
    // after another round.
    return { kept: isCurrent ? draft : undefined, origin: { from: data.body, sent: draft?.sent } };
  });
  const isSending = sending[name];
  const newUser = useSelector(selectUserDetails)?.new_user;
  const { hasText, hasNewPictures, readText, onChange } = useUserText();
  useEffect(() => {
    // The answer can do without the warning, and the page without this dialog.
    if (open) dispatch(getUserDetails('ignore'));
  }, [dispatch, open]);

  const readAnswer = () => {
    const { text: body, attachments: qna_attachments_attributes } = readText();
    return { body, qna_attachments_attributes };
  };
  // Empty or unchanged text is passed on as undefined, so no draft is kept of it. While the answer
  // is being sent nothing is written, and the draft that `send` has stored stays as it was.
  const keep = () => {
    const isKept = hasText && isChanged(readText(), data.body);
    if (open && !isSending) keepDraft(name, isKept ? { ...readAnswer(), ...origin } : undefined);
  };
  useKeepOnLeaving(keep);
  // This changes `open` alone: the question and its data stay in the store until
  // `clearAnswerState` resets them.
  const close = () => {
    keep();
    dispatch(setAnswerModal({ open: false }));
  };
  // The text joins `origin.sent` before `keep`, so that the stored draft knows what was sent. Say
  // "A" is changed to "B" and the reply gets lost: the draft has `from` "A" and `sent` ["B"], and
  // is found again whether the answer now reads "A" or "B".
  const send = () => {
    if (!questionId) return;
    origin.sent = [...(origin.sent ?? []), readAnswer().body];
    keep();
    const answer = { qna_answer: readAnswer() };
    if (data.id) dispatch(updateAnswer({ data: answer, questionId, answerId: data.id }));
    else dispatch(createAnswer({ data: answer, questionId, answerUserId: data.user?.id, newUser }));
  };
  // One warning at most: that for new users goes before the one about pictures.
  const warning = newUser ? 'new_user' : hasNewPictures ? 'attachments' : undefined;
  return (
    <Modal
      className="writing-modal"
      isOpen={open}
      type="scrollable"
      title={t('modals.answer_modal.title')}
      showCancel={false}
      preventOutsideClose
      submitBtnTitle={t('modals.answer_modal.submit_btn_title')}
      submitLoading={isSending}
      disabled={!hasText || imageLoading}
      onSubmitClick={send}
      onClose={close}
      clearState={() => dispatch(clearAnswerState())}
    >
      {warning && <WarningBanner text={t(`modals.answer_modal.warning_${warning}`)} />}
      <AnsweredQuestion {...data} />
      <UserWYSIWYG
        key={name}
        placeholder={t('modals.answer_modal.placeholder')}
        value={kept?.body ?? data.body}
        attachmentsValue={kept?.qna_attachments_attributes}
        inert={isSending}
        uploadImage={(file, receive) => questionId && dispatch(uploadAnswerAttachment(file, questionId, receive))}
        uploadImageLoading={imageLoading}
        onChange={onChange}
      />
    </Modal>
  );
}

function AnsweredQuestion({ subject, user, created_at, contents, qna_attachments }: Answered) {
  // Parts that are missing drop out before joining, so no separator is left over: "Biology"
  // without a grade or date stays "Biology".
  const info = [subject?.name, user?.grade_display, created_at && timeAgo(created_at)];
  return (
    <div className="answered-question">
      <div className="answered-question-info">
        <IconImage url={subject?.icon_url} />
        {info.filter(Boolean).join(' · ')}
      </div>
      {contents && <p>{contents}</p>}
      <Attachments attachments={qna_attachments} />
    </div>
  );
}
