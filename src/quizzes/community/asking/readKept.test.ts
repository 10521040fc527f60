import { expect, test, vi } from 'vitest';
import { keepDraft } from '../../../core/outbox/drafts.ts';
import { type QuestionDialog, setQuestionModal } from '../../actions.ts';
import { readKept } from './readKept.ts';
import { nameQuestion, questionModalReducer } from './reducer.ts';

vi.stubGlobal('document', { cookie: '' });
vi.stubGlobal('location', { protocol: 'https:' });

const subject = { id: 4, name: 'Biology' };
const question = { id: 7, contents: 'Why?', subject, topic: { id: 40, title: 'Leaves' }, qna_attachments: [] };
const leaf = { id: 1, image: 'leaf.png', file_name: 'leaf.png' };
const root = { image: 'root.png', file_name: 'root.png' };
const half = { contents: 'Half', subject_id: 5, topic_id: 50, qna_attachments_attributes: [root] };

type Dialog = Partial<QuestionDialog>;
const open = (dialog: Dialog) => readKept(questionModalReducer(undefined, setQuestionModal({ open: true, ...dialog })));

test.each<[what: string, writtenIn: Dialog | undefined, openedIn: Dialog, found?: object]>([
  ['the same question', { question }, { question: { ...question } }, half],
  ['a newer text', { question }, { question: { ...question, contents: 'Why not?' } }],
  ['a text that may be newer', undefined, { question }],
  [
    'a newer topic',
    { question },
    { question: { ...question, topic: { id: 41, title: 'Roots' } } },
    { ...half, subject_id: 4, topic_id: 41 },
  ],
  [
    'a newer picture',
    { question },
    { question: { ...question, qna_attachments: [leaf] } },
    { ...half, qna_attachments_attributes: [leaf] },
  ],
  ['a new question', undefined, {}, half],
])('what is half-written comes back, but replaces nothing newer: %s', (_what, writtenIn, openedIn, found) => {
  keepDraft(nameQuestion(openedIn.question?.id), { ...half, ...(writtenIn && open(writtenIn).origin) });
  expect(open(openedIn).kept).toEqual(found && expect.objectContaining(found));
});
