/*
 * Draws one section of the settings dialog, with the kind of control chosen by the key of the
 * section: dropdowns for general, checkboxes for learning, switches for the rest. All controls
 * read the same edited settings and report a change as an object with the one key they stand for.
 * Nothing is stored here; the owner of the settings merges the changes.
 */
import { useSelector } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { Checkbox } from '../../ui/kit/display/Checkbox.tsx';
import { Switch } from '../../ui/kit/display/Switch.tsx';
import type { AllConfiguration, ConfigurationSection } from '../records.ts';
import type { WithExercise } from '../run/reducer.ts';
import { selectExercise } from '../run/reducer.ts';
import { ExerciseSettingField } from './ExerciseSettingField.tsx';

export interface SettingsProps {
  /** The settings as they stand in the dialog. */
  edited: AllConfiguration;
  /**
   * Takes only the keys that change, so the receiver has to merge them and not replace the
   * settings.
   */
  onChange: (change: Partial<AllConfiguration>) => void;
}

interface Props extends SettingsProps {
  section: ConfigurationSection;
  /** The learn mode needs more kinds of questions than are ticked. */
  hasTooFewSteps: boolean;
}

export function SettingsSection({ section, hasTooFewSteps, ...rest }: Props) {
  const { t } = useTranslation();
  const { key, name, subtext, settings, hidden } = section;
  // Leaves out the heading and the text as well, not just the controls.
  if (hidden || !settings.length) return null;
  const isLearning = key === 'learning';
  // The shortage concerns the whole dialog but is shown only in the learning section, where it
  // takes the place of the subtext. The status role there lets screen readers announce the switch
  // between the two texts.
  const hasWarning = isLearning && hasTooFewSteps;
  return (
    <section className="page-section">
      <h3 className={joinClasses('section-title', isLearning && 'learning')}>{name}</h3>
      {key === 'general' ? (
        <Fields settings={settings} {...rest} />
      ) : isLearning ? (
        <LearnSteps settings={settings} {...rest} />
      ) : (
        <Switches settings={settings} {...rest} />
      )}
      <p className={joinClasses('sub-text', hasWarning && 'error')} role={isLearning ? 'status' : undefined}>
        {hasWarning ? t('modals.exercise_setting_modal.learning_warning') : subtext}
      </p>
    </section>
  );
}

type GroupProps = SettingsProps & Pick<ConfigurationSection, 'settings'>;

function Fields({ settings, ...rest }: GroupProps) {
  // This asks for the type of the exercise, while isLearning in SettingsSection asks for the key
  // of the section; the general section of a learn exercise is therefore laid out in two.
  const isLearning = useSelector((state: WithExercise) => selectExercise(state).exercise_type_code === 'learn');
  return (
    <div className={joinClasses('setting-fields', isLearning && 'in-two')}>
      {settings.map((setting) => (
        <ExerciseSettingField key={setting.key} setting={setting} {...rest} />
      ))}
    </div>
  );
}

/**
 * A step with a single possible value cannot be changed, so its box is disabled but still shows
 * its state. The first two boxes get the class for the first row, whatever their keys are.
 */
const LearnSteps = ({ settings, edited, onChange }: GroupProps) => (
  <div className="learn-steps">
    {settings.map(({ key, name, possible_values }, index) => (
      <Checkbox
        key={key}
        className={joinClasses(index < 2 && 'first-row')}
        name={key}
        text={name}
        checked={Boolean(edited[key])}
        disabled={possible_values.length === 1}
        onChange={(isOn) => onChange({ [key]: isOn })}
      />
    ))}
  </div>
);

/**
 * An unset value shows as off, and a click then reports true for that key.
 */
const Switches = ({ settings, edited, onChange }: GroupProps) =>
  settings.map(({ key, name }) => (
    <Switch
      key={key}
      title={name}
      dataName={key}
      checked={Boolean(edited[key])}
      onChange={(isOn) => onChange({ [key]: isOn })}
    />
  ));
