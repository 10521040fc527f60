import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { SkeletonList } from '../../ui/kit/base/SkeletonList.tsx';
import { AnswerCards, type AnswerCardsProps } from '../shared/testResults/AnswerCards.tsx';
import { getAnswers } from './actions.ts';
import { selectTestResults } from './reducer.ts';

interface Props extends Pick<AnswerCardsProps, 'handleQuestionPanel' | 'isQuizResult'> {
  exerciseId: string;
}

/** All questions of the exercise, with what was answered. */
export function TestAnswersList({ exerciseId, ...rest }: Props) {
  const dispatch = useDispatch();
  const { answers } = useSelector(selectTestResults);
  useEffect(() => void dispatch(getAnswers(exerciseId)), [dispatch, exerciseId]);
  if (!answers.length) return <SkeletonList count={3} className="answer-card-skeleton" />;
  return <AnswerCards {...rest} questions={answers} />;
}
