/*
 * The dialog for a book that the search does not offer, with a tab for each way on. The active tab
 * decides both the content and what the main button does. The request tab works on a form whose
 * values outlive the dialog, and the tabs depend on whether the subject has topics. Opening and
 * closing go through the store, so other parts of the page can open it.
 */
import { type ReactNode, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { navigate } from '../../core/addresses/navigation.ts';
import { BRAND_NAME } from '../../core/settings.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Form } from '../../ui/forms/Form.tsx';
import { Modal, type ModalProps } from '../../ui/kit/overlays/modal/Modal.tsx';
import { createListIcon, practicePerTopicIcon } from '../../ui/pictures/illustrations.ts';
import type { Subject } from '../records.ts';
import { getSubjectTopicsPath } from '../shared/paths.ts';
import { selectBookValidate } from '../shared/validation.ts';
import { SELECT_BOOK_MODAL_FORM, toggleSelectBookModal } from './actions.ts';
import { BookRequestFields } from './BookRequestFields.tsx';
import { selectSelectBook } from './reducer.ts';
import { useBookRequest } from './useBookRequest.ts';

type Tab = 'subjects' | 'to_request' | 'create_list';
const shortTabs: Tab[] = ['to_request', 'create_list'];
const allTabs: Tab[] = ['subjects', ...shortTabs];

/** For a user whose book is not there: asks for it, or leads to the topics or to a set of one's own. */
export function SelectBookModal({ subject }: { subject?: Subject }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { selectBookModal, selectBookModalInfo, setBookLoading } = useSelector(selectSelectBook);
  // Held outside the Modal, so the dialog opens again on the tab where it was closed.
  const [activeIndex, setActiveIndex] = useState(0);
  // A menu of the form takes the presses that would close the dialog.
  const [mayClose, setMayClose] = useState(true);
  // One send serves the button, the Enter key in the name field and the submit of the form.
  const { isComplete, send } = useBookRequest();

  // Until the subject has loaded the short list applies. The index is a position and not a name: 0
  // is the request tab in the short list but the topics tab in the full one.
  const tabs = subject?.has_topics ? allTabs : shortTabs;
  // Index 2 exists only in the full list. Should the list become the short one, the request tab
  // stands in.
  const tab = tabs[activeIndex] ?? 'to_request';
  // Undefined while a menu is open, which takes the handler away from the cancel button and from
  // closing alike.
  const close = mayClose ? () => dispatch(toggleSelectBookModal(false)) : undefined;
  // Typed by Tab, so a new tab needs an entry. The entry of the active tab is spread onto the
  // Modal last and would win over props of the same name. Only the request can be disabled or show
  // as loading.
  const onward: Record<Tab, ModalProps> = {
    subjects: {
      submitBtnTitle: t('modals.select_book_modal.submit_btn_go_to_topics'),
      // Does nothing without a subject, though this tab is only listed once there is one.
      onSubmitClick: () => subject && navigate(getSubjectTopicsPath(subject.id, subject.name)),
    },
    to_request: {
      submitBtnTitle: t('modals.select_book_modal.submit_btn'),
      submitLoading: setBookLoading,
      disabled: !isComplete,
      onSubmitClick: send,
    },
    create_list: {
      submitBtnTitle: t('modals.select_book_modal.submit_btn_create_list'),
      submitBtnIcon: 'icon-add',
      // SelectBook looks for this same path as the previous location when it works out the way
      // back, so the two must change together.
      onSubmitClick: () => navigate('/create-list'),
    },
  };
  return (
    // Around the dialog, which forgets its content when it closes: what was filled in is there when it opens again.
    <Form name={SELECT_BOOK_MODAL_FORM} initial={selectBookModalInfo} validate={selectBookValidate} onSubmit={send}>
      <Modal
        isOpen={selectBookModal.open}
        className="select-book-modal"
        title={t('modals.select_book_modal.title')}
        menuItems={tabs.map((name, index) => ({ title: t(`modals.select_book_modal.tabs.${name}`), index }))}
        activeTabIndex={activeIndex}
        setActiveTabIndex={setActiveIndex}
        cancelBtnTitle={t('modals.select_book_modal.cancel_btn')}
        onCancelClick={close}
        onClose={close}
        {...onward[tab]}
      >
        {tab === 'to_request' && <BookRequestFields onEnter={send} onMenuStatus={setMayClose} />}
        {tab === 'subjects' && (
          <Advice image={practicePerTopicIcon}>
            {t('modals.select_book_modal.description_for_subjects', { brandName: BRAND_NAME })}
          </Advice>
        )}
        {tab === 'create_list' && (
          <Advice image={createListIcon}>
            {t('modals.select_book_modal.description_for_create_list', { brandName: BRAND_NAME })}
          </Advice>
        )}
      </Modal>
    </Form>
  );
}

/**
 * The picture only decorates the text; its empty alt makes screen readers pass over it.
 */
const Advice = ({ image, children }: { image: string; children: ReactNode }) => (
  <div className="book-advice">
    <p>{children}</p>
    <img src={image} alt="" />
  </div>
);
