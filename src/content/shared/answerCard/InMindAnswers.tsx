/*
 * Shows the stored answers of a question one below the other, each with the verdict that was given
 * on it. InMindAnswers pairs answers and verdicts by position, and InMindAnswerBlock draws one
 * such pair.
 */
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { StoredContent } from '../../../ui/richText/pageContent/StoredContent.tsx';
import type { AnsweredQuestion } from '../../resultTab/records.ts';
import { toAnswerHtml } from '../question/answerText.ts';
import './answerCard.css';

/** The answers that the learner thought of, each with what the learner made of it. */
export function InMindAnswers({ data }: { data: AnsweredQuestion }) {
  // The two lists run parallel: the entry at index 1 of given_answers judges the answer at index
  // 1.
  const { answers = [], given_answers: given, skipped } = data;
  return answers.map(({ id, answer_display }, index) => (
    <InMindAnswerBlock
      key={id}
      html={toAnswerHtml(answer_display)}
      number={answers.length > 1 ? index + 1 : undefined}
      skipped={skipped}
      wasRight={skipped ? undefined : given?.[index] && Boolean(given[index].is_correct)}
    />
  ));
}

interface BlockProps {
  html?: string;
  /** Where there are several. */
  number?: number;
  skipped?: boolean;
  /**
   * Has three states: true and false each draw a verdict, undefined draws none. It is undefined
   * for a skipped question and where no given answer stands at that index.
   */
  wasRight?: boolean;
}

function InMindAnswerBlock({ html, number, skipped, wasRight }: BlockProps) {
  const { t } = useTranslation();
  // Numbers start at 1, so a falsy one means a single answer. That one has a general title, and
  // none at all if the question was skipped.
  const title = number ? t('admin_quiz_editor.question.answer_title', { count: number }) : t('general.answer_c');
  return (
    <section className="in-mind-result">
      {(number || !skipped) && <p className="answer-title">{title}</p>}
      <StoredContent html={html} />
      {wasRight === true && <p className="answer correct">{t('test_results.answer.was_right')}</p>}
      {wasRight === false && <p className="answer wrong">{t('test_results.answer.was_wrong')}</p>}
    </section>
  );
}
