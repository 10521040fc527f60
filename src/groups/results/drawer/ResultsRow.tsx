/*
 * Draws one row that names a member or an item and unfolds to the results behind it. A click sends
 * the request described by asked, and the row reads the answer from the store under a key built
 * from the same object. MemberResultList then draws the results, with skeletons while they load.
 */
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Accordion } from '../../../ui/kit/display/Accordion.tsx';
import { selectGroupPage, type WithGroupDetails } from '../../details/reducer.ts';
import { getGroupListResults } from '../actions.ts';
import { RecordName } from '../RecordName.tsx';
import { resultsKey } from '../reducer.ts';
import type { ResultRecord } from '../resultRecord.ts';
import { MemberResultList } from './MemberResultList.tsx';

interface ResultsRowProps {
  /** Whom or what the row names. */
  record: ResultRecord;
  /**
   * With 0 the row is disabled, shows the text for no results and sends no request. It also tells
   * the list how many skeletons to draw.
   */
  resultsCount: number;
  /** Whose results with what. */
  asked: ReturnType<typeof getGroupListResults>['payload'];
}

/** A member or an item, which unfolds to the results of that member with that item. */
export function ResultsRow({ record, resultsCount, asked }: ResultsRowProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // Undefined until something has been requested under this key, and the row then has no content
  // to unfold. Selecting the single entry spares the row a render when other rows receive theirs.
  const held = useSelector(
    (state: WithGroupDetails) => selectGroupPage(state).groupListMemberResults[resultsKey(asked)],
  );
  return (
    <Accordion
      className="results-row"
      disabled={!resultsCount}
      onClick={() => resultsCount && dispatch(getGroupListResults(asked))}
      section={
        <div className="results-row-header">
          <RecordName record={record} />
          <span className="info">
            {resultsCount ? t('general.resultsWithCount', { count: resultsCount }) : t('general.no_results')}
          </span>
        </div>
      }
      content={
        held && (
          <MemberResultList
            results={held.results?.results ?? []}
            exerciseTypes={held.results?.exercise_types}
            loading={held.loading}
            resultsCount={resultsCount}
            type={asked.type}
            groupId={String(asked.groupId)}
          />
        )
      }
    />
  );
}
