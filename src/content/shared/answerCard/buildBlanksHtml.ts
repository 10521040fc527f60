import { QUESTION_TYPES } from '../../../core/constants.ts';
import { escapeHtml } from '../../../core/text/html.ts';
import type { Translate } from '../../../core/translation/keys.ts';
import type { AnsweredQuestion } from '../../resultTab/records.ts';

interface Shown {
  /** Shows what is right and what was wrong; otherwise only right answers show. */
  withResult: boolean;
  skipped?: boolean;
}

/** A text with its answers in the places of "[ANSWER]". One without such a place has its first answer at the end. */
export function buildBlanksHtml(question: AnsweredQuestion, { withResult, skipped }: Shown, t: Translate): string {
  const { type, question: text = '', answers = [], given_answers: given } = question;
  const parts = text.split('[ANSWER]');
  const blankCount = Math.min(Math.max(1, parts.length - 1), answers.length);
  // The text of a skipped question stands right above its answers. In pieces they would make no sense without it.
  const isTextShown = !skipped || parts.filter(Boolean).length > 1;
  const needsPlaceholder = answers.length > 1 || type === QUESTION_TYPES.THE_BLANKS;

  const fillBlank = (index: number) => {
    const { answer_text, is_correct } = given?.[index] ?? {};
    if (is_correct) return mark('correct', answer_text);
    if (withResult) return mark('wrong', answer_text) + mark('correct', answers[index]?.answer_display);
    return needsPlaceholder ? mark('placeholder', t('general.answer')) : '';
  };
  return parts.map((part, index) => (isTextShown ? part : '') + (index < blankCount ? fillBlank(index) : '')).join('');
}

const mark = (look: 'correct' | 'wrong' | 'placeholder', text = '') =>
  text && `<span class="answer ${look}">${escapeHtml(text)}</span>`;
