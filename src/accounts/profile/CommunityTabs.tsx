/*
 * Connects the shared question and answer lists to one user's public profile. Both tabs read their
 * results and loading flags from the profile's state and hand down a callback that dispatches the
 * request for this user. Neither sends a request by itself: that happens when the list calls the
 * callback. The reducer takes a call without a query for the first page and one with a query for a
 * further page.
 */
import { useDispatch, useSelector } from 'react-redux';
import { truncateText } from '../../core/text/titles.ts';
import { Answers } from '../../quizzes/shared/answers/Answers.tsx';
import { Questions } from '../../quizzes/shared/questions/Questions.tsx';
import { getPublicAnswers, getPublicQuestions } from './actions.ts';
import { selectPublicProfile } from './selectors.ts';

/** What the user has asked the community. */
export function PublicQuestionsTab({ username }: { username: string }) {
  const dispatch = useDispatch();
  const { userInfo, publicQuestionsData, loadingPublicQuestions, loadingMore } = useSelector(selectPublicProfile);
  return (
    <Questions
      isPublicProfile
      publicUserFirstName={truncateText(userInfo.first_name)}
      data={publicQuestionsData}
      loading={loadingPublicQuestions}
      loadingMore={loadingMore}
      getQuestions={(query) => dispatch(getPublicQuestions(username, query))}
    />
  );
}

/** What the user has answered there. */
export function PublicAnswersTab({ username }: { username: string }) {
  const dispatch = useDispatch();
  // loadingMore is the same flag that the questions tab reads; requests of either kind set it.
  const { userInfo, publicAnswersData, loadingPublicAnswers, loadingMore } = useSelector(selectPublicProfile);
  return (
    <Answers
      isPublicProfile
      publicUserFirstName={truncateText(userInfo.first_name)}
      tutor={userInfo.tutor}
      data={publicAnswersData}
      loading={loadingPublicAnswers}
      loadingMore={loadingMore}
      getAnswers={(query) => dispatch(getPublicAnswers(username, query))}
    />
  );
}
