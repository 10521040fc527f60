/*
 * Shows one dialog for two explanations: `type` in the slice selects colour, picture and texts.
 * Opening and closing both go through `toggleStreaksModal`.
 */
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { Modal } from '../../ui/kit/overlays/modal/Modal.tsx';
import { flameIcon, freezeIcon } from '../../ui/pictures/illustrations.ts';
import { toggleStreaksModal } from '../actions.ts';
import { selectStreaksModal } from './reducer.ts';
import './streaksModal.css';

/** Explains how a streak or a freeze works. */
export default function StreaksModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { open, type } = useSelector(selectStreaksModal);
  // The type is empty only until the first opening. After closing it is kept, so the dialog is
  // still rendered with `isOpen` false and can fade out.
  if (!type) return null;
  // Names no `type`, as an empty one would remove the dialog at once.
  const close = () => dispatch(toggleStreaksModal({ open: false }));
  return (
    <Modal
      type="image"
      className={joinClasses('streaks-modal', type === 'streak' ? 'yellow' : 'blue')}
      isOpen={open}
      imgModalUrl={type === 'streak' ? flameIcon : freezeIcon}
      title={t('modals.streaks_modal.title', { context: type })}
      showCancel={false}
      submitBtnTitle={t('modals.streaks_modal.btn')}
      onSubmitClick={close}
      onClose={close}
    >
      <p className="desc">{t('modals.streaks_modal.description', { context: type })}</p>
    </Modal>
  );
}
