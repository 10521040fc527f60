import type { ExamSchoolTrack } from '../../records.ts';
import type { ExamsFilters } from '../actions.ts';

export type ExamVariant = NonNullable<ExamSchoolTrack['subject_variants']>[number];
export interface ExamChoice {
  /** Without one, the exams of all levels. */
  track?: ExamSchoolTrack;
  variant?: ExamVariant;
}

/** The level and the variant that filters name; where they name none, the user's own. Null stands for all levels. */
export function findExamChoice(tracks: readonly ExamSchoolTrack[], filters: ExamsFilters | null): ExamChoice {
  if (!filters) return {};
  const track = findOption(tracks, filters.school_track_id);
  return { track, variant: findOption(track?.subject_variants, filters.subject_variant_id) };
}

const findOption = <Option extends { id: number; selected?: boolean }>(
  options: readonly Option[] = [],
  wanted?: number | string,
) => options.find(({ id, selected }) => (wanted === undefined ? selected : String(id) === String(wanted)));
