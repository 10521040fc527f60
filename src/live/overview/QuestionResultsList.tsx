/*
 * Lists the battle's questions from the store as rows that open to their answers. For the host a
 * row shows the share of right answers, and clicking it requests the details, which come back
 * through the store into the same result. For a player it shows a verdict on the single answer,
 * and the row already holds what the opened part needs.
 */
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Icon } from '../../ui/kit/base/Icon.tsx';
import { SkeletonList } from '../../ui/kit/base/SkeletonList.tsx';
import { Accordion } from '../../ui/kit/display/Accordion.tsx';
import { ProgressBar } from '../../ui/kit/display/ProgressBar.tsx';
import { RichText } from '../../ui/richText/RichText.tsx';
import { getQuestionAnswers } from '../actions.ts';
import type { LiveBattleAnswerResult, LiveBattleRoom } from '../records.ts';
import { isQuizBattle } from '../room/battleSource.ts';
import { selectLiveBattle } from '../room/selectors.ts';
import { QuestionAnswersDetail } from './QuestionAnswersDetail.tsx';

/** A row for each question, which opens to its answers. The host's are fetched each time. */
export function QuestionResultsList({ room }: { room: LiveBattleRoom }) {
  const dispatch = useDispatch();
  const { answerResults, answerResultsLoading } = useSelector(selectLiveBattle);
  const isHost = Boolean(room.host);
  // Only quiz questions are numbered, from 1 on. A 0 would be printed as bare text by the `number
  // &&` in the title.
  const isQuiz = isQuizBattle(room);
  if (answerResultsLoading) return <SkeletonList count={5} type="card" className="question-result-skeleton" />;
  return (
    <ol className="overview-questions">
      {answerResults.map((result, index) => (
        <li key={result.id}>
          <Accordion
            className="question-result"
            onClick={() => isHost && dispatch(getQuestionAnswers(room.code, result.id))}
            section={
              <div className="question-result-head">
                <i aria-hidden="true" className={`icon ${result.icon_name ?? ''}`} />
                <QuestionTitle title={result.title} number={isQuiz ? index + 1 : undefined} />
                {isHost ? <Share percentage={result.correctness_percentage} /> : <Verdict result={result} />}
              </div>
            }
            content={<QuestionAnswersDetail result={result} isHost={isHost} isMissed={!isHost && isMissed(result)} />}
          />
        </li>
      ))}
    </ol>
  );
}

function QuestionTitle({ title, number }: { title?: string; number?: number }) {
  const { t } = useTranslation();
  return (
    <div className="question-result-title">
      {number && <span className="number">{number}.</span>}
      {title ? (
        <RichText as="span" html={title} hasFormulas />
      ) : (
        <span className="placeholder">{t('group_details.question_without_title')}</span>
      )}
    </div>
  );
}

/** How many players were right. */
function Share({ percentage = 0 }: { percentage?: number }) {
  // A result without a percentage is shown as 0%, through the default of the parameter.
  const { t } = useTranslation();
  return (
    <div className="question-result-share">
      <ProgressBar circle value={percentage} aria-label={t('group_details.users_results_header.score')} />
      <span className="hide-xs">{percentage}%</span>
    </div>
  );
}

function Verdict({ result }: { result: LiveBattleAnswerResult }) {
  // A missed question gets no icon, neither right nor wrong. The opened card says that it was
  // missed.
  if (isMissed(result)) return null;
  // Either sign is enough: the first exercise is marked correct, or the share is 100, as for a row
  // that has no exercises field. `isMissed` is false for such a row, because only a list that is
  // present and empty counts: `exercises: []` or `given_answers: []`. An exercise with just an
  // `answer` is not missed either.
  const isRight = result.exercises?.[0]?.answered_correctly || result.correctness_percentage === 100;
  return <Icon name={isRight ? 'icon-correct' : 'icon-incorrect'} />;
}

/** The player has not answered in time. */
const isMissed = ({ exercises }: LiveBattleAnswerResult) =>
  exercises?.length === 0 || exercises?.[0]?.given_answers?.length === 0;
