/** A copy of the list in which one item has gone to another place. */
export function moveItem<Item>(list: readonly Item[], from: number, to: number) {
  const moved = [...list];
  moved.splice(to, 0, ...moved.splice(from, 1));
  return moved;
}
