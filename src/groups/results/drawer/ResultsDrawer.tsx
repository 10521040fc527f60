/*
 * Shows the results of the current record in a modal and steps through the other records of the
 * page. The open flag, the list, the current record and its period live in the Redux store, so
 * stepping, closing and choosing a period are all dispatched changes. Whether the record is an
 * item or a member decides which panel is drawn. The menu of periods reports its state back here,
 * because an open or just closed menu holds up closing, and an open one also switches off the
 * arrow keys.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { DEVICE_INFO } from '../../../core/device/platform.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Modal } from '../../../ui/kit/overlays/modal/Modal.tsx';
import type { ResultRange } from '../../details/actions.ts';
import { clearResultsModalData, setResultsModal } from '../actions.ts';
import { RecordName } from '../RecordName.tsx';
import { selectResultsDialog } from '../reducer.ts';
import { isItem, recordKey } from '../resultRecord.ts';
import { ExerciseResultsPanel } from './ExerciseResultsPanel.tsx';
import { MemberActivityPanel } from './MemberActivityPanel.tsx';
import './resultsDrawer.css';

/**
 * For this many milliseconds after the menu has closed, a request to close the drawer is still
 * ignored.
 */
const menuFadesMs = 200;

interface ResultsDrawerProps {
  /** Changes the period of the page, too. */
  handleFilterRange?: (period: ResultRange) => void;
}

/** The results of one item or member after the other: buttons and arrow keys lead through those of the page. */
export function ResultsDrawer({ handleFilterRange }: ResultsDrawerProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { open, list, currentItem, componentData } = useSelector(selectResultsDialog);
  const { groupId = '', filterRange = 'all' } = componentData;
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  // A ref and not state, since the time is read when the drawer is asked to close and need not
  // cause a render.
  const menuClosedAt = useRef(0);

  const key = currentItem && recordKey(currentItem);
  // Records are compared by key and not by identity, so the place is found even when the list
  // holds other objects for the same records. It is -1 when the current record is not in the list.
  const place = list.findIndex((record) => recordKey(record) === key);
  // Beyond either end the lookup gives undefined and nothing is dispatched. The arrow keys depend
  // on this check, as they do not pass through the disabled buttons. In a list of 3, a step of 1
  // from place 2 looks up index 3 and stays put.
  const step = (by: 1 | -1) => {
    const next = list[place + by];
    if (next) dispatch(setResultsModal({ currentItem: next }));
  };
  useArrowKeys(open && !isMenuOpen, step);
  useStillPage(open);
  // Back leaves the page with the drawer open.
  useEffect(() => () => void dispatch(clearResultsModalData()), [dispatch]);

  // Noting the time covers a press that closes the menu first and reaches the drawer after that,
  // when isMenuOpen may already be false.
  const reportMenu = (isClosed: boolean) => {
    if (isClosed) menuClosedAt.current = Date.now();
    setIsMenuOpen(!isClosed);
  };
  // The press that closes the menu of periods leaves the drawer open, wherever it lands.
  const close = () => {
    // With the menu closed at 1000 ms, a press at 1150 ms leaves the drawer open and one at 1300
    // ms closes it. Closing changes the open flag alone; the data is cleared separately, through
    // clearState or when the drawer is unmounted.
    if (!isMenuOpen && Date.now() - menuClosedAt.current > menuFadesMs) dispatch(setResultsModal({ open: false }));
  };
  // Tells the page first, if it listens, and then the dialog. The spread keeps the group id and
  // the other fields beside the new period.
  const choosePeriod = (period: ResultRange) => {
    handleFilterRange?.(period);
    dispatch(setResultsModal({ componentData: { ...componentData, filterRange: period } }));
  };
  return (
    <Modal
      type="scrollable"
      className="results-modal"
      isOpen={open}
      showCancel={false}
      showSubmit={false}
      customHeader={
        currentItem && (
          <h2 className="results-modal-title">
            <RecordName record={currentItem} />
          </h2>
        )
      }
      onClose={close}
      clearState={() => dispatch(clearResultsModalData())}
    >
      {/* Each record begins anew, with its first tab. */}
      {currentItem &&
        (isItem(currentItem) ? (
          <ExerciseResultsPanel key={key} card={currentItem} groupId={groupId} />
        ) : (
          <MemberActivityPanel
            key={key}
            member={currentItem}
            groupId={groupId}
            filterRange={filterRange}
            handleFilterRange={choosePeriod}
            setCanClose={reportMenu}
          />
        ))}
      {list.length > 0 && (
        <div className="results-nav">
          <Button
            type="icon-link"
            btnType="button"
            className="nav-btn prev"
            iconName="chevron-left"
            aria-label={t('modals.onboarding.previousBtnTitle')}
            tabIndex={0}
            disabled={place <= 0}
            onClick={() => step(-1)}
          />
          <Button
            type="icon-link"
            btnType="button"
            className="nav-btn next"
            iconName="chevron-right"
            aria-label={t('modals.onboarding.nextBtnTitle')}
            tabIndex={0}
            disabled={place === list.length - 1}
            onClick={() => step(1)}
          />
        </div>
      )}
    </Modal>
  );
}

/** Left and right; a key that is held down steps once. */
function useArrowKeys(isActive: boolean, step: (by: 1 | -1) => void) {
  // The effect event sees the step of the latest render, so the listener below need not be
  // replaced each time the current record changes.
  const react = useEffectEvent(({ key, repeat }: KeyboardEvent) => {
    if (repeat) return;
    if (key === 'ArrowLeft') step(-1);
    if (key === 'ArrowRight') step(1);
  });
  // Listens on the document while active, so the focus may be anywhere in the page. The cleanup
  // takes away the same function that was added, which removeEventListener needs to find it.
  useEffect(() => {
    if (!isActive) return;
    const listen = (event: KeyboardEvent) => react(event);
    document.addEventListener('keydown', listen);
    return () => document.removeEventListener('keydown', listen);
  }, [isActive]);
}

/** On an iPhone the page behind would scroll along. */
function useStillPage(isOpen: boolean) {
  useEffect(() => {
    // Without the early return the class would also be set on other devices or with the drawer
    // closed. The cleanup removes it on closing and on unmounting, so the page can scroll again.
    if (!isOpen || DEVICE_INFO.type !== 'ios') return;
    const { classList } = document.documentElement;
    classList.add('overflow-hidden');
    return () => classList.remove('overflow-hidden');
  }, [isOpen]);
}
