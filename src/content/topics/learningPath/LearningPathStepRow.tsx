/*
 * Draws one step of a path as a row that opens and closes. The state of the step decides its icon
 * and labels and whether it can be opened, while `wayToSkip`, worked out by the section, decides
 * on the skip control. `LearningPathItem` supplies the frame, and `LearningPathStepContent` the
 * body. Skip control and body report through the same `onChange`, so changes from both take one
 * route.
 */
import { useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Dropdown } from '../../../ui/dropdowns/Dropdown.tsx';
import { MenuEntry } from '../../../ui/dropdowns/MenuEntry.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { Label } from '../../../ui/kit/base/Label.tsx';
import type { LearningPathStep, LearningPathTopic } from '../../records.ts';
import type { StepChange } from './actions.ts';
import { LearningPathItem } from './LearningPathItem.tsx';
import { LearningPathStepContent } from './LearningPathStepContent.tsx';
import { selectLearningPath } from './reducer.ts';
import type { getWayToSkip } from './steps.ts';

export interface StepProps {
  step: LearningPathStep;
  topic: LearningPathTopic;
  /**
   * Takes just the kind of change; the section has already bound it to this step and its row id.
   */
  onChange: (change: StepChange) => void;
  /** A video has started, or another one is about to be shown. */
  onVideoStarted: (isStarted: boolean) => void;
}
interface LearningPathStepRowProps extends StepProps {
  id: string;
  /**
   * Undefined means that the step can't be skipped now, and no control is drawn.
   */
  wayToSkip: ReturnType<typeof getWayToSkip>;
}

/**
 * Needs an entry for each step type, since the row looks its icon up here unless the step is
 * finished. `as const` keeps the names as literal types.
 */
const icons = { summary: 'summary', exercise: 'test', video_summary: 'play-circle-filled' } as const;

/**
 * A step is locked while it is neither active, finished nor skipped, so steps already passed can
 * be opened again. One that was skipped and finished later loses its "skipped" label and shows the
 * check.
 */
export function LearningPathStepRow({ id, wayToSkip, ...props }: LearningPathStepRowProps) {
  const { t } = useTranslation();
  const { step_type, active, finished, skipped, estimated_time_in_minutes: time } = props.step;
  return (
    <LearningPathItem
      type="task"
      id={id}
      active={active}
      finished={finished}
      skipped={skipped}
      isLocked={!active && !finished && !skipped}
      staysOpen={active}
      icon={<Icon name={finished ? 'check' : icons[step_type]} />}
      header={
        <>
          <div className="learning-path-texts">
            {active && <Label title={t('learning_path.step_label')} color="purple" />}
            {skipped && !finished && <Label title={t('general.skipped')} color="grey" />}
            <h4>{t('learning_path.step_title', { context: step_type })}</h4>
            <p>{t('learning_path.estimated_time', { time })}</p>
          </div>
          {wayToSkip && <SkipControl way={wayToSkip} onChange={props.onChange} />}
        </>
      }
    >
      {(isOpen) => <LearningPathStepContent {...props} isOpen={isOpen} />}
    </LearningPathItem>
  );
}

/** Whoever skips a video that was begun says whether it was watched. */
function SkipControl({ way, onChange }: { way: 'menu' | 'button'; onChange: StepProps['onChange'] }) {
  const { t } = useTranslation();
  const { loadingManageStep } = useSelector(selectLearningPath);
  const title = t('exercise.skip_question_btn');
  // Without a handler the button is merely the header of the dropdown; the menu entries then
  // report the change.
  const drawButton = (onClick?: () => void) => (
    <Button type="link" btnType="button" tabIndex={0} title={title} loading={loadingManageStep} onClick={onClick} />
  );
  // The plain button reports 'skipped' directly. In the menu, a video said to be watched counts as
  // 'finished', and otherwise as 'skipped'; after either, the next open step becomes active.
  if (way === 'button') return drawButton(() => onChange('skipped'));
  return (
    <Dropdown menuPosition="left" menuHeight="auto" drawerTitle={title} closeOnSelectItem customHeader={drawButton()}>
      <MenuEntry title={t('learning_path.skip_video_watched')} onClick={() => onChange('finished')} />
      <MenuEntry title={t('learning_path.skip_video')} onClick={() => onChange('skipped')} />
    </Dropdown>
  );
}
