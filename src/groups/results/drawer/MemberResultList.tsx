/*
 * Lists the results of one member with one item under a header, a few at first and the rest on
 * request. It fetches nothing itself: ResultsRow passes in the results, the loading flag and the
 * expected number. That number sizes the skeleton, while the length of the results that arrived
 * decides what ShowMore offers.
 */
import { useState } from 'react';
import type { ExerciseType } from '../../../core/records.ts';
import type { PractisedKind } from '../../../practice/shared/resultRows/getResultPath.ts';
import { ResultListHeader } from '../../../practice/shared/resultRows/ResultListHeader.tsx';
import { ResultListItem } from '../../../practice/shared/resultRows/ResultListItem.tsx';
import { SkeletonList } from '../../../ui/kit/base/SkeletonList.tsx';
import type { GroupResult } from '../../records.ts';
import { ShowMore, shownAtFirst } from './ShowMore.tsx';

interface MemberResultListProps {
  results: GroupResult[];
  /** Where the modes of the results are looked up. */
  exerciseTypes?: ExerciseType[];
  /**
   * While true, skeletons stand in for the rows: 3 for an expected 3 results, but 5 for an
   * expected 12, as no more than shownAtFirst rows would follow.
   */
  loading: boolean;
  /** How many there will be. */
  resultsCount: number;
  /** Of the item that was practised. */
  type: string;
  groupId: string;
}

/** The results of one member with one item. Each opens beside the page. */
export function MemberResultList(props: MemberResultListProps) {
  const { results, exerciseTypes, loading, resultsCount, type, groupId } = props;
  const [isWhole, setIsWhole] = useState(false);
  // Of 12 results 5 are drawn and ShowMore is given 7. Once the list is whole the difference is 0,
  // and ShowMore draws nothing.
  const rows = isWhole ? results : results.slice(0, shownAtFirst);
  const isListType = type === 'list';
  return (
    <div className="member-results">
      <ResultListHeader teacher isListType={isListType} />
      {loading ? (
        <SkeletonList count={Math.min(resultsCount, shownAtFirst)} type="card" className="result-item-skeleton" />
      ) : (
        rows.map((result) => (
          <ResultListItem
            key={result.id}
            result={result}
            exerciseTypes={exerciseTypes}
            teacher
            isListType={isListType}
            type={type as PractisedKind}
            groupId={groupId}
            openNewTab
          />
        ))
      )}
      <ShowMore count={results.length - rows.length} onClick={() => setIsWhole(true)} />
    </div>
  );
}
