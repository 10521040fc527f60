/*
 * Shows the search bar with filters over a handful of books, and the plainer bar that has just a
 * text and an order. The bar does not filter by itself here: it reports the applied filters,
 * `Books` keeps them and works out the matching books, and these go back in as children. Each
 * `Books` has its own state, so a search in one specimen leaves the others alone.
 */
import { useState } from 'react';
import { couchIcon } from '../ui/pictures/illustrations.ts';
import { FilterSort } from '../ui/search/FilterSort.tsx';
import type { AppliedFilters, AvailableFilters } from '../ui/search/records.ts';
import { SearchFilterSort, type SearchFilterSortProps } from '../ui/search/SearchFilterSort.tsx';
import { Specimen } from './Specimen.tsx';

/**
 * Apart from `title`, the field names are the filter keys, and the ids must occur in the filters
 * below. Title and grade together form the row's React key, so that pair has to stay unique: the
 * two books called Stepping Stones differ by grade.
 */
const books = [
  { title: 'Stepping Stones', subject_id: 1, school_track_id: 11, grade_number: 1, status_for_admin: 'approved' },
  { title: 'Stepping Stones', subject_id: 1, school_track_id: 12, grade_number: 2, status_for_admin: 'to_check' },
  { title: 'All Right!', subject_id: 1, school_track_id: 21, grade_number: 3, status_for_admin: 'approved' },
  { title: 'Grandes Lignes', subject_id: 2, school_track_id: 12, grade_number: 2, status_for_admin: 'flagged' },
  { title: 'D’accord!', subject_id: 2, school_track_id: 21, grade_number: 3, status_for_admin: 'approved' },
  { title: 'Neue Kontakte', subject_id: 3, school_track_id: 21, grade_number: 4, status_for_admin: 'to_check' },
];
/**
 * The shape differs per filter: school tracks are grouped in sections, grades are bare numbers,
 * and the others are records with an id and a name. The ids are compared strictly with the book
 * fields, so 1 and '1' would not match.
 */
const availableFilters: AvailableFilters = {
  school_track_id: [
    { section_name: 'Vmbo', school_tracks: [{ id: 11, name: 'Vmbo-t' }] },
    {
      section_name: 'Havo and vwo',
      school_tracks: [
        { id: 12, name: 'Havo' },
        { id: 21, name: 'Vwo' },
      ],
    },
  ],
  grade_number: [1, 2, 3, 4],
  subject_id: [
    { id: 1, name: 'English' },
    { id: 2, name: 'French' },
    { id: 3, name: 'German' },
  ],
  status_for_admin: [
    { id: 'approved', name: 'Approved' },
    { id: 'to_check', name: 'To check' },
    { id: 'flagged', name: 'Flagged' },
  ],
};
const sortOptions = [
  { value: 'rel', title: 'Most relevant' },
  { value: 'desc', title: 'Newest first' },
];
const listOrders = [
  { key: 'alphabetical', title: 'Alphabetically' },
  { key: 'language', title: 'Language' },
];

export default function Search() {
  // Holds the whole option and not its key, as the bar takes and returns the record itself.
  const [order, setOrder] = useState(listOrders[0]);
  const [typed, setTyped] = useState('');
  return (
    <>
      <Specimen name="SearchFilterSort" wide>
        <Books sortOptions={sortOptions} />
      </Specimen>
      <Specimen name="SearchFilterSort, filters always in sight, search beside them" wide>
        <Books showFullBar searchRight filterOrder={['school_track_id', 'grade_number', 'subject_id']} />
      </Specimen>
      <Specimen name="SearchFilterSort without a search field; of an empty list" wide>
        <Books showFullBar withoutSearch />
        <SearchFilterSort
          emptyTitle="No books yet"
          emptyDescription="Choose the books that you use at school."
          emptyImage={couchIcon}
          emptyBtn={{ title: 'Choose books', onClick: () => {} }}
          emptyExtraBtn={{ title: 'Search', icon: 'search', onclick: () => {} }}
        />
      </Specimen>
      <Specimen name="FilterSort" wide>
        <FilterSort
          text={typed}
          handleFilter={setTyped}
          handleSorting={setOrder}
          sortingOptions={listOrders}
          selectedSortingOption={order}
        />
        <p>{typed}</p>
      </Specimen>
    </>
  );
}

/**
 * The given props are spread after the defaults, so a specimen can replace any of those, including
 * the filters and their handler. The rows are written as children in the JSX and win over children
 * passed in as a prop.
 */
function Books(props: SearchFilterSortProps) {
  // Starts without filters, so all six books show. A change brings the complete set, which
  // replaces the old one and is not merged into it.
  const [appliedFilters, setAppliedFilters] = useState<AppliedFilters>({});
  // The search text travels in the same object as the filters and is missing at first. Without the
  // default it would be turned into the text "undefined" and match no title.
  const { search_terms = '' } = appliedFilters;
  // A book stays when its title contains the text, in any case, and its other fields agree with
  // the filters. A filter that is null or undefined falls back to the book's own value and so
  // compares equal. With subject 2 and grade 3 applied, Grandes Lignes drops out on its grade and
  // D’accord! remains.
  const found = books.filter(
    (book) =>
      book.title.toLowerCase().includes(String(search_terms).toLowerCase()) &&
      Object.entries(book).every(([key, value]) => key === 'title' || (appliedFilters[key] ?? value) === value),
  );
  return (
    <SearchFilterSort
      searchPlaceholder="Find a book"
      appliedFilters={appliedFilters}
      availableFilters={availableFilters}
      changeFilters={(change) => setAppliedFilters(change.appliedFilters)}
      isResults={found.length > 0}
      {...props}
    >
      {found.map(({ title, grade_number }) => (
        <div key={`${title}${grade_number}`} className="gallery-row">
          {title} {grade_number}
        </div>
      ))}
    </SearchFilterSort>
  );
}
