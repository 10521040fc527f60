/*
 * Wraps the answer editor in a dialog and hands its result to the field that opened it.
 * `QuizAnswers` reports a whole record when it opens and after every change; the latest one waits
 * in `answer` until the author submits. The callback and the blank to edit come from the store.
 */
import { nanoid } from '@reduxjs/toolkit';
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Modal } from '../../../ui/kit/overlays/modal/Modal.tsx';
import type { InlineAnswerData } from '../../../ui/richText/pageContent/documentFormat.ts';
import { QuizAnswers } from '../answers/QuizAnswers.tsx';
import { handleAddAnswerModal } from './actions.ts';
import type { DialogSlices } from './reducers.ts';

/** Makes or edits a blank of a text. */
export default function AddWYSIWYGAnswerModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { open, addEmbedBlock, answerData } = useSelector((state: DialogSlices) => state.addWysiwygAnswerModalReducer);
  // Empty until the editor's first report, so the submit button starts disabled.
  const [answer, setAnswer] = useState<Partial<InlineAnswerData>>({});
  const isEditing = Boolean(answerData);

  // Changes `open` alone. The title and button texts depend on `answerData`, which is emptied
  // separately through `clearState`.
  const close = () => dispatch(handleAddAnswerModal({ open: false }));
  const submit = () => {
    // An edited blank keeps its id, because the editor copies the fields it does not know into
    // each report. A blank without one gets a new id of ten characters.
    const data = { ...answer, id: answer.id ?? nanoid(10) } as InlineAnswerData;
    addEmbedBlock?.({ kind: 'answer', data, old: isEditing });
    close();
  };
  return (
    <Modal
      isOpen={open}
      type="scrollable"
      className="add-wysiwyg-answer-modal"
      title={t(isEditing ? 'modals.add_wysiwyg_answer_modal.title_edit' : 'modals.add_wysiwyg_answer_modal.title')}
      cancelBtnTitle={t('modals.default_cancel_btn_title')}
      submitBtnTitle={t(isEditing ? 'general.save' : 'general.add')}
      disabled={!answer.answer?.trim()}
      onClose={close}
      onCancelClick={close}
      onSubmitClick={submit}
      clearState={() => dispatch(handleAddAnswerModal({ answerData: null }))}
    >
      <QuizAnswers
        answerData={answerData}
        setAnswers={(_questionId, edited) => setAnswer(edited)}
        multipleInTwoLines
        staticToolbar
        withHint
        showAdditionalField
        showTitles
        focusOnMount
      />
    </Modal>
  );
}
