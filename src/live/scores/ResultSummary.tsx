/*
 * Turns the results of a question into a card with one section per summary row, each holding the
 * answer and up to two progress bars that share one total. A question of pairs that comes as a
 * single row is drawn as a list of terms and definitions instead of one text.
 */
import type { ContentQuestion } from '../../content/questions/records.ts';
import { getAnswerKind } from '../../content/shared/question/answerKind.ts';
import { toAnswerHtml } from '../../content/shared/question/answerText.ts';
import { findDefinition } from '../../content/shared/question/checks.ts';
import { RichText } from '../../ui/richText/RichText.tsx';
import type { LiveBattleIncoming } from '../records.ts';
import { LiveProgressBar } from './LiveProgressBar.tsx';

/** Each answer with how many have given it: green when it is right, red when it is wrong. */
export function ResultSummary({
  results,
  participants,
  participants_count = 0,
  question,
}: LiveBattleIncoming & { question?: ContentQuestion }) {
  const { summary = [] } = results ?? {};
  // Without a question the kind is undefined, which differs from 'options', so the answer text is
  // converted with true as its second argument.
  const kind = question && getAnswerKind(question);
  // The `||` matters, because an empty list has length 0 and must fall through to the count: no
  // participants listed and a count of 12 give 12, while 8 listed give 8.
  const total = participants?.length || participants_count;
  // The bars test for a number and not for truth, so a count of 0 still draws its bar and a
  // missing count draws none.
  return (
    <div className="score-section">
      <div className={summary.length === 1 ? 'result-summary-card single' : 'result-summary-card'}>
        {summary.map(({ answer_text, correct_answers_count, wrong_answers_count }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: they are never moved
          <section key={index}>
            {question && kind === 'pairs' && summary.length === 1 ? (
              <Pairs question={question} />
            ) : (
              <RichText as="h2" html={toAnswerHtml(answer_text, kind !== 'options')} hasFormulas />
            )}
            {typeof correct_answers_count === 'number' && (
              <LiveProgressBar value={correct_answers_count} total={total} />
            )}
            {typeof wrong_answers_count === 'number' && (
              <LiveProgressBar value={wrong_answers_count} total={total} className="red" />
            )}
          </section>
        ))}
      </div>
    </div>
  );
}

/** In one line, nobody could tell them apart. */
const Pairs = ({ question }: { question: ContentQuestion }) => (
  <dl className="summary-pairs">
    {question.answers.map(({ id, answer_display }) => (
      <div key={id}>
        <RichText as="dt" html={toAnswerHtml(answer_display)} hasFormulas />
        <RichText as="dd" html={toAnswerHtml(findDefinition(question, id)?.answer_text)} hasFormulas />
      </div>
    ))}
  </dl>
);
