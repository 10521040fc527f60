/*
 * Draws one row in a list of users' answers to a question: the user, the date, the answers and an
 * icon for the outcome. The content is built once and then wrapped, in a plain box for a host or
 * in a link to the whole result for others. Answers turns the given answers into text or markup,
 * depending on the question type.
 */
import { memo, type ReactNode } from 'react';
import { QUESTION_TYPES } from '../../../core/constants.ts';
import { formatDay, formatTime } from '../../../core/dates/dates.ts';
import type { ProfileImage } from '../../../core/records.ts';
import { truncateText } from '../../../core/text/titles.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { getResultPath, type PractisedKind } from '../../../practice/shared/resultRows/getResultPath.ts';
import { CustomLink } from '../../../ui/buttons/CustomLink.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { Avatar } from '../../../ui/kit/display/Avatar.tsx';
import { RichText } from '../../../ui/richText/RichText.tsx';
import type { GivenAnswer, QuestionType } from '../../resultTab/records.ts';
import { toAnswerHtml } from '../question/answerText.ts';
import './userResultCard.css';

/** One user's answer to one question. */
export interface UserAnswer {
  /** Of the exercise in which it was given. */
  id: number;
  answered_at?: string;
  creator?: { name?: string; nickname?: string; profile_image?: ProfileImage };
  skipped?: boolean;
  /**
   * Null or absent draws no answers, though the icon for the outcome still appears unless the
   * question was skipped.
   */
  given_answers?: GivenAnswer[] | null;
  /**
   * Decides the icon for the whole question, and the wording for answers in the mind. If it is
   * absent, the answer counts as wrong.
   */
  answered_correctly?: boolean;
}

interface UserResultCardProps {
  data: UserAnswer;
  questionType?: QuestionType;
  /** For the host of a live battle: without a link and a date. */
  isHost?: boolean;
  /** What was practised. */
  exerciseType?: PractisedKind;
  /** The group whose results these are. */
  groupId?: string;
}

/** How a user has answered a question. It leads to the whole result. */
export const UserResultCard = memo(function UserResultCard(props: UserResultCardProps) {
  const { data, isHost, exerciseType, groupId } = props;
  // The default covers an absent creator, but not null.
  const { creator = {}, skipped, answered_correctly, answered_at } = data;
  // Without a profile image all three are undefined, and the avatar is drawn without them.
  const { image_url, profile_color, profile_letter } = creator.profile_image ?? {};
  const content = (
    <>
      <span className="user">
        <Avatar size="small-x" color="grey" image={image_url} letter={profile_letter} backgroundColor={profile_color} />
        {truncateText(creator.name || creator.nickname)}
      </span>
      {!isHost && answered_at && <AnswerDate date={answered_at} />}
      <span className="test-result-answers">
        <Answers {...props} />
      </span>
      {!skipped && <Icon name={answered_correctly ? 'correct' : 'incorrect'} />}
      {!isHost && <Icon name="expand-more" className="navigate-icon hide-xs" />}
    </>
  );
  // Date and arrow are already left out of the content for a host, in step with the missing link.
  if (isHost) return <div className="user-result-card host">{content}</div>;
  // The path is built from the id of the exercise, not of the question, so it opens the whole
  // result. The new tab leaves the list in place.
  return (
    <CustomLink to={getResultPath(exerciseType, data.id, groupId)} target="_blank" className="user-result-card">
      {content}
    </CustomLink>
  );
});

/** Longer in wider windows. */
function AnswerDate({ date }: { date: string }) {
  // Both forms of the day are rendered, and the classes hide one or the other by window width. The
  // time follows in either case.
  return (
    <span className="date">
      <span className="hide-xs hide-s hide-m">{formatDay(date, 'row')}</span>
      <span className="hide-l">{formatDay(date, 'short')}</span>
      {` · ${formatTime(date)}`}
    </span>
  );
}

/** The options of these types can contain formulas; typed answers are plain text. */
const typesWithMarkup: (QuestionType | undefined)[] = [
  QUESTION_TYPES.DICTATE_MULTIPLE,
  QUESTION_TYPES.MULTIPLE_CHOICE_MULTIPLE_ANSWERS,
];

/**
 * The order of the checks matters: a skipped question has to be caught first, or one answered in
 * the mind would read as wrong.
 */
function Answers({ data, questionType }: UserResultCardProps): ReactNode {
  const { t } = useTranslation();
  if (data.skipped) return t('general.skipped');
  if (questionType === QUESTION_TYPES.IN_YOUR_MIND)
    return data.answered_correctly ? (
      <span className="answer correct">{t('test_results.answer.was_right')}</span>
    ) : (
      <span className="answer wrong">{t('test_results.answer.was_wrong')}</span>
    );
  // Each answer is coloured by its own is_correct, while the icon follows answered_correctly, so a
  // row can hold a right answer and still end with the icon for a wrong one. A dot precedes every
  // answer but the first: "a · b · c".
  return data.given_answers?.map(({ answer_text, is_correct }, index) => {
    const className = `answer ${is_correct ? 'correct' : 'wrong'}`;
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: they are never moved
      <span key={index}>
        {index > 0 && <span className="hide-xs"> · </span>}
        {typesWithMarkup.includes(questionType) ? (
          <RichText as="span" html={toAnswerHtml(answer_text)} hasFormulas className={className} />
        ) : (
          <span className={className}>{answer_text}</span>
        )}
      </span>
    );
  });
}
