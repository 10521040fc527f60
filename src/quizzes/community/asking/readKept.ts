import { readDraft } from '../../../core/outbox/drafts.ts';
import type { QnaQuestionBody } from '../../records.ts';
import { nameQuestion, type WithQuestionDialog } from './reducer.ts';

/**
 * What was written before, and the `origin` to keep with it. A correction counts only while the text that it changes still
 * stands. Its subject, topic and pictures give way where the question has others than then.
 */
export function readKept({ question }: WithQuestionDialog['questionModalReducer']) {
  const { subject, topic } = question ?? {};
  const pictures = question?.qna_attachments;
  const origin = {
    from: question?.contents,
    about: `${subject?.id}/${topic?.id}`,
    beside: pictures?.map(({ id }) => id).join(),
  };
  const kept = readDraft<Partial<QnaQuestionBody & typeof origin>>(nameQuestion(question?.id));
  if (!kept || kept.from !== origin.from) return { origin };
  return {
    origin,
    kept: {
      ...kept,
      ...(subject && kept.about !== origin.about && { subject_id: subject.id, topic_id: topic?.id }),
      ...(kept.beside !== origin.beside && { qna_attachments_attributes: pictures }),
    },
  };
}
