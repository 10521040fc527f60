/*
 * Shows one picture in a dialog whose state lies in the list editor's slice. Both ways out
 * dispatch `setImageOverviewModal` and differ in what they pass: cancelling or closing keeps the
 * image, while the submit button empties the dialog and names the row in `deletedItemId`.
 */
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Modal } from '../../ui/kit/overlays/modal/Modal.tsx';
import { setImageOverviewModal } from '../editor/actions.ts';
import type { WithCreateList } from '../editor/reducer.ts';
import { selectCreateList } from '../editor/reducer.ts';
import './imageOverview.css';

/** Shows the picture of a pair, and removes it. */
export default function ImageOverview() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // `itemId` is the row that the picture belongs to; it is read here only to be passed on when the
  // picture is removed.
  const { open, itemId, image } = useSelector((state: WithCreateList) => selectCreateList(state).imageOverviewModal);
  // The picture stays until the dialog has faded away.
  const close = () => dispatch(setImageOverviewModal({ modalStatus: false, image }));
  return (
    <Modal
      isOpen={open}
      title={t('modals.image_overview.title')}
      submitBtnTitle={t('modals.image_overview.submit_btn')}
      submitBtnIcon="trash-can"
      submitBtnColor="red"
      onSubmitClick={() =>
        dispatch(setImageOverviewModal({ modalStatus: false, itemId: null, image: null, deletedItemId: itemId }))
      }
      cancelBtnTitle={t('modals.default_cancel_btn_title')}
      onCancelClick={close}
      onClose={close}
    >
      {image && <img className="image-overview" src={image} alt="" />}
    </Modal>
  );
}
