/*
 * Checks how a question's text changes between its loaded and saved forms: blanks become elements
 * and then markers again, and paragraphs lose their mark-up. It needs a real DOM, since
 * `separateBlanks` parses HTML and reads elements.
 */
import { expect, test } from 'vitest';
import { isBlankHtml, joinParts, joinSteps, separateBlanks, unwrapParagraph } from './questionText.ts';

test('blanks leave the text and come back, with their answers in its order', () => {
  const went = { answer: 'went', case_sensitive: true, answer_variations: [{ id: 8, answer_text: 'walked' }] };
  // The last part has no answer, so three parts make two blanks. The ids are there to be dropped,
  // and the quotes and angle brackets have to survive being stored in an attribute.
  const parts = [
    { question_part: '<p>We ', id: 4, ...went },
    { question_part: ' <strong>to</strong> ', id: 5, answer: '<town> "A"', answer_variations: [] },
    { question_part: '.</p>' },
  ];
  const html = joinParts(parts);
  const saved = separateBlanks(html);
  expect(saved).toEqual({
    question: '<p>We [ANSWER] <strong>to</strong> [ANSWER].</p>',
    answers_attributes: [
      { answer: 'went', case_sensitive: true, answer_variations_attributes: [{ answer_text: 'walked' }] },
      { answer: '<town> "A"', answer_variations_attributes: [] },
    ],
  });
  const [first, second] = html.match(/<span class="inline-answer".*?<\/span><\/span>/g) ?? [];
  // The word itself is none.
  const written = separateBlanks(`[ANSWER] ${first}`).question;
  // Two pieces mean one blank: the typed word was altered and does not split the text.
  expect(written.split('[ANSWER]')).toEqual([expect.stringContaining('ANSWER] '), '']);
  expect(joinSteps(['[ANSWER]', '']).split('[ANSWER]')).toHaveLength(3);
  // Answers follow the order of the elements in the text, not the one they were loaded in.
  const swapped = `<p>${second} and ${first}</p>`;
  expect(separateBlanks(swapped).answers_attributes.map(({ answer }) => answer)).toEqual(['<town> "A"', 'went']);
});

test('only a single paragraph loses its mark-up, and only a formula makes an empty one count', () => {
  expect(['<p>a</p>', '<p>a</p><p>b</p>', 'a', null].map((html) => unwrapParagraph(html))).toEqual([
    'a',
    '<p>a</p><p>b</p>',
    'a',
    '',
  ]);
  expect(['', null, '<p><br></p>', '<p>&nbsp;</p>'].every(isBlankHtml)).toBe(true);
  expect(isBlankHtml('<p><span class="ql-formula" data-value="x"></span></p>')).toBe(false);
});
