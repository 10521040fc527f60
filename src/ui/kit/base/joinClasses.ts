/** The class list of an element, without the parts that do not apply. */
export function joinClasses(...parts: (string | false | null | undefined)[]) {
  return parts.filter(Boolean).join(' ');
}
