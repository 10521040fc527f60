/*
 * Shows the steps as accordions of which the selected one is open. The parent owns the selection:
 * pressing another step reports it through onSelect, and the changed selection comes back as a
 * prop that makes the layout effect open one accordion and close the others.
 */
import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { Accordion, type AccordionHandle } from '../../../ui/kit/display/Accordion.tsx';
import type { OnboardingTask } from '../../onboarding/records.ts';
import { TaskAction } from './TaskAction.tsx';

interface StepAccordionsProps {
  steps: OnboardingTask[];
  selected: OnboardingTask | undefined;
  onSelect: (step: OnboardingTask) => void;
  hideForGood: () => void;
}

/** On phones the selected step opens in its place, and closes the one before. */
export function StepAccordions({ steps, selected, onSelect, hideForGood }: StepAccordionsProps) {
  // Keyed by task_type, so two steps of one type would overwrite each other's handle.
  const handles = useRef(new Map<string, AccordionHandle>());
  // As an effect event it stays out of the dependency list. With no selected step the type is
  // undefined and every accordion closes.
  const openOnly = useEffectEvent((type?: string) => {
    for (const [stepType, handle] of handles.current) handle.toggleAccordion(stepType === type);
  });
  // Before the first drawing: the card appears at its full height.
  useLayoutEffect(() => openOnly(selected?.task_type), [selected?.task_type]);
  const press = (step: OnboardingTask) => {
    const handle = handles.current.get(step.task_type);
    // Pressing the selected step leaves the selection as it is, so the effect would not run; the
    // accordion is toggled here instead.
    if (step.task_type === selected?.task_type) handle?.toggleAccordion(!handle.getExpandState());
    else onSelect(step);
  };
  return steps.map((step) => (
    <Accordion
      key={step.task_type}
      ref={(handle) => {
        if (handle) handles.current.set(step.task_type, handle);
        else handles.current.delete(step.task_type);
      }}
      disabledAction
      onClick={() => press(step)}
      section={
        <span className={joinClasses('step', step.completed && 'completed')}>
          <Icon name="correct" />
          {step.name}
        </span>
      }
      content={
        <div className="step-details">
          <p>{step.description}</p>
          <TaskAction task={step} hideForGood={hideForGood} />
        </div>
      }
    />
  ));
}
