import { useEffect, useEffectEvent } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { EmptyState } from '../../../ui/cards/EmptyState.tsx';
import { SkeletonList } from '../../../ui/kit/base/SkeletonList.tsx';
import { InfiniteLoad } from '../../../ui/kit/scrolling/InfiniteLoad.tsx';
import { HelmetWrapper } from '../../../ui/page/HelmetWrapper.tsx';
import { twoPeopleIcon } from '../../../ui/pictures/illustrations.ts';
import type { PageQuery, QnaAnswer, ResultsPage } from '../../records.ts';
import { AnswerCard } from './AnswerCard.tsx';
import '../communityList.css';

interface AnswersProps {
  data: ResultsPage<QnaAnswer>;
  /** The first page is loading. */
  loading: boolean;
  /** A further one is. */
  loadingMore: boolean;
  /** Loads the first page, or with a query the next one. */
  getAnswers: (query?: PageQuery) => void;
  /** The first name of the user whose public page shows them; without it they are the viewer's own. */
  publicUserFirstName?: string;
  isPublicProfile?: boolean;
  /** That user is a tutor. */
  tutor?: boolean;
  /** The viewer is a visitor, who has no answers. */
  isPublic?: boolean;
}

/** All answers of one user with their questions, as the content of a page. */
export function Answers(props: AnswersProps) {
  const { data, loading, loadingMore, getAnswers, publicUserFirstName, isPublicProfile, tutor, isPublic } = props;
  const { t } = useTranslation();
  const load = useEffectEvent(() => isPublic || getAnswers());
  useEffect(() => void load(), []);

  const { results, total_count } = data;
  const names = { publicUserFirstName };
  return (
    <>
      <HelmetWrapper
        title={isPublicProfile ? 'titles.public_user_answers' : 'titles.questions_overview_my_answers'}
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
          handlePagination={() => getAnswers({ offset: results.length })}
        >
          {results.map((answer) => (
            <AnswerCard key={answer.id} answer={answer} withQuestion isPublicProfile={isPublicProfile} tutor={tutor} />
          ))}
        </InfiniteLoad>
      ) : (
        <EmptyState
          image={twoPeopleIcon}
          title={t(`q_a.my_answers.empty_state.${isPublicProfile ? 'public_title' : 'title'}`, names)}
          description={t(`q_a.my_answers.empty_state.${isPublicProfile ? 'public_description' : 'description'}`, names)}
        />
      )}
    </>
  );
}
