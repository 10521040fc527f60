/*
 * Builds the nested options of the place dropdown. The first section is fixed, and one section per
 * kind of collection follows once the collections are known. Each record becomes a place whose key
 * joins its kind and id, and each of these sections ends with an entry for making a new one.
 */
import type { UserCollections } from '../../core/shared/actions.ts';
import type { Translate } from '../../core/translation/keys.ts';
import type { LocationType } from './records.ts';

type Collection = 'books' | 'groups' | 'folders';
export interface Location {
  /** Book 7 and folder 7 are two places. */
  key: string;
  title: string;
  value: number | string;
  /**
   * The plain values name places that can be loaded. The others are entries of the menu only, and
   * AddListsContent recognises those for making something new by their "create_new" prefix.
   */
  type: LocationType | `create_new_${Collection}` | 'empty';
  grade?: string;
  edition?: string;
  picture?: string;
  icon?: string;
  isDisabled?: boolean;
  className?: string;
}
interface LocationSection {
  section: string;
  body: Location[];
}

/**
 * The singular serves as key prefix, as location type and as translation context, so a change here
 * also affects the requests and the comparison with the filled place.
 */
const kinds = { books: 'book', groups: 'group', folders: 'folder' } as const;
const icons = { books: undefined, groups: 'group', folders: 'folder' };

/**
 * The places in which the user can look for items: their own ones, and their books, groups and folders. The group or
 * folder that is being filled ("folder/7") is none.
 */
export function getLocations(t: Translate, collections: UserCollections | null, filled?: string): LocationSection[] {
  const own: LocationSection = {
    section: t('modals.add_lists_modal.dd_options.lists'),
    body: [
      { key: 'own', value: 'own', type: 'own', title: t('modals.add_lists_modal.dd_options.made'), icon: 'writing' },
      {
        key: 'recent',
        value: 'recent',
        type: 'recent',
        title: t('modals.add_lists_modal.dd_options.recent'),
        icon: 'history',
      },
    ],
  };
  // Without collections the user can still choose between own and recent items.
  if (!collections) return [own];
  // The books section is dropped when there are no books. Groups and folders keep theirs even when
  // empty.
  const offered = (['books', 'groups', 'folders'] as const).filter(
    (collection) => collection !== 'books' || collections.books?.length,
  );
  return [own, ...offered.map((collection) => getCollection(t, collection, collections, filled))];
}

function getCollection(t: Translate, collection: Collection, all: UserCollections, filled?: string) {
  const kind = kinds[collection];
  // A missing collection is treated like an empty one.
  const places = (all[collection] ?? [])
    .map((record): Location => {
      const picture = record.small_image || record.subject?.icon_url;
      return {
        key: `${kind}/${record.id}`,
        value: record.id,
        type: kind,
        title: record.name,
        grade: record.book_grade_display,
        edition: record.edition_display,
        picture,
        icon: picture ? undefined : icons[collection],
      };
    })
    .filter(({ key }) => key !== filled);
  // Used when no place is left after filtering. If folder 7 is the only folder and is the one
  // being filled, the section shows this disabled line and the create entry.
  const empty: Location = {
    key: `empty/${kind}`,
    value: '',
    type: 'empty',
    title: t(`modals.add_lists_modal.empty_${collection}`),
    isDisabled: true,
  };
  const create: Location = {
    key: `create/${kind}`,
    value: `create_new_${collection}`,
    type: `create_new_${collection}`,
    title: t('modals.add_lists_modal.create_new', { context: kind }),
    icon: 'add',
    className: 'purple',
  };
  return {
    section: t(`modals.add_lists_modal.dd_options.${collection}`),
    body: [...(places.length ? places : [empty]), create],
  };
}
