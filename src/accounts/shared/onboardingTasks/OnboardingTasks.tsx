/*
 * Draws the card with a new user's first steps, in a wide layout with a progress circle or a
 * compact one with accordions. arrangeTasks turns the tasks into ordered steps, the progress and
 * the step to do next, while the component itself remembers only which step is selected. Selecting
 * a step changes the details shown, and TaskAction offers the button that carries it out. Closing
 * takes the card away at once and also records the choice, either for the session or on the
 * server.
 */
import { useState } from 'react';
import { useIsNarrowerThan } from '../../../core/device/platform.ts';
import { BRAND_NAME } from '../../../core/settings.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { IconButton } from '../../../ui/buttons/IconButton.tsx';
import { IconMenu } from '../../../ui/dropdowns/IconMenu.tsx';
import { MenuEntry } from '../../../ui/dropdowns/MenuEntry.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { useOnChange } from '../../../ui/kit/base/useOnChange.ts';
import { ProgressBar } from '../../../ui/kit/display/ProgressBar.tsx';
import { DropdownSection } from '../../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import { getIllustration, OPTION_ICONS } from '../../../ui/pictures/illustrations.ts';
import type { OnboardingTask } from '../../onboarding/records.ts';
import { arrangeTasks } from '../../onboarding/tasks.ts';
import { hideTasksForSession } from '../hiddenTasks.ts';
import { StepAccordions } from './StepAccordions.tsx';
import { TaskAction } from './TaskAction.tsx';
import './onboardingTasks.css';

export interface OnboardingTasksProps {
  tasks: OnboardingTask[];
  /** Takes the card away on this page. */
  onHide: () => void;
  /** Asks the server to send no tasks any more. */
  hideOnboarding: () => void;
}

/** The first steps of a new user, and what the next one is. */
export default function OnboardingTasks({ tasks, onHide, hideOnboarding }: OnboardingTasksProps) {
  const { t } = useTranslation();
  const { steps, progress, isAllDone, next } = arrangeTasks(tasks);
  // The initial value counts on the first render only, so a later next does not reach this state
  // by itself. The state holds the whole step and not just its type, which means it would keep
  // showing an old completed flag after the tasks change.
  const [selected, setSelected] = useState(next);
  // New tasks replace the selection with the new next step, even when the user had picked another
  // one. If the second step is open and the tasks arrive again with the third as next, the third
  // is shown.
  useOnChange(tasks, () => setSelected(next));
  const isCompact = useIsNarrowerThan(768);
  // Also handed down to TaskAction, where a step whose cta is hide_onboarding calls it. Once all
  // steps are done the close button calls it directly, without the menu.
  const hideForGood = () => {
    onHide();
    hideOnboarding();
  };
  // onHide removes the card now; the session flag is what areTasksHidden reads later. The server
  // is told nothing, so the tasks themselves remain.
  const hideForSession = () => {
    onHide();
    hideTasksForSession();
  };
  const title = t('onboarding_tasks.group_title_1', { brandName: BRAND_NAME });
  // Used by the progress circle of the wide layout only. There may be no selected step, hence the
  // fallback.
  const picture = isAllDone ? OPTION_ICONS.extraOptions : getIllustration(selected?.image ?? '');
  return (
    <section className={joinClasses('onboarding-tasks', isCompact && 'compact')} aria-label={title}>
      <div className="close-control">
        {isAllDone ? (
          <IconButton icon="close" tooltip={t('general.close')} onClick={hideForGood} />
        ) : (
          <IconMenu icon="close" tooltip={t('general.close')} title={t('general.more_options')}>
            <DropdownSection>
              <MenuEntry
                iconName="visibility-off"
                title={t('onboarding_tasks.close_dropdown.btn_title_1')}
                onClick={hideForSession}
              />
              <MenuEntry
                iconName="trash-can"
                title={t('onboarding_tasks.close_dropdown.btn_title_2')}
                onClick={hideForGood}
              />
            </DropdownSection>
          </IconMenu>
        )}
      </div>
      {isCompact ? (
        isAllDone ? (
          <div className="all-done">
            <img src={OPTION_ICONS.extraOptions} alt="" />
            <h2>{selected?.name}</h2>
            <p>{selected?.description}</p>
          </div>
        ) : (
          <>
            <h2>{title}</h2>
            <StepAccordions steps={steps} selected={selected} onSelect={setSelected} hideForGood={hideForGood} />
          </>
        )
      ) : (
        <>
          <ProgressBar circle size={164} strokeWidth={12} value={progress} image={picture} aria-label={title} />
          <div className="steps">
            <h2>{title}</h2>
            <ul>
              {steps.map((step) => (
                <li key={step.task_type}>
                  <button
                    type="button"
                    className={joinClasses('step', step.completed && 'completed')}
                    aria-pressed={step.task_type === selected?.task_type}
                    disabled={isAllDone}
                    onClick={() => setSelected(step)}
                  >
                    <Icon name="correct" />
                    {step.name}
                  </button>
                </li>
              ))}
            </ul>
          </div>
          {selected && (
            <div className="step-details">
              <h3>{t(`onboarding_tasks.group_title_2${selected.completed ? '_completed' : ''}`)}</h3>
              <strong>{selected.name}</strong>
              <p>{selected.description}</p>
              <TaskAction task={selected} hideForGood={hideForGood} />
            </div>
          )}
        </>
      )}
    </section>
  );
}
