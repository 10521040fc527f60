import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { EmptyState } from '../../../ui/cards/EmptyState.tsx';
import { HelmetWrapper } from '../../../ui/page/HelmetWrapper.tsx';
import { qnaSingleIcon } from '../../../ui/pictures/illustrations.ts';
import type { PageQuery, QnaQuestion } from '../../records.ts';
import { UserEntries, type UserEntriesProps } from '../UserEntries.tsx';
import { QuestionCard } from './QuestionCard.tsx';

interface QuestionsProps extends UserEntriesProps<QnaQuestion> {
  /** Loads the first page, or with a query the next one. */
  getQuestions: (query?: PageQuery) => void;
  /** The first name of the user whose public page shows them; without it they are the viewer's own. */
  publicUserFirstName?: string;
  isPublicProfile?: boolean;
}

/** All questions of one user, as the content of a page. */
export function Questions(props: QuestionsProps) {
  const { getQuestions, publicUserFirstName, isPublicProfile, ...list } = props;
  const { t } = useTranslation();
  const names = { publicUserFirstName };
  return (
    <>
      <HelmetWrapper
        title={isPublicProfile ? 'titles.public_user_questions' : 'titles.questions_overview_my_questions'}
        titleProps={{ userName: publicUserFirstName }}
        description="meta_descriptions.questions_overview"
        noIndex={list.data.no_index}
      />
      <UserEntries
        {...list}
        getPage={getQuestions}
        draw={(question) => <QuestionCard key={question.id} question={question} isAuthorPlain={isPublicProfile} />}
        empty={
          <EmptyState
            image={qnaSingleIcon}
            title={t(`q_a.my_questions.empty_state.${isPublicProfile ? 'public_title' : 'title'}`, names)}
            description={t(
              `q_a.my_questions.empty_state.${isPublicProfile ? 'public_description' : 'description'}`,
              names,
            )}
          />
        }
      />
    </>
  );
}
