/*
 * Shows two sections from the store: what is waiting to be practised, and the recent items grouped
 * by their `added_on_category`. Hiding and deleting start in the cards, which call the handlers
 * made here; these dispatch actions, and the changed store draws the sections again. Paging works
 * the same way, with the number of loaded items as the next offset.
 */
import { useCallback, useMemo } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { LIST_STATUSES } from '../../../core/constants.ts';
import { createNotification } from '../../../core/failures/toasts.ts';
import type { PracticeableItem } from '../../../core/records.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import type { BeginChange } from '../../../ui/kit/base/useChange.ts';
import { InfiniteLoad } from '../../../ui/kit/scrolling/InfiniteLoad.tsx';
import { getRecentItems, hideItem, hideItemSuccess, type ItemLink } from '../../dashboard/actions.ts';
import { groupByField } from '../../dashboard/recentItems.ts';
import { selectLists } from '../../dashboard/reducer.ts';
import { deleteList } from '../../details/actions.ts';
import { getItemKind } from '../../itemIdentity.ts';
import type { RemovedItem } from '../ListCardMenu.tsx';
import { ListCards } from '../ListCards.tsx';
import { useConfirmDeletion } from '../useConfirmDeletion.ts';
import { PendingItemCard } from './PendingItemCard.tsx';
import './recentLists.css';

interface RecentListsProps {
  /** Only the items of one subject. */
  subjectId?: number;
  /**
   * Shows the heading of the recent items even when there is nothing to practise above them.
   */
  showTitle?: boolean;
}

/**
 * One shared array, because a new `[]` as the default would differ on each render and make useMemo
 * group again.
 */
const noItems: PracticeableItem[] = [];

/** What the user has begun, and what was opened last, by day; further items load while the page is scrolled. */
export function RecentLists({ subjectId, showTitle }: RecentListsProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { recentItems, recentLists, loading, loadingRecentItems } = useSelector(selectLists);
  const { recent_items: items = noItems, total_count = 0 } = recentItems;
  const groups = useMemo(() => groupByField(items, 'added_on_category'), [items]);

  // `begin` is called just as the action is dispatched, and what it returns becomes the callback
  // for a failure. useCallback keeps the handler the same between renders.
  const hide = useCallback(
    (link: ItemLink, begin: BeginChange) => dispatch(hideItem({ link, errorCallback: begin() })),
    [dispatch],
  );
  const confirmDeletion = useConfirmDeletion();
  // Deletion waits for the user's consent: `begin` runs inside the confirmed function, so a
  // cancelled dialog starts no change on the row.
  const removeDraft = useCallback(
    ({ id, link, isUserQuiz }: RemovedItem, begin: BeginChange) => {
      // Passed to deleteList apart from the callback for errors. It dispatches hideItemSuccess
      // directly, not hideItem, as the item itself is being deleted. An item without a link skips
      // that step but still gets its notification.
      const callback = () => {
        if (link) dispatch(hideItemSuccess(link.type, link.id));
        const text = isUserQuiz ? 'remove_confirm_notification_quiz' : 'remove_confirm_notification';
        dispatch(createNotification({ title: t(`recent_lists.${text}`) }));
      };
      confirmDeletion(() => dispatch(deleteList({ id, isUserQuiz, callback, errorCallback: begin() })), isUserQuiz);
    },
    [confirmDeletion, dispatch, t],
  );

  // An entry may lack an `id`, so its key falls back to `topic_id`, with the type in front to keep
  // equal ids of different types apart.
  const { to_practice: toPractice = [] } = recentLists;
  // The recent heading needs at least one item, and either `showTitle` or a section above from
  // which to set it apart. With 20 items loaded, the next request starts at offset 20.
  return (
    <>
      {toPractice.length > 0 && (
        <section className="recent-lists">
          <h2>{t('recent_lists.to_practice_section_title')}</h2>
          <ul className="pending-items">
            {toPractice.map((item) => (
              <PendingItemCard key={`${item.type}/${item.id ?? item.topic_id}`} item={item} />
            ))}
          </ul>
        </section>
      )}
      <section className="recent-lists">
        {items.length > 0 && (showTitle || toPractice.length > 0) && <h2>{t('recent_lists.recent_section_title')}</h2>}
        <InfiniteLoad
          resultsLength={items.length}
          totalCount={total_count}
          loading={loading || loadingRecentItems}
          handlePagination={() => dispatch(getRecentItems({ subject_id: subjectId, offset: items.length }))}
        >
          {groups.map(({ title, results }) => (
            <section key={title}>
              {title && <h3>{title}</h3>}
              <ListCards
                lists={results}
                wordsCountColumnKey="item_count_display"
                dateColumnKey="last_touched"
                hideItem={hide}
                removeHandler={removeDraft}
                canRemove={isOwnDraft}
              />
            </section>
          ))}
        </InfiniteLoad>
      </section>
    </>
  );
}

/** A publisher's chapters can be drafts, too, and are nobody's to delete. */
const isOwnDraft = (item: PracticeableItem) =>
  item.status === LIST_STATUSES.DRAFT && ['list', 'user_quiz'].includes(getItemKind(item));
