import { useGradualRows } from '../../../ui/longLists/useGradualRows.ts';
import type { AnsweredQuestion } from '../../resultTab/records.ts';
import { ExerciseResultAnswerCard } from '../answerCard/ExerciseResultAnswerCard.tsx';
import './testResults.css';

export interface AnswerCardsProps {
  questions: readonly AnsweredQuestion[];
  /** Opens the explanation of a question. */
  handleQuestionPanel?: (questionId: number) => void;
  isQuizResult?: boolean;
  isPublic?: boolean;
}

/** A card is as high as several rows: ten of them fill any window. */
const spareRows = 20;

/** The questions of an exercise, in their order. */
export function AnswerCards({ questions, ...rest }: AnswerCardsProps) {
  const shown = useGradualRows(questions, spareRows);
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
