import { useDispatch, useStore } from 'react-redux';
import type { Topic } from '../records.ts';
import { getTopicDetailsSuccess } from './actions.ts';
import { selectTopic, type WithTopicDetails } from './reducer.ts';

type Changes = Partial<Topic> | ((shown: Topic) => Partial<Topic>);

/** Changes fields of a topic, unless the page has gone on to another one meanwhile. */
export function useTopicChanges(topicId: number) {
  const dispatch = useDispatch();
  const store = useStore<WithTopicDetails>();
  return (changes: Changes) => {
    const shown = selectTopic(store.getState());
    if (shown?.id !== topicId) return;
    dispatch(getTopicDetailsSuccess({ ...shown, ...(typeof changes === 'function' ? changes(shown) : changes) }));
  };
}
