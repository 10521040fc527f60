/*
 * Asks for the answers of an exercise when it mounts or the id changes, and draws them from the
 * store. The same request is repeated through `useLateAnswers`.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { AnswerCards, type AnswerCardsProps } from '../shared/testResults/AnswerCards.tsx';
import { AnswerCardsSkeleton } from '../shared/testResults/AnswerCardsSkeleton.tsx';
import { useLateAnswers } from '../shared/testResults/useLateAnswers.ts';
import { getAnswers } from './actions.ts';
import { selectTestResults } from './reducer.ts';

interface Props extends Pick<AnswerCardsProps, 'handleQuestionPanel' | 'isQuizResult'> {
  exerciseId: string;
}

/** All questions of the exercise, with what was answered. */
export function TestAnswersList({ exerciseId, ...rest }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { answers } = useSelector(selectTestResults);
  // `void` drops what `dispatch` returns, since React would take a returned value for the effect's
  // cleanup.
  useEffect(() => void dispatch(getAnswers(exerciseId)), [dispatch, exerciseId]);
  useLateAnswers(exerciseId, () => dispatch(getAnswers(exerciseId)));
  // No list means it has not arrived; an empty list has arrived and gets a text instead of the
  // skeleton.
  if (!answers) return <AnswerCardsSkeleton />;
  if (!answers.length) return <p className="no-paragraphs">{t('general.no_results')}</p>;
  return <AnswerCards {...rest} questions={answers} />;
}
