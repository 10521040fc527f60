/*
 * Loads and shows the lists and quizzes that a user shares, and lets the owner of the profile stop
 * sharing one of them. The items are requested on mount and for each new username, and cleared on
 * leaving. Removing an item dispatches a change to it with callbacks for the outcome; the reload
 * callback asks for the whole collection again instead of dropping the item from the state here.
 */
import { useCallback, useEffect, useMemo, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { createNotification } from '../../core/failures/toasts.ts';
import { truncateText } from '../../core/text/titles.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { updateListRequest } from '../../lists/details/actions.ts';
import { FilteredItems } from '../../lists/shared/FilteredItems.tsx';
import { FilteredItemsSkeleton } from '../../lists/shared/FilteredItemsSkeleton.tsx';
import type { RemovedItem } from '../../lists/shared/ListCardMenu.tsx';
import type { ItemSortOption } from '../../lists/shared/sorting.ts';
import { manageQuiz } from '../../quizzes/details/actions.ts';
import { EmptyState } from '../../ui/cards/EmptyState.tsx';
import type { BeginChange } from '../../ui/kit/base/useChange.ts';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { halfpipeIcon } from '../../ui/pictures/illustrations.ts';
import { clearPublicLists, getPublicLists } from './actions.ts';
import { selectPublicProfile } from './selectors.ts';

/** The lists and quizzes that the user shares. */
export function PublicListsTab({ username }: { username: string }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { loading, publicLists, userInfo } = useSelector(selectPublicProfile);
  // The username whose lists this tab shows now, or undefined once it is left. It is a ref because
  // callbacks that run later must read the newest value, and a change of it needs no new render.
  const shownName = useRef<string>(undefined);
  useEffect(() => {
    shownName.current = username;
    dispatch(getPublicLists(username));
    return () => {
      // On a change from user "a" to user "b" the ref goes from "a" to undefined and then to "b",
      // so a reload still pending for "a" does nothing.
      shownName.current = undefined;
      dispatch(clearPublicLists());
    };
  }, [username, dispatch]);
  const sortOptions = useMemo(
    (): ItemSortOption[] => [
      { title: t('public_profile.sorting_options.last_updated'), key: 'last_updated_at_timestamp' },
      { title: t('public_profile.sorting_options.last_practiced'), key: 'last_practiced_timestamp' },
      { title: t('public_profile.sorting_options.alphabetical'), key: 'alphabetical' },
      { title: t('public_profile.sorting_options.language'), key: 'language' },
    ],
    [t],
  );
  // Handed down only on the viewer's own profile; elsewhere the list gets undefined as its
  // handler.
  const remove = useCallback(
    ({ id, isUserQuiz }: RemovedItem, begin: BeginChange) => {
      // Only the shared flag is sent, for quizzes and lists alike.
      const formData = { shared: false };
      // Called once for each removal and before either dispatch; what it returns goes along as the
      // error callback.
      const errorCallback = begin();
      // Another profile may be open by then.
      const reload = () => shownName.current === username && dispatch(getPublicLists(username));
      // Saving the settings of a quiz has a notification of its own.
      if (isUserQuiz) return void dispatch(manageQuiz({ editId: id, formData, callback: reload, errorCallback }));
      // The notification is shown whichever profile is open by then; only the reload depends on
      // that.
      const callback = () => {
        dispatch(createNotification({ title: t('public_profile.remove_list_notification') }));
        reload();
      };
      dispatch(updateListRequest({ id, listData: formData, callback, errorCallback }));
    },
    [username, dispatch, t],
  );
  const author = truncateText(userInfo.first_name);
  return (
    <>
      <HelmetWrapper title="titles.public_profile_detail_lists" titleProps={{ userName: userInfo.first_name }} />
      {publicLists.length > 0 ? (
        <FilteredItems
          items={publicLists}
          author={author}
          wordsCountColumnKey="word_count"
          isCreatorSearched={false}
          sortOptions={sortOptions}
          dateColumnOf={(key) =>
            key === 'last_updated_at_timestamp' ? 'last_updated_at_display' : 'last_practiced_display'
          }
          trashTitle={t('public_profile.remove_list_btn')}
          removeHandler={userInfo.is_own_profile ? remove : undefined}
        />
      ) : loading ? (
        <FilteredItemsSkeleton />
      ) : (
        <EmptyState
          image={halfpipeIcon}
          title={t('public_profile.lists.empty_state.title', { author })}
          description={t('public_profile.lists.empty_state.description', { author })}
        />
      )}
    </>
  );
}
