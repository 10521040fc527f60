import { DragDropContext, Draggable, type DraggableProvided, Droppable, type DropResult } from '@hello-pangea/dnd';
import { cloneElement, type KeyboardEvent, type ReactElement, type ReactNode, useEffect, useRef } from 'react';
import { joinClasses } from '../base/joinClasses.ts';
import { moveItem } from './moveItem.ts';

export interface DragItem {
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
  const isFixed = (item: DragItem) =>
    isDragDisabled || (disabledListOptionName !== undefined && Reflect.get(item, disabledListOptionName) === true);

  const move = (from: number, to: number) => {
    const item = list[from];
    if (!item || from === to || to < 0 || to >= list.length) return;
    const newList = moveItem(list, from, to);
    onChange?.(String(item.id), to + 1, list, newList);
    setList?.(newList);
  };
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
        if (result.destination) move(result.source.index, result.destination.index);
      }}
    >
      <Droppable droppableId="droppable">
        {(area) => (
          <ul ref={area.innerRef} {...area.droppableProps}>
            {list.map((item, index) => (
              <Draggable key={item.id} draggableId={String(item.id)} index={index} isDragDisabled={isFixed(item)}>
                {(provided, { isDragging }) => (
                  <SortableItem
                    provided={provided}
                    className={joinClasses('drag-item-wrap', isDragging && 'dragging', className)}
                    moveBy={isFixed(item) ? undefined : (step) => move(index, index + step)}
                  >
                    {cloneElement(listComponent as ReactElement<DragItemProps>, { data: item, provided, index })}
                  </SortableItem>
                )}
              </Draggable>
            ))}
            {area.placeholder}
          </ul>
        )}
      </Droppable>
    </DragDropContext>
  );
}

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
  useEffect(() => {
    // Tab goes from field to field; only an item without any is a stop itself.
    if (element.current && !element.current.querySelector('input, textarea, [contenteditable], [tabindex="0"]'))
      element.current.tabIndex = 0;
  }, []);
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
