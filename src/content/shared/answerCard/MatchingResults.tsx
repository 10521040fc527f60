/*
 * Draws the pairs of a matching question as a list, with the right partner in every row. Given
 * answers are looked up by the position of the term, so both lists have to keep the same order.
 */
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { RichText } from '../../../ui/richText/RichText.tsx';
import type { AnsweredQuestion } from '../../resultTab/records.ts';
import { toAnswerHtml } from '../question/answerText.ts';

/** Each term beside its partner; above it, the one that the learner took for it. */
export function MatchingResults({ answerData }: { answerData: AnsweredQuestion }) {
  const { answers = [], given_answers: given } = answerData;
  return (
    <ul className="matching-results">
      {answers.map(({ id, answer_display, answer_variations: [partner] = [] }, index) => {
        // The empty object covers a term without a given answer: the row then shows the right
        // partner and no verdict.
        const { answer_text, is_correct } = given?.[index] ?? {};
        // Only a right pair is coloured, in both boxes. If the partner is "dog" and "cat" was
        // given, the second box holds "cat" as incorrect, then "dog".
        const verdict = is_correct && 'correct';
        return (
          <li key={id} className="result-pair">
            <RichText className={joinClasses('result-box', verdict)} html={toAnswerHtml(answer_display)} hasFormulas />
            <div className={joinClasses('result-box', verdict)}>
              {!is_correct && answer_text && (
                <RichText as="span" className="incorrect" html={toAnswerHtml(answer_text)} hasFormulas />
              )}
              <RichText as="span" html={toAnswerHtml(partner?.answer_text)} hasFormulas />
            </div>
          </li>
        );
      })}
    </ul>
  );
}
