/*
 * Shows how a question was answered, in one of two forms. Questions with options become a list of
 * disabled radio buttons with a verdict on the options that need one; typed answers, and questions
 * with fewer than two answers, become a single line with the given answer and, if needed, the
 * right one. The exported component picks the form from the question type and the number of
 * answers, and works out for each option whether it counts as chosen.
 */
import { QUESTION_TYPES } from '../../../core/constants.ts';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { Checkbox } from '../../../ui/kit/display/Checkbox.tsx';
import { RichText } from '../../../ui/richText/RichText.tsx';
import type { AnsweredQuestion } from '../../resultTab/records.ts';
import { toAnswerHtml } from '../question/answerText.ts';

type Answer = NonNullable<AnsweredQuestion['answers']>[number];
interface Props {
  answerData: AnsweredQuestion;
  /** Nobody's answers: no option counts as chosen. */
  isHost?: boolean;
}

/** The answers of a question that was typed, heard or chosen from options. Texts with blanks hold their own. */
export function AnswerResults({ answerData, isHost }: Props) {
  const { type, answers = [], given_answers: given, skipped } = answerData;
  if (type === QUESTION_TYPES.THE_BLANKS || type === QUESTION_TYPES.OPEN_MULTIPLE) return null;
  const isTyped = type === QUESTION_TYPES.DICTATE || type === QUESTION_TYPES.OPEN_ENDED;
  if (isTyped || answers.length < 2) return <AnswerLine answerData={answerData} isTyped={isTyped} />;
  // Given answers are matched by their text, not by an id. For a skipped question the correct
  // option counts as chosen, provided that `given` exists at all; without it nothing is checked.
  const isChosen = ({ is_correct, answer_display }: Answer) =>
    !isHost &&
    Boolean(given && ((skipped && is_correct) || given.some(({ answer_text }) => answer_text === answer_display)));
  return (
    <ul className="answer-options">
      {answers.map((answer) => (
        <AnswerOption key={answer.id} answer={answer} isChecked={isChosen(answer)} />
      ))}
    </ul>
  );
}

/**
 * Only the first given answer is looked at. A wrong "Rome" is followed by the right "Paris"; a
 * correct "Paris" stands alone; with nothing given, only the right answer appears.
 */
function AnswerLine({ answerData: { answers = [], given_answers }, isTyped }: Props & { isTyped: boolean }) {
  const given = given_answers?.[0];
  return (
    <p className="answer-line">
      {given?.answer_text && (
        <span className={joinClasses('answer', given.is_correct ? 'correct' : 'wrong')}>{given.answer_text}</span>
      )}
      {!given?.is_correct && (
        <RichText
          as="span"
          className="answer correct"
          html={toAnswerHtml(answers[0]?.answer_display, isTyped)}
          hasFormulas
        />
      )}
    </p>
  );
}

function AnswerOption({ answer, isChecked }: { answer: Answer; isChecked: boolean }) {
  const { answer_display, is_correct } = answer;
  // A correct option is marked even if it was not chosen, a wrong one only if it was. Any other
  // option gets false, and so neither a verdict class nor an icon.
  const verdict = is_correct ? 'correct' : isChecked && 'wrong';
  return (
    <li className={joinClasses('answer select-answer', verdict)}>
      <Checkbox
        type="radio"
        checked={isChecked}
        disabled
        text={<RichText as="span" html={toAnswerHtml(answer_display)} hasFormulas />}
      />
      {verdict && <Icon name={is_correct ? 'correct' : 'incorrect'} />}
    </li>
  );
}
