/*
 * Shows the steps of making a song in a modal that is opened and closed through the store.
 * StudySongBanner opens it, and so does GenerateSongOption when fewer than two words are selected.
 */
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Modal } from '../../ui/kit/overlays/modal/Modal.tsx';
import { songWritingIcon } from '../../ui/pictures/illustrations.ts';
import { toggleStudySongModal } from './actions.ts';
import type { WithSongModal } from './reducer.ts';
import './studySongModal.css';

/**
 * Ends of translation keys, in the order of the list; `as const` keeps them literal types.
 */
const steps = ['first', 'second', 'third'] as const;

/** Explains how a song is made. */
export default function StudySongModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isOpen = useSelector((state: WithSongModal) => state.studySongModalReducer.open);
  // Serves both the button and the closing of the modal: submitting makes no song.
  const close = () => dispatch(toggleStudySongModal(false));
  return (
    <Modal
      type="image"
      className="study-song-modal"
      isOpen={isOpen}
      imgModalUrl={songWritingIcon}
      title={t('modals.study_song_modal.title')}
      showCancel={false}
      submitBtnTitle={t('modals.study_song_modal.action_btn_title')}
      onSubmitClick={close}
      onClose={close}
    >
      <p>{t('modals.study_song_modal.description')}</p>
      <ol>
        {steps.map((step) => (
          <li key={step}>{t(`modals.study_song_modal.steps.${step}`)}</li>
        ))}
      </ol>
    </Modal>
  );
}
