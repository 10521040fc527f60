/*
 * Lets the user choose paragraphs, a short or full test and a target grade, and turns these into
 * one `createExercise` action. State holds only the chosen ids; the chosen paragraphs, the
 * estimated time and whether the button works are derived from them on each render. A change of
 * `items` or `retest` brings back the default selection, and the modal's `clearState` resets the
 * grade and the short test too.
 */
import { useEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { formatDurationMinutes } from '../../core/dates/durations.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Icon } from '../../ui/kit/base/Icon.tsx';
import { useOnChange } from '../../ui/kit/base/useOnChange.ts';
import { Checkbox } from '../../ui/kit/display/Checkbox.tsx';
import { RangeSlider } from '../../ui/kit/display/RangeSlider.tsx';
import { Modal } from '../../ui/kit/overlays/modal/Modal.tsx';
import { pointerTestIcon } from '../../ui/pictures/illustrations.ts';
import { createExercise } from '../questions/actions.ts';
import type { NewExercise } from '../questions/records.ts';
import type { Paragraph } from '../records.ts';
import { estimateSeconds, getDefaultSelection, getOfferedParagraphs } from './selection.ts';
import './startTestModal.css';

export interface StartTestModalProps {
  open: boolean;
  setIsTestModalOpen: (isOpen: boolean) => void;
  chapterTitle?: string;
  /** What can be tested; an exam has nothing to choose. */
  items?: readonly Paragraph[];
  /** After a test: only what needs more work is chosen at first. */
  retest?: boolean;
  /** The paused test that starts again. */
  restartTestId?: number;
  /** What is started, in place of chosen paragraphs. */
  requestData?: NewExercise['exercise'];
  /** Where the paragraphs tell no duration. */
  estimateTimeInSeconds?: number;
  title?: string;
  description?: string;
  submitBtnTitle?: string;
  hideQuickTest?: boolean;
}

const DEFAULT_TARGET_GRADE = 7;
/**
 * One shared array: a default written as `[]` would be a new one on each render, which
 * `useOnChange` could take for a change of `items` and so reset the selection.
 */
const nothing: readonly Paragraph[] = [];

/** Starts a chapter's test or an exam, for the grade that the learner wants to reach. */
export function StartTestModal(props: StartTestModalProps) {
  const { open, setIsTestModalOpen, items = nothing, retest = false, restartTestId, requestData } = props;
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const offered = getOfferedParagraphs(items);
  const [selection, setSelection] = useState(() => getDefaultSelection(items, retest));
  const [isShort, setIsShort] = useState(false);
  const [targetGrade, setTargetGrade] = useState(DEFAULT_TARGET_GRADE);
  // Stays true until the action's `callback` runs; until then `submit` returns at once.
  const [isSubmitting, setIsSubmitting] = useState(false);
  // A ref, since `isAwaited` may be called long after the press, when the `open` that `submit` saw
  // is out of date.
  const isOpen = useRef(open);
  useEffect(() => void (isOpen.current = open), [open]);
  const resetSelection = () => setSelection(getDefaultSelection(items, retest));
  useOnChange(items, resetSelection);
  useOnChange(retest, resetSelection);

  // Filters the offered paragraphs instead of reading the set, so the ids are sent in the order of
  // the items, not in that of ticking.
  const chosen = offered.filter(({ id }) => selection.has(id));
  // Where nothing is offered, as for an exam, nothing can be missing, and the button stays
  // enabled.
  const isNoneChosen = offered.length > 0 && chosen.length === 0;
  // Chosen paragraphs of 600 and 900 seconds give 1500. A sum of 0, from missing estimates or an
  // empty choice, falls back to the given estimate, and without that to 0.
  const seconds = estimateSeconds(chosen, isShort) || (props.estimateTimeInSeconds ?? 0);
  const toggle = (id: number) => {
    const next = new Set(selection);
    // `delete` returns false for an id that was not in the set, and only then is it added. From 4
    // and 7, toggling 7 leaves 4; toggling it again restores both.
    if (!next.delete(id)) next.add(id);
    setSelection(next);
    // The switch for a short test is disabled while nothing is chosen, so it is turned off here
    // rather than left on out of reach.
    if (!next.size) setIsShort(false);
  };
  const submit = () => {
    if (isSubmitting) return;
    setIsSubmitting(true);
    // The dialog's length and grade are spread after `requestData` and win over fields of the same
    // name in it. The stage is added only to a new test of chosen paragraphs, not to a restart or
    // to given data.
    const exercise = {
      ...(requestData ?? { paragraph_ids: chosen.map(({ id }) => String(id)) }),
      is_short: isShort,
      target_grade: targetGrade,
      ...(!restartTestId && !requestData && { stage: 'diagnostic' as const }),
    };
    dispatch(
      createExercise({
        createData: { exercise },
        restartId: restartTestId,
        isAwaited: () => isOpen.current,
        callback: () => setIsSubmitting(false),
      }),
    );
  };
  const reset = () => {
    resetSelection();
    setIsShort(false);
    setTargetGrade(DEFAULT_TARGET_GRADE);
  };
  return (
    <Modal
      isOpen={open}
      className="start-test-modal"
      type="scrollable"
      expandedHeader
      headerImg={pointerTestIcon}
      title={props.title ?? t('modals.start_test_modal.title')}
      subtitle={props.chapterTitle}
      headerDesc={props.description ?? t('modals.start_test_modal.description')}
      showCancel={false}
      submitBtnTitle={props.submitBtnTitle ?? t('modals.start_test_modal.submit_btn')}
      submitBtnIcon="test"
      submitBtnLabel={isNoneChosen ? undefined : formatDurationMinutes(seconds)}
      submitLoading={isSubmitting}
      disabled={isNoneChosen}
      toggleAction={
        props.hideQuickTest
          ? undefined
          : {
              checked: isShort,
              title: t('modals.start_test_modal.toggle_btn'),
              disabled: isNoneChosen,
              onChange: setIsShort,
            }
      }
      onSubmitClick={submit}
      onClose={() => setIsTestModalOpen(false)}
      clearState={reset}
    >
      <div className="content">
        {retest && (
          <p className="retest-hint">
            <Icon name="lightbulb-on" />
            {t('modals.start_test_modal.info')}
          </p>
        )}
        {offered.map(({ id, title, title_number }) => (
          <div key={id} className="selection-field">
            <Checkbox
              text={[title_number, title].filter(Boolean).join(' ').trim()}
              checked={selection.has(id)}
              onChange={() => toggle(id)}
            />
          </div>
        ))}
        <RangeSlider
          label={t('modals.start_test_modal.range')}
          minValue={5.5}
          maxValue={10}
          step={0.5}
          value={targetGrade}
          onChange={setTargetGrade}
        />
      </div>
    </Modal>
  );
}
