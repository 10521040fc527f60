/** The subjects whose name contains the text as it was typed; none for a text of blanks. */
export function filterSubjects<Subject extends { name: string }>(subjects: readonly Subject[], text: string) {
  const wanted = text.toLocaleLowerCase();
  return text.trim() ? subjects.filter(({ name }) => name.toLocaleLowerCase().includes(wanted)) : [];
}
