/*
 * Turns one row's data into a dropdown that starts exercises and offers actions on the item.
 * `getItemActions` decides which actions apply and in what order; the tables `icons` and
 * `options`, both keyed by `ItemAction`, then supply the icon, the translated name and the
 * handler. Copying, removing and hiding share one `useChange`, whose `isChanging` makes the
 * dropdown show as loading. How an item is removed or hidden is left to the handlers that the
 * screen passes in.
 */
import { useDispatch } from 'react-redux';
import { navigate } from '../../core/addresses/navigation.ts';
import { goToStartExercise } from '../../core/addresses/openPages.ts';
import { LIST_STATUSES } from '../../core/constants.ts';
import type { ExerciseType } from '../../core/records.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { setSelectedWords } from '../../practice/actions.ts';
import { ActionCardDropdown } from '../../ui/dropdowns/ActionCardDropdown.tsx';
import { type BeginChange, useChange } from '../../ui/kit/base/useChange.ts';
import type { ItemLink } from '../dashboard/actions.ts';
import { duplicateList } from '../details/actions.ts';
import { getItemActions, type ItemAction } from './itemActions.ts';
import type { ListAction } from './items/itemTexts.ts';
import { openAddListsModal } from './openAddListsModal.ts';

export interface RemovedItem {
  id: number;
  listType: string;
  isUserQuiz: boolean;
  link?: ItemLink;
}

/** What a screen does with its rows. Pass the same functions each time: a new one draws all rows again. */
export interface ItemMenuHandlers {
  removeHandler?: (item: RemovedItem, begin: BeginChange) => void;
  /** Replaces "Remove", except on drafts. */
  trashTitle?: string;
  /** Offers to take the item off the overview. */
  hideItem?: (link: ItemLink, begin: BeginChange) => void;
}

export interface ListCardMenuProps extends ItemMenuHandlers {
  id?: number;
  link?: ItemLink;
  listType: string;
  title?: string;
  status?: string;
  isOwnList?: boolean;
  exerciseTypes?: ExerciseType[];
  locale?: string;
  subjectIcon?: string;
  countText?: string;
  noActions?: boolean;
  canRemove?: boolean;
  onActive: (isOpen: boolean) => void;
}

/**
 * The `Record` type asks for an entry per action, so a new `ItemAction` does not compile until it
 * has an icon here and a name and handler in `options`.
 */
const icons: Record<ItemAction, string> = {
  edit: 'create',
  copy: 'copy',
  folders: 'create-new-folder',
  groups: 'group-add',
  combine: 'call-merge',
  remove: 'trash-can',
  hide: 'visibility-off',
};

/** The modes in which the row's list can be practised, and what else can be done with it. */
export function ListCardMenu(props: ListCardMenuProps) {
  const { id, link, listType, title, status, exerciseTypes = [], removeHandler, hideItem } = props;
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { isChanging, begin } = useChange();
  // Hiding needs both a handler from the screen and a link that tells it what to hide.
  const actions = getItemActions({ ...props, canHide: Boolean(hideItem && link) });
  // Stands after the hooks, because React needs them to run in the same order at each render. An
  // id of 0 still gets a menu. Without actions there is none, even if the item has exercise types.
  if (id === undefined || !actions.length) return null;

  const isDraft = status === LIST_STATUSES.DRAFT;
  const isUserQuiz = listType === 'user_quiz';
  // Returns a handler, so the modal opens at the press and not while the row is drawn. The row's
  // fields get the names of an item again: `countText` becomes `wordsCount` and `subjectIcon`
  // becomes `small_image`.
  const addTo = (type: ListAction) => () => {
    const { locale, subjectIcon, countText } = props;
    const item = { id, title, listType, exerciseTypes, wordsCount: countText, small_image: subjectIcon };
    openAddListsModal(type, { ...item, prioritized_language: { locale } }, dispatch, t);
  };
  const options: Record<ItemAction, { name: string; handler: () => void }> = {
    edit: { name: t('general.edit'), handler: () => navigate(`/edit-${isUserQuiz ? 'quiz' : 'lists'}/${id}`) },
    copy: { name: t('general.make_a_copy'), handler: () => dispatch(duplicateList({ id, callback: begin() })) },
    folders: { name: t('list_actions.add_to_folder'), handler: addTo('folders') },
    groups: { name: t('list_actions.add_to_group'), handler: addTo('groups') },
    combine: { name: t('list_actions.practice_combined'), handler: addTo('combine') },
    remove: {
      name: (!isDraft && props.trashTitle) || t('list_actions.remove'),
      // `begin` is handed over uncalled, so the screen can start the change later, for instance
      // after a confirmation. Copying calls it at once.
      handler: () => removeHandler?.({ id, listType, isUserQuiz, link }, begin),
    },
    hide: { name: t('list_actions.hide_recent_item'), handler: () => link && hideItem?.(link, begin) },
  };
  return (
    <ActionCardDropdown
      stopPropagation
      title={title}
      onActive={props.onActive}
      loading={isChanging}
      exerciseTypes={isDraft || props.noActions ? [] : exerciseTypes}
      handleStartExercise={(type) =>
        goToStartExercise(type, [], (selection) => dispatch(setSelectedWords(selection)), id)
      }
      options={actions.map((action) => ({ icon_name: icons[action], ...options[action] }))}
    />
  );
}
