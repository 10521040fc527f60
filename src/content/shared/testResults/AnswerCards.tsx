import type { AnsweredQuestion } from '../../../practice/results/records.ts';
import { useGradualRows } from '../../../ui/longLists/useGradualRows.ts';
import { ExerciseResultAnswerCard } from '../answerCard/ExerciseResultAnswerCard.tsx';
import './testResults.css';

export interface AnswerCardsProps {
  questions: readonly AnsweredQuestion[];
  /** Opens the explanation of a question. */
  handleQuestionPanel?: (questionId: number) => void;
  isQuizResult?: boolean;
  isPublic?: boolean;
}

/** The questions of an exercise, in their order. */
export function AnswerCards({ questions, ...rest }: AnswerCardsProps) {
  const shown = useGradualRows(questions);
  return (
    <ol className="answer-cards">
      {shown.map((question) => (
        <li key={question.id}>
          <ExerciseResultAnswerCard {...rest} data={question} />
        </li>
      ))}
    </ol>
  );
}
