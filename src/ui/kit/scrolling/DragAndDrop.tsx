import { type ReactElement, Suspense, use, useState } from 'react';
import type { DragItem, DragItemProps, SortableListProps } from './SortableList.tsx';

export type { DragItem, DragItemProps };

type Library = Promise<typeof import('./SortableList.tsx')>;
let library: Library | undefined;

/** After a failure, which the error page of the list shows, the next list asks again. */
function loadLibrary(): Library {
  library ??= import('./SortableList.tsx').catch((failure) => {
    library = undefined;
    throw failure;
  });
  return library;
}
// Asked for as soon as a page that sorts something is there, while it still fetches what to sort.
loadLibrary().catch(() => {});

export interface DragAndDropProps<Item extends DragItem>
  extends Omit<SortableListProps, 'list' | 'setList' | 'onChange'> {
  list: readonly Item[];
  /**
   * Drawn for every item, with `DragItemProps` added. An item is drawn again when it or a property of this element has
   * changed: with functions that stay the same, long lists stay quick.
   */
  listComponent: ReactElement;
  setList?: (list: Item[]) => void;
  /** Told which item was moved, its new place counted from 1, and the list before and after. */
  onChange?: (id: string, place: number, oldList: readonly Item[], newList: Item[]) => void;
}

/** A list that is put in order by dragging or, from anything focused in an item, with Alt and the arrow keys. */
export function DragAndDrop<Item extends DragItem>(props: DragAndDropProps<Item>) {
  const [loading] = useState(loadLibrary);
  return (
    <Suspense>
      <Loaded loading={loading} {...(props as unknown as SortableListProps)} />
    </Suspense>
  );
}

function Loaded({ loading, ...props }: SortableListProps & { loading: Library }) {
  const { SortableList } = use(loading);
  return <SortableList {...props} />;
}
