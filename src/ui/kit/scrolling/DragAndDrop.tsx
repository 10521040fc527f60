import { lazy, type ReactElement, Suspense } from 'react';
import type { DragItem, DragItemProps, SortableListProps } from './SortableList.tsx';

export type { DragItem, DragItemProps };

// Asked for as soon as a page that sorts something is there, while it still fetches what to sort.
const library = import('./SortableList.tsx');
// Whoever draws the list hears of a failure.
library.catch(() => {});
const SortableList = lazy(async () => ({ default: (await library).SortableList }));

export interface DragAndDropProps<Item extends DragItem>
  extends Omit<SortableListProps, 'list' | 'setList' | 'onChange'> {
  list: readonly Item[];
  /** Drawn for every item, with `DragItemProps` added. */
  listComponent: ReactElement;
  setList?: (list: Item[]) => void;
  /** Told which item was moved, its new place counted from 1, and the list before and after. */
  onChange?: (id: string, place: number, oldList: readonly Item[], newList: Item[]) => void;
}

/** A list that is put in order by dragging or, from anything focused in an item, with Alt and the arrow keys. */
export function DragAndDrop<Item extends DragItem>(props: DragAndDropProps<Item>) {
  return (
    <Suspense>
      <SortableList {...(props as unknown as SortableListProps)} />
    </Suspense>
  );
}
