/*
 * Takes a text about the learner's interests and dispatches `personalizedQuestion` with it, on
 * Enter or through the button. The parent holds the text and the lock, while the exercise id and
 * the loading flag come from the store.
 */
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Input } from '../../../ui/kit/inputs/Input.tsx';
import { getCorrectAnswerTexts } from '../../shared/question/checks.ts';
import { personalizedQuestion } from '../actions.ts';
import type { ContentQuestion } from '../records.ts';
import { selectQuestionExercise } from '../selectors.ts';

interface Props {
  interests: string;
  setInterests: (interests: string) => void;
  question: ContentQuestion;
  /**
   * Disables the input and hides the button, which closes both ways to a rewrite.
   */
  isLocked: boolean;
}

/** What the learner likes. The question is rewritten to it. */
export function InterestField({ interests, setInterests, question, isLocked }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { id: exerciseId, personalizedBtnLoading } = useSelector(selectQuestionExercise);
  const isBlank = !interests.trim();
  const rewrite = () => {
    // Enter gets here even when the button is hidden, so blank text is checked again. A rewrite
    // under way or a missing exercise id also sends nothing.
    if (isBlank || personalizedBtnLoading || !exerciseId) return;
    // `question_display_initial` is preferred when it is set, so a repeated rewrite starts from
    // that wording and not from the one now shown. Of several correct answers only the first is
    // sent, or an empty text if there is none.
    dispatch(
      personalizedQuestion({
        exerciseId,
        questionId: question.id,
        interests: interests.trim(),
        question: question.question_display_initial ?? question.question_display,
        expectedAnswer: getCorrectAnswerTexts(question.answers)[0] ?? '',
      }),
    );
  };
  return (
    <div className="interests">
      <Input
        type="text"
        color="grey"
        label={t('exercise.ai_explanation.user_interest_field')}
        disabledError
        value={interests}
        disabled={isLocked || personalizedBtnLoading}
        onChange={setInterests}
        onKeyDown={(event) => event?.key === 'Enter' && rewrite()}
      />
      {!isBlank && !isLocked && (
        <Button
          color="green"
          btnType="button"
          iconName="arrow-forward"
          aria-label={t('general.change')}
          tabIndex={0}
          loading={personalizedBtnLoading}
          onClick={rewrite}
        />
      )}
    </div>
  );
}
