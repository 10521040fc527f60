/*
 * Connects the options of a question to the shared buttons. It works out the label, mark and state
 * of each option from the owner's answer, and the buttons report back through `pick`. A click and
 * a key both end in `choose`, which sends the new answer to `setAnswer` and, when it is complete,
 * on to `handleUserAnswer`.
 */
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { useMultipleChoiceKeys } from '../../../practice/shared/bars/answerKeys.ts';
import { OptionButtons } from '../../../practice/shared/options/OptionButtons.tsx';
import { RichText } from '../../../ui/richText/RichText.tsx';
import { isSpokenQuestion } from './answerKind.ts';
import { toAnswerHtml } from './answerText.ts';
import { countOptionsToChoose, fillBlank, isComplete } from './givenAnswer.ts';
import type { QuestionContentProps } from './QuestionContent.tsx';

/** The options of a question. Once enough are chosen they check themselves. */
export function QuestionOptions(props: QuestionContentProps) {
  const { currentItem, answer, setAnswer, handleUserAnswer, pressCheck, displayInputResults } = props;
  const { t } = useTranslation();
  const { answers } = currentItem;
  const chosen = answer.preparedMultipleAnswers;
  const count = countOptionsToChoose(currentItem);
  // Completeness alone is enough to lock, so the option that completes the answer can't be taken
  // back, even where results show without a check.
  const isLocked = pressCheck || props.disabled || props.isHost || isComplete(currentItem, answer);

  const choose = (index: number) => {
    if (isLocked) return;
    const isTakenBack = chosen[index] !== undefined;
    // The answer keeps the stored `answer_display`, not the HTML made for the label.
    const given = fillBlank(answer, index, isTakenBack ? '' : (answers[index]?.answer_display ?? ''));
    setAnswer(() => given);
    // `given` is passed along because `answer` is still the former one during this call.
    if (!displayInputResults && isComplete(currentItem, given)) handleUserAnswer(given);
  };
  // `indexOf` compares by reference, so the option has to be the very object from `answers`; a
  // copy would give -1.
  useMultipleChoiceKeys(answers, (option) => choose(answers.indexOf(option)));

  // After the check a wrong option that was not chosen gets no mark at all, while a right one is
  // marked even if it was missed.
  const getMark = (index: number) => {
    if (!pressCheck) return 'default';
    if (answers[index]?.is_correct) return 'correct';
    return chosen[index] === undefined ? undefined : 'incorrect';
  };
  // Once checked, `isChosen` is false for every option and the mark alone tells the outcome. In
  // `pick`, `detail` is 0 for a press by keyboard, which therefore keeps the focus.
  return (
    <>
      {count > 1 && count < answers.length && (
        <p className="choose-hint">{t('exercise.choose_multiple_answers', { count })}</p>
      )}
      <OptionButtons
        className={isSpokenQuestion(currentItem) ? 'answer-btn-group-dictation' : undefined}
        options={answers.map(({ id, answer_display }, index) => ({
          id,
          label: <RichText as="span" html={toAnswerHtml(answer_display)} hasFormulas />,
          mark: getMark(index),
          isChosen: !pressCheck && chosen[index] !== undefined,
          className: 'answer-variant-btn',
        }))}
        isBlocked={isLocked}
        pick={(index, event) => {
          // The digit keys go on working after a click. Whoever uses the keyboard keeps the place.
          if (event.detail) event.currentTarget.blur();
          choose(index);
        }}
      />
    </>
  );
}
