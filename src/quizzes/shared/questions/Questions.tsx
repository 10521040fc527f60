import { useEffect, useEffectEvent } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { EmptyState } from '../../../ui/cards/EmptyState.tsx';
import { SkeletonList } from '../../../ui/kit/base/SkeletonList.tsx';
import { InfiniteLoad } from '../../../ui/kit/scrolling/InfiniteLoad.tsx';
import { HelmetWrapper } from '../../../ui/page/HelmetWrapper.tsx';
import { qnaSingleIcon } from '../../../ui/pictures/illustrations.ts';
import type { PageQuery, QnaQuestion, ResultsPage } from '../../records.ts';
import { QuestionCard } from './QuestionCard.tsx';
import '../communityList.css';

interface QuestionsProps {
  data: ResultsPage<QnaQuestion>;
  /** The first page is loading. */
  loading: boolean;
  /** A further one is. */
  loadingMore: boolean;
  /** Loads the first page, or with a query the next one. */
  getQuestions: (query?: PageQuery) => void;
  /** The first name of the user whose public page shows them; without it they are the viewer's own. */
  publicUserFirstName?: string;
  isPublicProfile?: boolean;
  /** The viewer is a visitor, who has no questions. */
  isPublic?: boolean;
}

/** All questions of one user, as the content of a page. */
export function Questions(props: QuestionsProps) {
  const { data, loading, loadingMore, getQuestions, publicUserFirstName, isPublicProfile, isPublic } = props;
  const { t } = useTranslation();
  const load = useEffectEvent(() => isPublic || getQuestions());
  useEffect(() => void load(), []);

  const { results, total_count } = data;
  const names = { publicUserFirstName };
  return (
    <>
      <HelmetWrapper
        title={isPublicProfile ? 'titles.public_user_questions' : 'titles.questions_overview_my_questions'}
        titleProps={{ userName: publicUserFirstName }}
        description="meta_descriptions.questions_overview"
        noIndex={data.no_index}
      />
      {loading && !isPublic ? (
        <SkeletonList count={5} className="list-item-skeleton community-skeleton" />
      ) : results.length > 0 ? (
        <InfiniteLoad
          className="community-list"
          resultsLength={results.length}
          totalCount={total_count}
          loading={loadingMore}
          handlePagination={() => getQuestions({ offset: results.length })}
        >
          {results.map((question) => (
            <QuestionCard key={question.id} question={question} isAuthorPlain={isPublicProfile} />
          ))}
        </InfiniteLoad>
      ) : (
        <EmptyState
          image={qnaSingleIcon}
          title={t(`q_a.my_questions.empty_state.${isPublicProfile ? 'public_title' : 'title'}`, names)}
          description={t(
            `q_a.my_questions.empty_state.${isPublicProfile ? 'public_description' : 'description'}`,
            names,
          )}
        />
      )}
    </>
  );
}
