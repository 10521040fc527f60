import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { Subject } from '../../../content/records.ts';
import type { TopicRef } from '../../records.ts';
import { clearAvailableTopics, getAvailableTopics } from './actions.ts';
import { newOne, selectQuestionDialog } from './reducer.ts';

/**
 * What the question is about: chosen here, sent but not arrived, known from the page that opened the dialog, or saved
 * with the question.
 */
export function useQuestionSubject() {
  const dispatch = useDispatch();
  const dialog = useSelector(selectQuestionDialog);
  const { open, subjects, chapters, question, preselectedSubject, preselectedTopic } = dialog;
  const sent = dialog.unsent[question?.id ?? newOne];
  const [chosenSubject, setChosenSubject] = useState<Subject>();
  const [chosenTopic, setChosenTopic] = useState<TopicRef>();

  const offeredId = sent?.subject_id ?? (question ? undefined : preselectedSubject?.id);
  const offered = subjects.find(({ id }) => id === offeredId);
  const subject = chosenSubject ?? offered ?? question?.subject;
  const subjectId = subject?.id;
  // A topic belongs to its subject.
  const formerTopic = question?.topic ?? preselectedTopic ?? undefined;
  const topics = chapters.flatMap(({ subcategories }) => subcategories.flatMap((group) => group.topics));
  const givenTopic = sent ? [formerTopic, ...topics].find((one) => one?.id === sent.topic_id) : formerTopic;
  useEffect(() => {
    if (!open) return;
    dispatch(clearAvailableTopics());
    if (subjectId) dispatch(getAvailableTopics({ subject_id: subjectId }));
  }, [dispatch, open, subjectId]);
  return {
    subject,
    subjectId,
    topic: chosenTopic ?? (chosenSubject || !subject ? undefined : givenTopic),
    /** A question that is there has been asked without or with it. */
    hasQuickAnswers: Boolean((chosenSubject ?? offered)?.quick_answer),
    chooseSubject: (chosen: Subject) => {
      if (chosen.id === subjectId) return;
      setChosenSubject(chosen);
      setChosenTopic(undefined);
    },
    chooseTopic: setChosenTopic,
  };
}
