/*
 * Shows the content of a book, one part at a time, with its items grouped by chapter. The chosen
 * part and the filter text are local state, and the visible chapters are derived from them, the
 * content and what the target already holds. Ticks are passed straight to the parent.
 */
import { useMemo, useState } from 'react';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { SubmenuBase } from '../../ui/kit/overlays/tabs/SubmenuBase.tsx';
import { getItemKey } from '../itemIdentity.ts';
import { FilterField } from './AddListsItemList.tsx';
import { AddListsItemRow } from './AddListsItemRow.tsx';
import type { AddListsDialog } from './actions.ts';
import { NothingToAdd } from './NothingToAdd.tsx';
import type { AddableItem, BookContent, BookPart } from './records.ts';
import { filterByTitle, leaveOutAdded, listChapters } from './selection.ts';

interface BookItemsProps {
  content: BookContent;
  parentList?: AddListsDialog['parentList'];
  ticked: ReadonlySet<string>;
  onToggle: (item: AddableItem, checked: boolean) => void;
}

/**
 * The order here is the order of the tabs, and the first part that the book has is open at the
 * start.
 */
const parts: BookPart[] = ['list_chapters', 'topic_chapters', 'diagnostic_chapters'];

/** The word lists, topics and tests of a book, a tab for each. */
export function BookItems({ content, parentList, ticked, onToggle }: BookItemsProps) {
  const { t } = useTranslation();
  // A part counts as present even when its array is empty, so it still gets a tab, which then
  // shows the empty message.
  const offered = parts.filter((part) => content[part]);
  // The start value is read on mount only, so another book needs a new React key. If the book has
  // no part at all, the default applies and yields no chapters.
  const [part = 'list_chapters', setPart] = useState(offered[0]);
  const [text, setText] = useState('');
  // True when the part has items without regard to the parent list, but none with it. With one
  // draft and two lists that are both in the folder, the first check finds two and the second
  // none. The filter text plays no role here.
  const areAllAdded = useMemo(() => {
    const hasSome = (added?: typeof parentList) =>
      listChapters(content, part, (items) => leaveOutAdded(items, added)).length > 0;
    return hasSome() && !hasSome(parentList);
  }, [content, part, parentList]);
  const chapters = useMemo(
    () => listChapters(content, part, (items) => filterByTitle(leaveOutAdded(items, parentList), text)),
    [content, part, parentList, text],
  );
  // The index is the position among the offered parts, not in the full list, because onChange uses
  // it to find the part again.
  const tabs = offered.map((value, index) => ({
    index,
    title: t('modals.add_lists_modal.submenu.tab', { context: value }),
  }));
  return (
    <>
      {tabs.length > 1 && (
        <SubmenuBase
          menuItems={tabs}
          focusItemIndex={offered.indexOf(part)}
          onChange={(index) => setPart(offered[index])}
        />
      )}
      <FilterField onChange={setText} />
      {chapters.map(({ id, title, items }) => (
        <section key={id ?? part}>
          {title && <h3 className="add-lists-chapter">{title}</h3>}
          <ul className="add-lists-items">
            {items.map((item) => (
              <AddListsItemRow
                key={getItemKey(item)}
                item={item}
                isTicked={ticked.has(getItemKey(item))}
                onToggle={onToggle}
              />
            ))}
          </ul>
        </section>
      ))}
      {!chapters.length && (
        <NothingToAdd text={t(`modals.add_lists_modal.${areAllAdded ? 'all_items_were_added' : 'no_result'}`)} />
      )}
    </>
  );
}
