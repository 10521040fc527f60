import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { Subject } from '../../../content/records.ts';
import type { TopicRef } from '../../records.ts';
import { clearAvailableTopics, getAvailableTopics } from './actions.ts';
import { selectQuestionDialog } from './reducer.ts';

/** What the question is about: chosen here, known from the page that opened the dialog, or saved with the question. */
export function useQuestionSubject() {
  const dispatch = useDispatch();
  const { open, subjects, question, preselectedSubject, preselectedTopic } = useSelector(selectQuestionDialog);
  const [chosenSubject, setChosenSubject] = useState<Subject>();
  const [chosenTopic, setChosenTopic] = useState<TopicRef>();

  const offered = question ? undefined : subjects.find(({ id }) => id === preselectedSubject?.id);
  const subject = chosenSubject ?? offered ?? question?.subject;
  const subjectId = subject?.id;
  // A topic belongs to its subject.
  const givenTopic = chosenSubject || !subject ? undefined : (question?.topic ?? preselectedTopic ?? undefined);
  useEffect(() => {
    if (!open) return;
    dispatch(clearAvailableTopics());
    if (subjectId) dispatch(getAvailableTopics({ subject_id: subjectId }));
  }, [dispatch, open, subjectId]);
  return {
    subject,
    subjectId,
    topic: chosenTopic ?? givenTopic,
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
