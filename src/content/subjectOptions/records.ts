/** A subject that something new can be about. */
export interface SubjectOption {
  id: number;
  name: string;
  icon_url?: string;
  /** Of a language that is a subject. */
  locale?: { language: { id: number } } | null;
  /** Is offered when a search finds nothing. */
  fallback?: boolean;
}
export interface AvailableSubjects {
  subjects: SubjectOption[];
}
