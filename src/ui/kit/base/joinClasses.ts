/** The class list of an element, without the parts that do not apply. */
export function joinClasses(...parts: (string | false | 0 | null | undefined)[]) {
  return parts.filter(Boolean).join(' ');
}
