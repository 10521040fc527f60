/*
 * Fetches the results of one exercise into the store and draws a section for each paragraph, with
 * an accordion for each topic. A topic's row has only counts and a percentage; pressing it
 * dispatches a second request, for the answers of that topic alone. Parent and rows read the same
 * slice of the store, so the parent hands down the topic and the press handler but not the
 * answers.
 */
import { useLayoutEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { history } from '../../../core/addresses/history.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Label } from '../../../ui/kit/base/Label.tsx';
import { Spinner } from '../../../ui/kit/base/Spinner.tsx';
import { Accordion } from '../../../ui/kit/display/Accordion.tsx';
import type { ParagraphResult } from '../../records.ts';
import { getResults, getTopicAnswers } from '../../results/actions.ts';
import { selectTestResults } from '../../results/reducer.ts';
import { PASS_PERCENTAGE } from '../passPercentage.ts';
import { AnswerCards, type AnswerCardsProps } from './AnswerCards.tsx';
import { useLateAnswers } from './useLateAnswers.ts';
import './testResults.css';

interface ParagraphResultsProps extends Pick<AnswerCardsProps, 'handleQuestionPanel' | 'isPublic'> {
  exerciseId: number | string;
}

/** How a chapter's test went, by paragraph and topic. A topic opens to its questions. */
export function ParagraphResults({ exerciseId, ...rest }: ParagraphResultsProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { results } = useSelector(selectTestResults);
  // Of the address with which it was opened: somebody may share a result with a visitor.
  const [query] = useState(() => ({
    resultskey: new URLSearchParams(history.location.search).get('resultskey') ?? undefined,
  }));
  // Before the browser paints, since the results of another exercise may still be held.
  useLayoutEffect(() => void dispatch(getResults(exerciseId, query)), [dispatch, exerciseId, query]);
  // The first fetch may lack answers that were still waiting to be sent. The same request, with
  // the same key, goes out again once they no longer wait.
  useLateAnswers(exerciseId, () => dispatch(getResults(exerciseId, query)));

  // No value means that the results are not there yet, an empty array that there are none to show.
  // The order matters, since reading `length` of a missing value would throw.
  if (!results) return <Spinner />;
  if (!results.length) return <p className="no-paragraphs">{t('general.no_results')}</p>;
  return (
    <div className="paragraph-results">
      {results.map(({ id, title, title_number, topics }) => (
        <section key={id} className="paragraph-result">
          <h2>{[title_number, title].filter(Boolean).join(' · ')}</h2>
          {topics.map((topic) => (
            <TopicResult
              key={topic.id}
              {...rest}
              topic={topic}
              onPress={() => dispatch(getTopicAnswers(exerciseId, topic.id, query))}
            />
          ))}
        </section>
      ))}
    </div>
  );
}

/**
 * The exercise is left out because `onPress` already holds it, together with the topic and the
 * key.
 */
interface TopicResultProps extends Omit<ParagraphResultsProps, 'exerciseId'> {
  topic: ParagraphResult['topics'][number];
  onPress: () => void;
}

function TopicResult({ topic, onPress, ...rest }: TopicResultProps) {
  const { t } = useTranslation();
  // Both are looked up by topic id, so each row finds its own answers and its own loading state.
  // Until answers are held, the row draws an empty list, with the spinner below it while they
  // load.
  const { topicsAnswers, topicAnswersLoading } = useSelector(selectTestResults);
  const { id, title, correct_answers_count, correct_answers_percentage: percentage, questions_count } = topic;
  // The limit itself counts as passed: a percentage equal to `PASS_PERCENTAGE` gets the green
  // label.
  const isPassed = percentage >= PASS_PERCENTAGE;
  return (
    <Accordion
      bordered
      onClick={onPress}
      section={
        <div className="topic-result">
          <span className="title">{title}</span>
          <span className="count">
            {t('chapter_details.paragraphs.summary_progress', {
              practicesTopicsCount: correct_answers_count,
              topicsCount: questions_count,
            })}
          </span>
          <Label
            title={`${percentage}%`}
            color={isPassed ? 'green' : 'orange'}
            className={isPassed ? 'successful' : undefined}
          />
        </div>
      }
      content={
        <>
          <AnswerCards {...rest} questions={topicsAnswers[id] ?? []} />
          {topicAnswersLoading[id] && <Spinner />}
        </>
      }
    />
  );
}
