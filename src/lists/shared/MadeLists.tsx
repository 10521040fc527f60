/*
 * Shows the user's own lists and quizzes with sorting, creation and deletion, or else a skeleton
 * or an empty state. An effect asks for the items, and they come back through `selectLists`, not
 * from the dispatch. Items take precedence over `loading`, so rows that are already there stay in
 * view during a new request. The buttons for making something all go through `createMenu`, so that
 * `createList` and `createQuiz` apply in each place.
 */
import { useCallback, useEffect, useMemo } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import type { WithUser } from '../../core/user/reducer.ts';
import { selectUser } from '../../core/user/selectors.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { EmptyState } from '../../ui/cards/EmptyState.tsx';
import type { BeginChange } from '../../ui/kit/base/useChange.ts';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { typingIcon } from '../../ui/pictures/illustrations.ts';
import { clearMadeList, getMadeLists } from '../dashboard/actions.ts';
import { selectLists } from '../dashboard/reducer.ts';
import { deleteList } from '../details/actions.ts';
import { CreateMenu } from './CreateMenu.tsx';
import { FilteredItems } from './FilteredItems.tsx';
import { FilteredItemsSkeleton } from './FilteredItemsSkeleton.tsx';
import type { RemovedItem } from './ListCardMenu.tsx';
import { SimpleHeader } from './SimpleHeader.tsx';
import { getListSortOptions, type ItemSortOption } from './sorting.ts';
import { useConfirmDeletion } from './useConfirmDeletion.ts';

interface MadeListsProps {
  /** Only the items of one subject. */
  subjectId?: number;
  emptyStateTitle?: string;
  emptyStateDescription?: string;
  emptyStateImg?: string;
  /** In place of the editor, and of the dialog for a new quiz. */
  createList?: () => void;
  createQuiz?: () => void;
  /**
   * Takes the place of the options from `getListSortOptions`.
   */
  sortOptions?: readonly ItemSortOption[];
  withoutHeader?: boolean;
}

/** The lists and quizzes that the user has made. */
export function MadeLists(props: MadeListsProps) {
  const { subjectId, sortOptions, withoutHeader, createList, createQuiz } = props;
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const userId = useSelector((state: WithUser) => selectUser(state).id);
  const { loading, madeLists } = useSelector(selectLists);
  useEffect(() => {
    // Waits for a user id, and asks again when the user or the subject changes. Without a subject
    // the request carries no filter.
    if (userId) dispatch(getMadeLists(subjectId ? { subject_id: subjectId } : undefined));
  }, [userId, subjectId, dispatch]);
  // The effect only returns its cleanup, so the clearing happens when the screen goes away. The
  // items live in the shared store and would otherwise outlast this screen, with its subject.
  // `void` drops the result of the dispatch, as a cleanup should return nothing.
  useEffect(() => () => void dispatch(clearMadeList()), [dispatch]);
  // Keeps the same array until `sortOptions` or `t` changes, instead of making one at each render.
  const options = useMemo(() => sortOptions ?? getListSortOptions(t), [sortOptions, t]);
  const confirmDeletion = useConfirmDeletion();
  // Memoized because a new handler would draw all rows again. The dispatch and `begin()` sit
  // inside the function given to `confirmDeletion`, so the row does not start loading just because
  // the menu item was pressed. What `begin()` returns travels along as the `errorCallback`.
  const remove = useCallback(
    ({ id, isUserQuiz }: RemovedItem, begin: BeginChange) =>
      confirmDeletion(
        () => dispatch(deleteList({ id, isUserQuiz, isFromList: true, errorCallback: begin() })),
        isUserQuiz,
      ),
    [confirmDeletion, dispatch],
  );

  // A plain function that is called, not a component: a component defined in here would be a new
  // type at each render, and React would mount the menu afresh every time.
  const createMenu = (button: React.ReactNode) => (
    <CreateMenu createList={createList} createQuiz={createQuiz} button={button} />
  );
  const createTitle = t('lists.made.empty_state_quiz.btn');
  // One element for two places: the empty state, and the action of the filtered items when the
  // header is left out.
  const createButton = createMenu(<Button btnType="button" tabIndex={0} iconName="add" title={createTitle} />);
  // The date column follows the sorting: the key `last_practiced_timestamp` shows
  // `last_practiced_display`, and other keys show `last_updated_at_display`.
  return (
    <>
      <HelmetWrapper title="titles.created_list" />
      {!withoutHeader && (
        <SimpleHeader
          title={t('lists.tabs.created')}
          actions={createMenu(
            <>
              <Button
                type="icon-link"
                btnType="button"
                tabIndex={0}
                className="hide-s hide-m hide-l"
                iconName="more-vert"
                aria-label={t('general.more_options')}
              />
              <Button
                color="green"
                btnType="button"
                tabIndex={0}
                className="hide-xs"
                iconName="add"
                title={createTitle}
              />
            </>,
          )}
        />
      )}
      {madeLists.length > 0 ? (
        <FilteredItems
          items={madeLists}
          sortOptions={options}
          dateColumnOf={(key) =>
            key === 'last_practiced_timestamp' ? 'last_practiced_display' : 'last_updated_at_display'
          }
          trashTitle={t('lists.made.delete_list_btn')}
          removeHandler={remove}
          // The page's own header has one.
          action={withoutHeader && createButton}
        >
          {createMenu(
            <Button
              type="link"
              color="purple"
              btnType="button"
              tabIndex={0}
              className="below-cards"
              iconName="add"
              title={createTitle}
            />,
          )}
        </FilteredItems>
      ) : loading ? (
        <FilteredItemsSkeleton />
      ) : (
        <EmptyState
          image={props.emptyStateImg ?? typingIcon}
          title={props.emptyStateTitle ?? t('lists.made.empty_state_quiz.title')}
          description={props.emptyStateDescription ?? t('lists.made.empty_state_quiz.description')}
          customAction={createButton}
        />
      )}
    </>
  );
}
