import type en from '../../texts/enLocale.json';

/** What a list can be narrowed by, as the servers name it. */
export type FilterName = keyof typeof en.search.filters;

/** What the user has chosen, in that order: filters, `search_terms`, `sort_direction` and `sort_field`. */
export type AppliedFilters = Readonly<Record<string, string | number>>;

export type FilterEntry = string | number | { id: string | number; name: string };
export interface SchoolTrackSection {
  section_name: string;
  school_tracks: { id: string | number; name: string }[];
}
/** What can be chosen in the present result. */
export type AvailableFilters = Readonly<
  { school_track_id?: SchoolTrackSection[] } & {
    [Name in Exclude<FilterName, 'school_track_id'>]?: FilterEntry[];
  }
>;

export interface SortOption {
  value: string;
  title: string;
  /** For an order that needs both. */
  options?: { sort_field: string; sort_direction: string };
}
