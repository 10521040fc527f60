import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { EmptyState } from '../../../ui/cards/EmptyState.tsx';
import { HelmetWrapper } from '../../../ui/page/HelmetWrapper.tsx';
import { twoPeopleIcon } from '../../../ui/pictures/illustrations.ts';
import type { PageQuery, QnaAnswer } from '../../records.ts';
import { UserEntries, type UserEntriesProps } from '../UserEntries.tsx';
import { AnswerCard } from './AnswerCard.tsx';

interface AnswersProps extends UserEntriesProps<QnaAnswer> {
  /** Loads the first page, or with a query the next one. */
  getAnswers: (query?: PageQuery) => void;
  /** The first name of the user whose public page shows them; without it they are the viewer's own. */
  publicUserFirstName?: string;
  isPublicProfile?: boolean;
  /** That user is a tutor. */
  tutor?: boolean;
}

/** All answers of one user with their questions, as the content of a page. */
export function Answers(props: AnswersProps) {
  const { getAnswers, publicUserFirstName, isPublicProfile, tutor, ...list } = props;
  const { t } = useTranslation();
  const names = { publicUserFirstName };
  return (
    <>
      <HelmetWrapper
        title={isPublicProfile ? 'titles.public_user_answers' : 'titles.questions_overview_my_answers'}
        titleProps={{ userName: publicUserFirstName }}
        description="meta_descriptions.questions_overview"
        noIndex={list.data.no_index}
      />
      <UserEntries
        {...list}
        getPage={getAnswers}
        draw={(answer) => (
          <AnswerCard key={answer.id} answer={answer} withQuestion isPublicProfile={isPublicProfile} tutor={tutor} />
        )}
        empty={
          <EmptyState
            image={twoPeopleIcon}
            title={t(`q_a.my_answers.empty_state.${isPublicProfile ? 'public_title' : 'title'}`, names)}
            description={t(
              `q_a.my_answers.empty_state.${isPublicProfile ? 'public_description' : 'description'}`,
              names,
            )}
          />
        }
      />
    </>
  );
}
