/*
 * Shows one question as a result card, built from the list's row and, once they are there, the
 * fetched details. A player's own answer comes from the row and goes into the card, while the
 * answers of the host's players come with the details and form a table below. Both kinds pass
 * through `readGivenAnswers`, which turns a single `answer` such as 'cat' into a list of one and
 * prefers `given_answers` where it exists.
 */
import type { AnsweredQuestion } from '../../content/resultTab/records.ts';
import { ExerciseResultAnswerCard } from '../../content/shared/answerCard/ExerciseResultAnswerCard.tsx';
import { UserResultCard } from '../../content/shared/answerCard/UserResultCard.tsx';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Spinner } from '../../ui/kit/base/Spinner.tsx';
import type { LiveBattleAnswerResult, LiveBattleGivenAnswer } from '../records.ts';

interface Props {
  result: LiveBattleAnswerResult;
  isHost: boolean;
  /** The player has not answered in time. */
  isMissed: boolean;
}

/** The question as a card: with the player's answer or, for the host, with everybody's below it. */
export function QuestionAnswersDetail({ result, isHost, isMissed }: Props) {
  const { t } = useTranslation();
  if (result.loading) return <Spinner />;
  const details = typeof result.question === 'object' ? result.question : undefined;
  // Before the details are fetched `question` is not an object, and the host would get a card
  // without any answers.
  if (isHost && !details) return null;
  // The details are spread last and win over the row's fields, so `question` becomes the one
  // inside them. Without details the spread adds nothing.
  const { id, type, answers, question, speech_locale } = { ...result, ...details };
  const card = { id, type, answers, question, speech_locale } as AnsweredQuestion;
  // For an empty or missing list `own` is undefined, and the card is then shown without
  // `given_answers`.
  const [own] = result.exercises ?? [];
  return (
    <div className="question-answers">
      <ExerciseResultAnswerCard
        data={isHost || !own ? card : { ...card, given_answers: readGivenAnswers(own) }}
        isQuizResult
        isHost={isHost}
        skippedLabel={isMissed ? t('general.missed') : undefined}
      />
      {details?.exercises && <PlayerAnswers players={details.exercises} type={type} />}
    </div>
  );
}

function PlayerAnswers({
  players,
  type,
}: {
  players: LiveBattleGivenAnswer[];
  type: AnsweredQuestion['type'] | undefined;
}) {
  const { t } = useTranslation();
  // Otherwise the header would stand above an empty table.
  if (!players.length) return null;
  return (
    <div className="player-answers">
      <div className="player-answers-header hide-xs">
        <span>{t('group_details.users_results_header.name')}</span>
        <span>{t('group_details.users_results_header.answers')}</span>
        <span>{t('group_details.users_results_header.score')}</span>
      </div>
      {players.map((player) => (
        <UserResultCard
          key={player.id}
          isHost
          questionType={type}
          data={{
            ...player,
            id: player.id ?? 0,
            given_answers: readGivenAnswers(player),
            answered_correctly: player.answered_correctly ?? player.is_correct,
          }}
        />
      ))}
    </div>
  );
}

/** A word has one answer. */
const readGivenAnswers = ({ given_answers, answer, is_correct }: LiveBattleGivenAnswer) =>
  given_answers ?? (answer === undefined ? [] : [{ answer_text: answer, is_correct }]);
