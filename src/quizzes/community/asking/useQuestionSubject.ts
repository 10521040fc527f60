import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { Subject } from '../../../content/records.ts';
import type { QnaQuestionBody, TopicRef } from '../../records.ts';
import { clearAvailableTopics, getAvailableTopics } from './actions.ts';
import { selectQuestionDialog } from './reducer.ts';

/**
 * What the question is about: chosen here, kept with what was written before, known from the page that opened the
 * dialog, or saved with the question.
 */
export function useQuestionSubject(kept: Partial<QnaQuestionBody> | undefined) {
  const dispatch = useDispatch();
  const dialog = useSelector(selectQuestionDialog);
  const { open, subjects, chapters, question, preselectedSubject, preselectedTopic } = dialog;
  const [chosenSubject, setChosenSubject] = useState<Subject>();
  const [chosenTopic, setChosenTopic] = useState<TopicRef>();

  const former = question ?? { subject: preselectedSubject, topic: preselectedTopic };
  const formerId = kept?.subject_id ?? former.subject?.id;
  const subject = chosenSubject ?? [question?.subject, ...subjects].find((one) => one?.id === formerId);
  const subjectId = subject?.id;
  // A topic belongs to its subject.
  const formerTopic = former.subject?.id === subjectId ? (former.topic ?? undefined) : undefined;
  const topics = chapters.flatMap(({ subcategories }) => subcategories.flatMap((group) => group.topics));
  const givenTopic = kept?.topic_id ? [formerTopic, ...topics].find((one) => one?.id === kept.topic_id) : formerTopic;
  const topic = chosenTopic ?? (chosenSubject || !subject ? undefined : givenTopic);
  // Known before the topics have loaded.
  const topicId = topic?.id ?? (chosenSubject ? undefined : kept?.topic_id);
  useEffect(() => {
    if (!open) return;
    dispatch(clearAvailableTopics());
    if (subjectId) dispatch(getAvailableTopics({ subject_id: subjectId }));
  }, [dispatch, open, subjectId]);
  return {
    subject,
    subjectId,
    topic,
    topicId,
    /** Not what the question was about so far. */
    isOther: subjectId !== former.subject?.id || topicId !== former.topic?.id,
    /** A question that is there has been asked without or with it. */
    hasQuickAnswers: subject !== question?.subject && Boolean(subject?.quick_answer),
    chooseSubject: (chosen: Subject) => {
      if (chosen.id === subjectId) return;
      setChosenSubject(chosen);
      setChosenTopic(undefined);
    },
    chooseTopic: setChosenTopic,
  };
}
