/*
 * Opens a notice a moment after the result page shows, if the exercise in the store says that a
 * first diagnostic has just finished. A timer opens it and reports it as shown in one go.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Modal } from '../../ui/kit/overlays/modal/Modal.tsx';
import { verifiedListsIcon } from '../../ui/pictures/illustrations.ts';
import { setDisclaimerShown } from '../questions/actions.ts';
import { selectQuestionExercise } from '../questions/selectors.ts';

/** The result has been seen by then. */
const delayMs = 800;

/** After the first test of a chapter: the grade is an estimate. It is said once. */
export function DisclaimerModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { first_diagnostic_is_finished: isWanted } = useSelector(selectQuestionExercise);
  const [isOpen, setIsOpen] = useState(false);
  useEffect(() => {
    if (!isWanted) return;
    const timer = setTimeout(() => {
      // Whether it is open is kept here and not read from the store, so the notice stays up when
      // `isWanted` turns false after the dispatch.
      setIsOpen(true);
      dispatch(setDisclaimerShown());
    }, delayMs);
    // Leaving within the delay cancels the timer: the notice is then not reported as shown.
    return () => clearTimeout(timer);
  }, [dispatch, isWanted]);

  const close = () => setIsOpen(false);
  return (
    <Modal
      isOpen={isOpen}
      type="image"
      imgModalUrl={verifiedListsIcon}
      title={t('modals.disclaimer_modal.title')}
      showCancel={false}
      submitBtnTitle={t('modals.disclaimer_modal.submit_btn')}
      onSubmitClick={close}
      onClose={close}
    >
      <p>{t('modals.disclaimer_modal.description')}</p>
    </Modal>
  );
}
