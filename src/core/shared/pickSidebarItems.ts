/** The subjects that get a shortcut: all active ones if there are enough, else the first ones and some of `fallback`. */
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
