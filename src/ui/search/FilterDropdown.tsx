/*
 * Draws the menu for a single filter and hands a complete new set of applied filters to `onChange`
 * when an option is chosen or reset. It keeps no state of its own: the chosen option is worked out
 * from `applied` at each render, so a choice shows only once the caller passes the changed set
 * back. School tracks are nested by section and applied as an id with a name, while the other
 * filters are flat lists whose entries `toOption` brings into one shape.
 */
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Dropdown } from '../dropdowns/Dropdown.tsx';
import { without } from './appliedFilters.ts';
import { getQaStatusIcon } from './getQaStatusIcon.ts';
import type { AppliedFilters, AvailableFilters, FilterEntry, FilterName, SchoolTrackSection } from './records.ts';

interface FilterDropdownProps {
  name: FilterName;
  available: AvailableFilters;
  applied: AppliedFilters;
  menuHeight: string | number;
  onChange: (applied: AppliedFilters) => void;
}
/** Filters whose values are plain numbers: these show with the name of the filter. */
const numberedFilters: FilterName[] = ['grade_number', 'book_edition_number', 'book_chapter', 'book_paragraph'];

export function FilterDropdown({ name, available, applied, menuHeight, onChange }: FilterDropdownProps) {
  const { t } = useTranslation();
  const label = t(`search.filters.${name}`);
  const shared = { type: 'simple', label, drawerTitle: label, menuHeight, menuPosition: 'right' } as const;

  if (name === 'school_track_id') {
    const { school_track_name: title } = applied;
    // The button takes its title from the applied name and not from a lookup of the id, so an id
    // without a name counts as not chosen.
    const isChosen = applied.school_track_id !== undefined && title !== undefined;
    return (
      <Dropdown<SchoolTrackSection, true>
        {...shared}
        nested
        options={available.school_track_id}
        optionSectionKey="section_name"
        optionSectionBodyKey="school_tracks"
        optionValueKey="name"
        optionTitleKey="name"
        selected={isChosen}
        value={isChosen ? { name: String(title) } : null}
        onChange={(track) => onChange({ ...applied, school_track_id: track.id, school_track_name: track.name })}
        resetSelectedValue={() => onChange(without(applied, 'school_track_id', 'school_track_name'))}
      />
    );
  }

  const options = available[name]?.map((entry) => toOption(entry, name)) ?? [];
  // Compared as text, because an applied `'3'` has to match the entry 3.
  const chosen = options.find(({ value }) => String(value) === String(applied[name]));
  // A bare 3 would say little on a closed menu: with the label "School year" it reads "School year
  // 3". The options in the open list keep their plain titles.
  const title = chosen && numberedFilters.includes(name) ? `${label} ${chosen.value}` : chosen?.title;
  return (
    <Dropdown
      {...shared}
      options={options}
      selected={Boolean(chosen)}
      value={chosen ? { ...chosen, title } : null}
      onChange={({ value }) => onChange({ ...applied, [name]: value })}
      resetSelectedValue={() => onChange(without(applied, name))}
    />
  );
}

function toOption(entry: FilterEntry, filter: FilterName) {
  const { id, name } = typeof entry === 'object' ? entry : { id: entry, name: String(entry) };
  return { value: id, title: name, icon: filter === 'status_for_admin' ? getQaStatusIcon({ id }) : '' };
}
