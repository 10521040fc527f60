/*
 * Shows the settings dialog and decides whether its changes can be saved or need a new start. Only
 * the changed keys are kept as state; laid over the engine's configuration they give the edited
 * settings, which the sections show and judgeSettings rates. Both buttons turn those settings into
 * the next run, request it and close the dialog.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Modal } from '../../ui/kit/overlays/modal/Modal.tsx';
import { toggleSettingsModal } from '../actions.ts';
import { type NextRun, restartWithSettings, saveSettings } from '../engine/configurationChanges.ts';
import type { PracticeEngine } from '../engine/practiceEngine.ts';
import type { AllConfiguration } from '../records.ts';
import { selectExercise } from '../run/reducer.ts';
import { judgeSettings } from './judgeSettings.ts';
import { requestNextRun } from './requestNextRun.ts';
import { SettingsSection } from './SettingsSection.tsx';
import './exerciseSettings.css';

interface ExerciseSettingsModalProps {
  isOpen: boolean;
  questionQueue: PracticeEngine;
  /** Focuses the answer field, if there is one. */
  focusAnswer: () => void;
}

/** All settings of the run. Changes are kept here until they are saved; closing the dialog drops them. */
export default function ExerciseSettingsModal({ isOpen, questionQueue, focusAnswer }: ExerciseSettingsModalProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // Until the store holds a configuration the dialog has no sections.
  const { id, configuration = [] } = useSelector(selectExercise);
  const [changes, setChanges] = useState<Partial<AllConfiguration>>({});
  // Worked out on each render: with 2 rounds saved and a change to 3, this holds 3 and leaves the
  // other settings as saved. Without changes it equals the saved configuration.
  const edited = { ...questionQueue.config.getAllConfiguration(), ...changes };
  const { canApply, needRestart, hasTooFewSteps } = judgeSettings(questionQueue, edited);
  useFocusAfterwards(isOpen, focusAnswer);

  const close = () => dispatch(toggleSettingsModal({ open: false }));
  // Closes right after the dispatch and does not wait for the server.
  const apply = (next: NextRun) => {
    dispatch(requestNextRun(next, id));
    close();
  };
  // The cancel button of the modal serves as the restart button here, and closing goes through
  // onClose. Restarting is offered even when nothing has changed, under another label; saving
  // disappears as soon as a change needs a restart.
  return (
    <Modal
      type="scrollable"
      className="exercise-settings-modal"
      title={t('modals.exercise_setting_modal.title')}
      isOpen={isOpen}
      onClose={close}
      clearState={() => setChanges({})}
      showSubmit={!needRestart}
      submitBtnTitle={t('general.save')}
      disabled={!canApply}
      onSubmitClick={() => apply(saveSettings(questionQueue, edited))}
      cancelBtnIcon="icon-replay"
      cancelBtnTitle={
        canApply ? t('modals.exercise_setting_modal.cancel_btn_dirty') : t('modals.exercise_setting_modal.cancel_btn')
      }
      onCancelClick={() => apply(restartWithSettings(questionQueue, edited))}
    >
      {configuration.map((section) => (
        <SettingsSection
          key={section.key}
          section={section}
          edited={edited}
          hasTooFewSteps={hasTooFewSteps}
          onChange={(change) => setChanges({ ...changes, ...change })}
        />
      ))}
    </Modal>
  );
}

/** Runs after the dialog has returned the focus to the button that opened it. */
function useFocusAfterwards(isOpen: boolean, focusAnswer: () => void) {
  // Always calls the latest focusAnswer without making it a dependency. As a dependency, a new
  // function on a render would run the cleanup and pull the focus out of the open dialog.
  const focus = useEffectEvent(focusAnswer);
  useEffect(() => {
    // The cleanup does the work: it runs when isOpen turns false, or when the component goes away
    // while open. A dialog that was never open moves no focus.
    if (isOpen) return () => focus();
  }, [isOpen]);
}
