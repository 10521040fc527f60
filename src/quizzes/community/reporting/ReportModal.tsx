/*
 * Asks for the reasons of the reported kind when the dialog opens, lists them as radio buttons and
 * sends the chosen one with the id of the item. What is reported and the reasons come from the
 * store; only the choice is local. After a successful report the watcher closes the dialog, not
 * this component.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { SkeletonList } from '../../../ui/kit/base/SkeletonList.tsx';
import { Checkbox } from '../../../ui/kit/display/Checkbox.tsx';
import { Modal } from '../../../ui/kit/overlays/modal/Modal.tsx';
import { getReportOptionsRequest, sendReportRequest, toggleReportModal } from './actions.ts';
import { selectReportDialog } from './reducer.ts';
import './reportModal.css';

/** Reports a question or answer, for one of the reasons that there are for its kind. */
export default function ReportModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { open, reportType, reportItemId, reportOptions, loading } = useSelector(selectReportDialog);
  const [reasonId, setReasonId] = useState<number>();
  useEffect(() => {
    // The kind is an empty string until something is reported, and there are no reasons to ask for
    // then.
    if (open && reportType) dispatch(getReportOptionsRequest({ reportType }));
  }, [dispatch, open, reportType]);

  // The reducer keeps the kind and the reasons on closing, so title and list stay filled until the
  // next opening clears them.
  const close = () => dispatch(toggleReportModal({ open: false }));
  const send = () => {
    if (!reportItemId || !reasonId) return;
    // For answer 12 and reason 3 this gives `qna_answer_id: 12` and
    // `qna_answer_flagging_reason_id: 3`.
    const ids = { [`qna_${reportType}_id`]: reportItemId, [`qna_${reportType}_flagging_reason_id`]: reasonId };
    dispatch(sendReportRequest(ids));
  };
  return (
    <Modal
      isOpen={open}
      className="report-modal"
      title={reportType && t(`modals.report_modal.${reportType}.title`)}
      showCancel={false}
      submitBtnTitle={t('modals.report_modal.submit_btn')}
      submitLoading={loading}
      disabled={!reasonId}
      onSubmitClick={send}
      onClose={close}
    >
      {reportOptions.length === 0 && <SkeletonList count={4} />}
      {reportOptions.map(({ id, reason }) => (
        <Checkbox
          key={id}
          type="radio"
          name="reportOption"
          text={reason}
          checked={id === reasonId}
          onChange={() => setReasonId(id)}
        />
      ))}
    </Modal>
  );
}
