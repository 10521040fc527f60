/*
 * Renders one item, folder or group as a checkbox row with picture, title, subtitle and count. It
 * keeps no state: the parent says whether it is ticked, and a change is reported together with the
 * whole item. The row is memoised, so it renders again only when one of its props changes.
 */
import { memo } from 'react';
import { Icon } from '../../ui/kit/base/Icon.tsx';
import { IconImage } from '../../ui/kit/base/IconImage.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { Checkbox } from '../../ui/kit/display/Checkbox.tsx';
import { OfficialMark } from '../shared/OfficialMark.tsx';
import type { AddableItem } from './records.ts';

interface AddListsItemRowProps {
  item: AddableItem;
  isTicked: boolean;
  /** Of the rows that stand for places, not for items. */
  target?: 'folders' | 'groups';
  /**
   * Should keep its identity between renders, or the memo has no effect and each tick renders all
   * rows again.
   */
  onToggle: (item: AddableItem, checked: boolean) => void;
}

/** A press anywhere on the row ticks it. */
export const AddListsItemRow = memo(function AddListsItemRow({
  item,
  isTicked,
  target,
  onToggle,
}: AddListsItemRowProps) {
  const { grade_display, school_name } = item;
  // Missing parts are removed before joining, so a row with a grade but no school gets no stray
  // separator, and one with neither gets an empty string and no subtitle.
  const subtitle = [grade_display, school_name].filter(Boolean).join(' · ');
  const count = item.word_count_display || item.wordsCount || item.item_count_display || item.questions_count_display;
  return (
    <li className={joinClasses('add-lists-item', target && 'in-row')}>
      <Checkbox
        rounded
        checked={isTicked}
        onChange={(checked) => onToggle(item, checked)}
        text={
          <>
            <Picture item={item} target={target} />
            <span className="texts">
              <span className="title">
                {item.title ?? item.name}
                {item.is_from_publisher && <OfficialMark listType={item.type} />}
              </span>
              {subtitle && <span className="subtitle">{subtitle}</span>}
            </span>
            {count && <span className="count">{count}</span>}
          </>
        }
      />
    </li>
  );
});

function Picture({ item, target }: Pick<AddListsItemRowProps, 'item' | 'target'>) {
  if (target === 'folders') return <Icon name="folder" />;
  // A group with an image of its own goes on to the general case below, where the small image
  // comes before the icon of the subject.
  if (target === 'groups' && !item.small_image) return <Icon name="group" />;
  const picture = item.small_image || item.subject?.icon_url;
  return <IconImage url={picture} name={item.prioritized_language?.locale} />;
}
