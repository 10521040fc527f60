import { readDraft } from '../../../core/outbox/drafts.ts';
import type { QnaQuestionBody } from '../../records.ts';
import { nameQuestion, type WithQuestionDialog } from './reducer.ts';

interface Origin {
  /** The text that is corrected. */
  from?: string;
  /** The servers may have it, although no reply has said so. */
  sent?: string[];
  /** What the page is about. */
  about?: string;
}

/**
 * What was written before, and the `origin` to keep with it. A correction counts only while the text that it changes still
 * stands. A new question that was never sent is about the topic of the page on which it is taken up again.
 */
export function readKept({
  question,
  preselectedSubject,
  preselectedTopic,
}: WithQuestionDialog['questionModalReducer']) {
  const { subject, topic } = question ?? { subject: preselectedSubject, topic: preselectedTopic };
  const kept = readDraft<Partial<QnaQuestionBody & Origin>>(nameQuestion(question?.id));
  const about = subject ? `${subject.id}/${topic?.id}` : kept?.about;
  const origin: Origin = { from: question?.contents, sent: kept?.sent, about };
  if (!kept || ![kept.from, ...(kept.sent ?? [])].includes(origin.from)) return { origin };
  if (!subject || kept.sent || kept.about === about) return { origin, kept };
  return { origin, kept: { ...kept, subject_id: subject.id, topic_id: topic?.id, needs_quick_answer: undefined } };
}
