/*
 * Tests which half-written question comes back when the dialog opens again. Each case stores a
 * draft under the name of the question, opens the dialog through the real reducer and looks at
 * what `readKept` makes of that state.
 */
import { expect, test, vi } from 'vitest';
import { keepDraft } from '../../../core/outbox/drafts.ts';
import { type QuestionDialog, setQuestionModal } from '../../actions.ts';
import { readKept } from './readKept.ts';
import { nameQuestion, questionModalReducer } from './reducer.ts';

// Node has no `document` or `location`, so both are put in place before the tests run.
vi.stubGlobal('document', { cookie: '' });
vi.stubGlobal('location', { protocol: 'https:' });

const subject = { id: 4, name: 'Biology' };
const question = { id: 7, contents: 'Why?', subject, topic: { id: 40, title: 'Leaves' }, qna_attachments: [] };
const root = { image: 'root.png', file_name: 'root.png' };
/**
 * Subject 5 and topic 50 differ from the 4 and 40 of the question, so a result shows whether the
 * draft or the page has decided.
 */
const half = { contents: 'Half', subject_id: 5, topic_id: 50, qna_attachments_attributes: [root] };
const onPage = (id: number) => ({ preselectedSubject: subject, preselectedTopic: { id } });

type Dialog = Partial<QuestionDialog>;
const open = (dialog: Dialog) => readKept(questionModalReducer(undefined, setQuestionModal({ open: true, ...dialog })));

// Without `writtenIn` the draft has no origin; without `found` nothing may come back.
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
  ['a new question on the same page', onPage(40), onPage(40), half],
  ['one on the page of another topic', onPage(40), onPage(41), { ...half, subject_id: 4, topic_id: 41 }],
  ['one on a page without a topic', undefined, {}, half],
])('what is half-written comes back, but replaces nothing newer: %s', (_what, writtenIn, openedIn, found) => {
  // Only the origin is taken from the first dialog; it tells what the draft was based on.
  keepDraft(nameQuestion(openedIn.question?.id), { ...half, ...(writtenIn && open(writtenIn).origin) });
  expect(open(openedIn).kept).toEqual(found && expect.objectContaining(found));
});

// The question now reads "Why not?", which is not the draft's `from` but is in its `sent`. So
// "Half" returns, whereas the row "a newer text" above, without `sent`, finds nothing.
test('what was typed on after a lost reply comes back beside the text that has arrived', () => {
  keepDraft(nameQuestion(question.id), { ...half, from: question.contents, sent: ['Why not?'] });
  expect(open({ question: { ...question, contents: 'Why not?' } }).kept).toMatchObject(half);
});
