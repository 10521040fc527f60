/*
 * Lets the author choose how strictly an open answer is compared, and sums that choice up in
 * words. Neither component keeps state: both read the two flags from the `EditedAnswer` they are
 * given. A tick goes out through `onChange` as a change of one flag, which the owner merges into
 * the rest, and the new value comes back as a prop.
 */
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Checkbox } from '../../../ui/kit/display/Checkbox.tsx';
import { FloatingToolbar } from '../field/FloatingToolbar.tsx';
import type { EditedAnswer } from './openAnswer.ts';

interface AnswerChecksProps {
  edited: EditedAnswer;
  onChange: (change: Partial<EditedAnswer>) => void;
  /** Always shown, in its place. Otherwise it floats while somebody writes. */
  isStatic: boolean;
  isVisible: boolean;
}

/** Whether capitals and punctuation count. */
export function AnswerChecks({ edited, onChange, isStatic, isVisible }: AnswerChecksProps) {
  const { t } = useTranslation();
  const { isCaseSensitive, isPunctuationSensitive } = edited;
  const title = t('admin_quiz_editor.quiz_answers.check_by');
  const capitals = t('admin_quiz_editor.quiz_answers.check_capital_letters_label');
  const punctuation = t('admin_quiz_editor.quiz_answers.check_punctuation_label');
  // One list for both layouts. The keys are needed because the boxes are drawn as array items, in
  // the fieldset or after the title in the toolbar.
  const boxes = [
    <Checkbox
      key="capitals"
      text={capitals}
      checked={isCaseSensitive}
      onChange={(checked) => onChange({ isCaseSensitive: checked })}
    />,
    <Checkbox
      key="punctuation"
      text={punctuation}
      checked={isPunctuationSensitive}
      onChange={(checked) => onChange({ isPunctuationSensitive: checked })}
    />,
  ];
  if (isStatic)
    return (
      <fieldset className="answer-checks">
        <legend>{title}</legend>
        {boxes}
      </fieldset>
    );
  return (
    <FloatingToolbar
      label={title}
      isVisible={isVisible}
      className="answer-toolbar"
      items={[<span key="title">{title}</span>, ...boxes]}
    />
  );
}

/** What is checked, for a reader of the closed editor. */
export function CheckSummary({ isCaseSensitive, isPunctuationSensitive }: EditedAnswer) {
  const { t } = useTranslation();
  if (!isCaseSensitive && !isPunctuationSensitive) return null;
  // A part that does not apply becomes an empty text, but `join` still sets a space before it.
  // Capitals alone give "Check for capital letters" with two spaces at the end, as the browser
  // test expects.
  const parts = [
    t('admin_quiz_editor.quiz_answers.check_by'),
    isCaseSensitive && t('admin_quiz_editor.quiz_answers.check_capital_letters_label').toLowerCase(),
    isCaseSensitive && isPunctuationSensitive && t('general.and'),
    isPunctuationSensitive && t('admin_quiz_editor.quiz_answers.check_punctuation_label').toLowerCase(),
  ];
  return <p className="answer-check-summary">{parts.map((part) => part || '').join(' ')}</p>;
}
