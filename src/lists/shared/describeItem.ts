import { LIST_STATUSES } from '../../core/constants.ts';
import type { PracticeableItem } from '../../core/records.ts';
import { truncateText } from '../../core/text/titles.ts';
import type { Translate } from '../../core/translation/keys.ts';
import { getCreatorLink, getItemLink } from './items/itemLinks.ts';

type Field = keyof PracticeableItem;

/** Which fields of a record a screen shows in its rows. */
export interface ItemColumns {
  titleColumnKey?: Field;
  /** With "last_touched", rows show when somebody last opened the item. */
  dateColumnKey?: Field;
  wordsCountColumnKey?: Field;
  labelColumnKey?: Field;
  isFromPublisherColumnKey?: Field;
  /** Unless false, items without that date show when they were last touched. */
  displayAlternativeDate?: boolean;
  /** Items of a book show the book's name instead of their paragraph. */
  displayBookName?: boolean;
  /** The owner's name, for items that do not contain it. */
  author?: string;
}

/** An item as its row shows it. Empty texts count as absent. */
export function describeItem(item: PracticeableItem, columns: ItemColumns, t: Translate) {
  const { link, source, book, creator } = item;
  const textOf = (field: Field) => (item[field] as string | undefined) || undefined;
  const ownerName = creator?.name || item.author || columns.author;
  const bookText = book && (columns.displayBookName ? book.name : item.paragraph_display);
  return {
    id: item.id ?? link?.id,
    link,
    listType: link?.type ?? 'list',
    navigateTo: getItemLink(item),
    isOwnList: item.is_own_list || item.is_from_current_user,
    status: item.status,
    exerciseTypes: item.exercise_types,
    profileLink: creator?.public_profile_url || (book?.id ? `/books/${book.id}` : getCreatorLink(source, t)),
    date:
      (columns.dateColumnKey !== 'last_touched' && textOf(columns.dateColumnKey ?? 'last_updated_at_display')) ||
      (columns.displayAlternativeDate === false ? undefined : item.last_touched?.display),
    info: ownerName ? truncateText(ownerName) : bookText || truncateText(source?.name),
    isFromPublisher: Boolean(item[columns.isFromPublisherColumnKey ?? 'is_from_publisher']),
    locale:
      item.prioritized_language?.locale ||
      item.prioritized_language_locale ||
      item.locales?.[0]?.locale ||
      (item.subject ? undefined : 'placeholder'),
    subjectIcon: item.subject?.icon_url,
    title: textOf(columns.titleColumnKey ?? 'title'),
    wordsCount: item[columns.wordsCountColumnKey ?? 'word_count_display'] as string | number | undefined,
    label:
      textOf(columns.labelColumnKey ?? 'label') ||
      (item.status === LIST_STATUSES.DRAFT ? t('general.draft') : undefined),
    itemCountDisplay: item.item_count_display || item.word_count_display,
  };
}
