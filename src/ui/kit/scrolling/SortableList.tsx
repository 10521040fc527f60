/*
 * Draws a list whose order the user changes by dragging an item or by pressing Alt with an arrow
 * key. Both ways end in one function that builds a reordered array and hands it to the callbacks.
 * No order is kept here, so a row stays in its new place only if the caller passes the new list
 * back. Rows are memoised and skip a drawing when their values are the same, so the move function
 * they get keeps its identity and reaches the current list through a ref.
 */
import { DragDropContext, Draggable, type DraggableProvided, Droppable, type DropResult } from '@hello-pangea/dnd';
import {
  cloneElement,
  type KeyboardEvent,
  memo,
  type ReactElement,
  type ReactNode,
  useCallback,
  useEffect,
  useLayoutEffect,
  useRef,
} from 'react';
import { joinClasses } from '../base/joinClasses.ts';
import { adoptDragStyles } from './adoptDragStyles.ts';
import { moveItem } from './moveItem.ts';

export interface DragItem {
  /**
   * Serves as the React key and, as a string, as the library's draggable id, so 1 and '1' in one
   * list would collide.
   */
  id: string | number;
}

/** What the component of an item is given. */
export interface DragItemProps<Item extends DragItem = DragItem> {
  data: Item;
  provided: DraggableProvided;
  index: number;
}

export interface SortableListProps {
  list: readonly DragItem[];
  /**
   * A template that is cloned for each item; `data`, `provided` and `index` replace props of the
   * same names.
   */
  listComponent: ReactElement;
  setList?: (list: DragItem[]) => void;
  onChange?: (id: string, place: number, oldList: readonly DragItem[], newList: DragItem[]) => void;
  isDragDisabled?: boolean;
  /** An item whose field of this name is true stays where it is. */
  disabledListOptionName?: string;
  className?: string;
}

export function SortableList(props: SortableListProps) {
  const { list, listComponent, setList, onChange, isDragDisabled, disabledListOptionName, className } = props;
  // Only the item being moved is asked. Others may still pass a fixed one and so shift its index.
  const isFixed = (item: DragItem) =>
    isDragDisabled || (disabledListOptionName !== undefined && Reflect.get(item, disabledListOptionName) === true);

  // Places count from 0, and `to` is the place once the item has been taken out: from 0 to 2 turns
  // a, b, c into b, c, a. Alt+ArrowUp on the first item arrives here with -1 and ends at the range
  // check.
  const move = (from: number, to: number) => {
    const item = list[from];
    if (!item || from === to || to < 0 || to >= list.length) return;
    const newList = moveItem(list, from, to);
    // Both callbacks get the same new array, but the place is counted from 1.
    onChange?.(String(item.id), to + 1, list, newList);
    setList?.(newList);
  };
  useLayoutEffect(adoptDragStyles, []);
  const latestMove = useRef(move);
  // Without a dependency list this runs after each commit, so a row that was not drawn again still
  // moves items in the current list, not in the one it was drawn with.
  useLayoutEffect(() => {
    latestMove.current = move;
  });
  const moveBy = useCallback((index: number, step: number) => latestMove.current(index, index + step), []);
  const announcePlace = ({ destination }: Pick<DropResult, 'destination'>, say: (text: string) => void) =>
    say(destination ? `${destination.index + 1} / ${list.length}` : '');
  return (
    <DragDropContext
      // Places in numbers, since the library's own words are English.
      dragHandleUsageInstructions=""
      onDragStart={({ source }, { announce }) => announcePlace({ destination: source }, announce)}
      onDragUpdate={(update, { announce }) => announcePlace(update, announce)}
      onDragEnd={(result, { announce }) => {
        announcePlace(result, announce);
        // A drop outside the list has no destination and changes nothing.
        if (result.destination) move(result.source.index, result.destination.index);
      }}
    >
      <Droppable droppableId="droppable">
        {(area) => (
          <ul ref={area.innerRef} {...area.droppableProps}>
            {list.map((item, index) => (
              <Row
                key={item.id}
                item={item}
                index={index}
                isFixed={isFixed(item)}
                listComponent={listComponent as ReactElement<DragItemProps>}
                className={className}
                moveBy={moveBy}
              />
            ))}
            {area.placeholder}
          </ul>
        )}
      </Droppable>
    </DragDropContext>
  );
}

interface RowProps {
  item: DragItem;
  index: number;
  isFixed: boolean;
  listComponent: ReactElement<DragItemProps>;
  className: string | undefined;
  moveBy: (index: number, step: number) => void;
}

/**
 * A new `item` object draws its row again even if its contents are equal, and a function written
 * inline in the props of `listComponent` does so for every row.
 */
const Row = memo(
  ({ item, index, isFixed, listComponent, className, moveBy }: RowProps) => (
    <Draggable draggableId={String(item.id)} index={index} isDragDisabled={isFixed}>
      {(provided, { isDragging }) => (
        <SortableItem
          provided={provided}
          className={joinClasses('drag-item-wrap', isDragging && 'dragging', className)}
          moveBy={isFixed ? undefined : (step) => moveBy(index, step)}
        >
          {cloneElement(listComponent, { data: item, provided, index })}
        </SortableItem>
      )}
    </Draggable>
  ),
  // The page makes a new element with each of its drawings; what counts is what it says.
  ({ listComponent: before, ...props }, { listComponent: after, ...nextProps }) =>
    before.type === after.type && isSameRecord(before.props, after.props) && isSameRecord(props, nextProps),
);

const isSameRecord = (one: object, other: object) =>
  Object.keys(one).length === Object.keys(other).length &&
  Object.entries(one).every(([key, value]) => Object.is(value, Reflect.get(other, key)));

const steps: Record<string, number> = { ArrowUp: -1, ArrowDown: 1 };
/** The library takes an item for a button, and it often holds text fields. */
const asItem = { role: undefined, tabIndex: -1 };

function SortableItem(props: {
  provided: DraggableProvided;
  className: string;
  moveBy: ((step: number) => void) | undefined;
  children: ReactNode;
}) {
  const { provided, className, moveBy, children } = props;
  const element = useRef<HTMLLIElement>(null);
  // React leaves this 0 alone on later drawings, since the tabIndex it is given stays -1. Fields
  // that appear after mounting are not considered.
  useEffect(() => {
    // Tab goes from field to field; only an item without any is a stop itself.
    if (element.current && !element.current.querySelector('input, textarea, [contenteditable], [tabindex="0"]'))
      element.current.tabIndex = 0;
  }, []);
  // Keys bubble up from the fields inside. Without Alt the step is false, so plain arrows still
  // move the text cursor. With Alt the browser's own action is stopped even for a fixed item,
  // whose `moveBy` is undefined.
  const moveByKey = (event: KeyboardEvent) => {
    const step = event.altKey && steps[event.key];
    if (!step) return;
    event.preventDefault();
    moveBy?.(step);
  };
  return (
    <li
      ref={(node) => {
        element.current = node;
        provided.innerRef(node);
      }}
      {...provided.draggableProps}
      {...provided.dragHandleProps}
      {...asItem}
      aria-keyshortcuts="Alt+ArrowUp Alt+ArrowDown"
      className={className}
      onKeyDown={moveByKey}
    >
      {children}
    </li>
  );
}
