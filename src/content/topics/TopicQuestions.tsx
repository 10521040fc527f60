/*
 * Lists the questions related to a topic and lets users with access ask their own. The store holds
 * the questions; the first batch is requested when none has been loaded, and later ones by the
 * list through `getQuestions`. Asking opens the question modal with the topic and its subject
 * filled in.
 */
import { useLayoutEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { selectUser } from '../../core/user/selectors.ts';
import { setQuestionModal } from '../../quizzes/actions.ts';
import { RelatedQuestions } from '../../quizzes/shared/questions/RelatedQuestions.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import type { Topic } from '../records.ts';
import { getTopicRelatedQuestions } from './actions.ts';
import { selectTopicDetails } from './reducer.ts';
import './topicQuestions.css';

/** What others have asked about the topic, and the way to ask something oneself. */
export function TopicQuestions({ topic, isPublic }: { topic: Topic; isPublic?: boolean }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // Without this right a signed-in user gets no ask button and starts no first request; visitors
  // do start one.
  const { can_access_qna } = useSelector(selectUser);
  const { relatedQuestions, loadingRelatedQuestions } = useSelector(selectTopicDetails);
  const { id } = topic;
  // They stay while another tab shows.
  const isMissing = (isPublic || can_access_qna) && relatedQuestions.total_count === null;
  // Before the browser paints, so that the page does not begin with the text for no questions.
  useLayoutEffect(() => {
    // A `total_count` of null marks questions that were never loaded, whereas 0 is an answer and
    // is not asked for again. If the count is still null after a failure, the effect does not
    // repeat by itself, as its dependencies are the same.
    if (isMissing) dispatch(getTopicRelatedQuestions({}, id));
  }, [dispatch, id, isMissing]);

  const ask = () =>
    dispatch(setQuestionModal({ open: true, preselectedSubject: topic.subject, preselectedTopic: topic }));
  // Results are tested before loading, so a list that is there stays in view while more is
  // fetched. The skeleton shows only when there is nothing yet.
  return (
    <section className="topic-questions">
      <header>
        <h2>{t('topic_details.related_questions_title')}</h2>
        {can_access_qna && (
          <Button
            type="link"
            btnType="button"
            color="purple"
            iconName="add"
            tabIndex={0}
            title={t('q_a.overview.ask_btn')}
            onClick={ask}
          />
        )}
      </header>
      {relatedQuestions.results.length > 0 ? (
        <RelatedQuestions
          data={relatedQuestions}
          loading={loadingRelatedQuestions}
          getQuestions={(query) => dispatch(getTopicRelatedQuestions(query, id))}
          isPublic={isPublic}
        />
      ) : loadingRelatedQuestions ? (
        <Skeleton className="topic-questions-skeleton" />
      ) : (
        <p>{t('topic_details.related_questions_placeholder')}</p>
      )}
    </section>
  );
}
