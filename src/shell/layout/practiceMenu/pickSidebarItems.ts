/** The subjects worth a shortcut: all active ones when there are enough of them, else the first, filled up from others. */
export function pickSidebarItems<Item extends { active?: boolean }>(
  items: Item[],
  fallback: Item[],
  count = 5,
): Item[] {
  const active = items.filter((item) => item.active);
  if (active.length >= count) return active;
  if (items.length >= count) return items.slice(0, count);
  return [...items, ...fallback.slice(0, count - items.length)];
}
