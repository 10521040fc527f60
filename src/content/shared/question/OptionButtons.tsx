/*
 * Draws the options of a question as buttons and turns a click or a key into a new answer. Both
 * ways end in `choose`, which builds the next answer from the current one, hands it to the owner
 * through `setAnswer` and, once it is complete, to `handleUserAnswer`. Nothing is stored here:
 * what is chosen is read from `preparedMultipleAnswers`, whose keys are the places of the options
 * in `answers`.
 */
import type { MouseEvent } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { useMultipleChoiceKeys } from '../../../practice/shared/bars/answerKeys.ts';
import { Button } from '../../../ui/buttons/Button.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { RichText } from '../../../ui/richText/RichText.tsx';
import { isSpokenQuestion } from './answerKind.ts';
import { countOptionsToChoose, fillBlank, isComplete } from './givenAnswer.ts';
import type { QuestionContentProps } from './QuestionContent.tsx';

/** The options of a question. Once enough are chosen they check themselves. */
export function OptionButtons(props: QuestionContentProps) {
  const { currentItem, answer, setAnswer, handleUserAnswer, pressCheck, displayInputResults } = props;
  const { t } = useTranslation();
  const { answers } = currentItem;
  const chosen = answer.preparedMultipleAnswers;
  const count = countOptionsToChoose(currentItem);
  // A complete answer locks itself, also before any check. Where two options are asked for, the
  // first can still be taken back, and the second closes them all.
  const isLocked = pressCheck || props.disabled || props.isHost || isComplete(currentItem, answer);

  const choose = (index: number) => {
    if (isLocked) return;
    const isTakenBack = chosen[index] !== undefined;
    const given = fillBlank(answer, index, isTakenBack ? '' : (answers[index]?.answer_display ?? ''));
    setAnswer(() => given);
    // The owner gets `given` directly, because `answer` in the props stays the former one until
    // the next render.
    if (!displayInputResults && isComplete(currentItem, given)) handleUserAnswer(given);
  };
  // The place is looked up by id, since the answer is keyed by place and the keys report an
  // option.
  useMultipleChoiceKeys(answers, ({ id }) => choose(answers.findIndex((option) => option.id === id)));

  // `detail` is 0 when a button is pressed with Enter or Space, so only a pointer click gives up
  // the focus.
  const press = (index: number, event: MouseEvent<HTMLElement>) => {
    // The digit keys go on working after a click. Whoever uses the keyboard keeps the place.
    if (event.detail) event.currentTarget.blur();
    choose(index);
  };
  // After the check a right option is marked whether it was chosen or not, and a wrong one only if
  // it was chosen. With A right, B wrong but chosen and C wrong, the marks are 'correct',
  // 'incorrect' and false.
  const getMark = (index: number) => {
    const isChosen = chosen[index] !== undefined;
    if (!pressCheck) return isChosen && 'selected active';
    return answers[index]?.is_correct ? 'correct' : isChosen && 'incorrect';
  };
  // The hint is left out where it would tell nothing: it shows for 2 of 3, but not for 1 of 3 or 3
  // of 3.
  return (
    <>
      {count > 1 && count < answers.length && (
        <p className="choose-hint">{t('exercise.choose_multiple_answers', { count })}</p>
      )}
      <div className={joinClasses('answer-btn-group', isSpokenQuestion(currentItem) && 'answer-btn-group-dictation')}>
        {answers.map(({ id, answer_display }, index) => (
          <Button
            key={id}
            type="answer"
            btnType="button"
            tabIndex={0}
            className={joinClasses('btn-multiple answer-variant-btn', getMark(index))}
            title={<RichText as="span" html={answer_display} hasFormulas />}
            aria-pressed={chosen[index] !== undefined}
            disabled={isLocked}
            onClick={(event) => press(index, event)}
          />
        ))}
      </div>
    </>
  );
}
