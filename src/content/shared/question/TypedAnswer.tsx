/*
 * Draws the one field of a question answered with a single text, kept by the owner in
 * `userSingleAnswer`. Its status is read at place 0, where `judgeAnswer` files the verdict on such
 * a text.
 */
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { AnswerField, getFieldStatus } from './AnswerField.tsx';
import type { QuestionContentProps } from './QuestionContent.tsx';

/** The field of a question with one answer, dictated or open. */
export function TypedAnswer(props: QuestionContentProps) {
  const { t } = useTranslation();
  // `onChange` builds on the former answer, so its other parts are kept.
  return (
    <AnswerField
      {...getFieldStatus(props, 0)}
      className="exercise-next-input dictate"
      value={props.answer.userSingleAnswer}
      placeholder={t('exercise.fill_in')}
      onChange={(userSingleAnswer) => props.setAnswer((answer) => ({ ...answer, userSingleAnswer }))}
      onEnter={() => props.handleUserAnswer()}
    />
  );
}
