import { useCallback, useEffectEvent } from 'react';
import { useDispatch } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { EmptyState } from '../../ui/cards/EmptyState.tsx';
import { CardsInView } from '../../ui/longLists/CardsInView.tsx';
import { searchingIcon } from '../../ui/pictures/illustrations.ts';
import { type ResultsDialog, setResultsModal } from './actions.ts';
import { ResultCard } from './ResultCard.tsx';
import { type ResultRecord, recordKey } from './resultRecord.ts';

interface ResultCardsProps<Record extends ResultRecord> {
  records: Record[];
  /** What was typed to find them. */
  text: string;
  /** How many members, or results, are behind a card. */
  getCount: (record: Record) => number | undefined;
  countText: 'general.pupilWithCount' | 'general.resultsWithCount';
  /** What the drawer shows of the card that was pressed. */
  componentData: ResultsDialog['componentData'];
}

/** A card for each item or member, which opens its results. */
export function ResultCards<Record extends ResultRecord>(props: ResultCardsProps<Record>) {
  const { records, text, getCount, countText, componentData } = props;
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const openRecord = useEffectEvent((currentItem: ResultRecord) =>
    dispatch(setResultsModal({ open: true, list: records, currentItem, componentData })),
  );
  // The same function each time: a new one draws all cards again.
  const open = useCallback((record: ResultRecord) => openRecord(record), []);
  if (!records.length)
    return (
      <EmptyState
        image={searchingIcon}
        title={t('search.search_empty_state.title', { searchTerms: text })}
        description={t('search.search_empty_state.description')}
      />
    );
  return (
    <div className="result-cards">
      <CardsInView items={records} className="result-cards">
        {(record) => {
          const count = getCount(record);
          return (
            <ResultCard
              key={recordKey(record)}
              record={record}
              info={count ? t(countText, { count }) : t('general.no_results')}
              isEmpty={!count}
              onOpen={open}
            />
          );
        }}
      </CardsInView>
    </div>
  );
}
