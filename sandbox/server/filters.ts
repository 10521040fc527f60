import type { FilteredResults } from '../../src/content/records.ts';
import type { AppliedFilters, FilterEntry, FilterName } from '../../src/ui/search/records.ts';

type Facet = Exclude<FilterName, 'school_track_id'>;
interface Search<Row> {
  /** As it came; `search_terms`, `offset` and `limit` work everywhere. */
  query: Record<string, string>;
  searchType: string;
  textOf: (row: Row) => string;
  /** The values of a row by which it can be found. */
  facets: { [Name in Facet]?: (row: Row) => FilterEntry[] };
  tracksOf?: (row: Row) => { id: number; name: string }[];
  /** What is chosen for a user who has chosen nothing; left out when it would leave nothing. */
  defaults?: AppliedFilters;
}

/** Narrows rows by a text and by filters, and tells which other filters there are. */
export function filterRows<Row>(rows: readonly Row[], search: Search<Row>): FilteredResults<Row> {
  const { query, searchType, textOf, facets, tracksOf, defaults = {} } = search;
  const readers = Object.entries<((row: Row) => FilterEntry[]) | undefined>({ ...facets, school_track_id: tracksOf });
  const keep = (chosen: AppliedFilters) =>
    rows.filter(
      (row) =>
        textOf(row)
          .toLowerCase()
          .includes((query.search_terms ?? '').toLowerCase()) &&
        readers.every(([name, read]) => {
          const value = chosen[name];
          return !value || !read || read(row).some((entry) => String(idOf(entry)) === String(value));
        }),
    );

  const asked = Object.fromEntries(readers.flatMap(([name]) => (query[name] ? [[name, query[name]]] : [])));
  const isPreset = query.apply_default_filters === 'true' && keep(defaults).length > 0;
  const applied_filters = isPreset ? defaults : asked;
  const kept = keep(applied_filters);
  const offset = Number(query.offset ?? 0);
  const limit = Number(query.limit ?? kept.length);

  const valuesOf = (read: (row: Row) => FilterEntry[]) =>
    [...new Map(rows.flatMap(read).map((entry) => [idOf(entry), entry])).values()].sort(byId);
  const offered = readers.flatMap(([name, read]) =>
    read && name !== 'school_track_id' ? [[name, valuesOf(read)] as const] : [],
  );
  const school_tracks = (tracksOf ? valuesOf(tracksOf) : []) as { id: number; name: string }[];
  const sections = school_tracks.length > 0 && [{ section_name: 'Voortgezet onderwijs', school_tracks }];
  return {
    results: kept.slice(offset, offset + limit),
    total_count: kept.length,
    search_type: searchType,
    applied_filters,
    available_filters: { ...(sections && { school_track_id: sections }), ...Object.fromEntries(offered) },
  };
}

const idOf = (entry: FilterEntry) => (typeof entry === 'object' ? entry.id : entry);
const byId = (one: FilterEntry, other: FilterEntry) => (idOf(one) < idOf(other) ? -1 : 1);
