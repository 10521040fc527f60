/*
 * Draws one section of the search over everything, with links to the page that holds all results
 * of that kind. The heading is a link in any case, and a button joins it when there may be more to
 * see. Both report the press through `onOpen` without a result; a pressed card reports itself
 * through `SearchResults`.
 */
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { CustomLink } from '../../ui/buttons/CustomLink.tsx';
import { buildAppliedFilters } from '../../ui/search/appliedFilters.ts';
import { readSearchAddress, writeSearchAddress } from './address.ts';
import type { SearchResultSection } from './records.ts';
import { type ResultHandlers, SearchResults } from './results/SearchResults.tsx';
import { SearchFilter } from './SearchFilter.tsx';
import { SEARCH_OVERVIEW_BOOKS_LIMIT, SEARCH_OVERVIEW_LIMIT } from './sections.ts';

/** The best results of one kind, with the way to all of them. */
export function SearchOverviewSection({
  section,
  ...handlers
}: Omit<ResultHandlers, 'onOpen'> & {
  section: SearchResultSection;
  /** Without a result it is the heading that is pressed. */
  onOpen: (section: SearchResultSection, result?: Parameters<ResultHandlers['onOpen']>[1]) => void;
}) {
  const { t } = useTranslation();
  const { search_type, name, results, applied_grade_filters_display: chosenFor } = section;
  // A section filled to this limit may have more results, so it gets the button. One chosen by
  // level and class gets it even when shorter.
  const limit = search_type === 'books' ? SEARCH_OVERVIEW_BOOKS_LIMIT : SEARCH_OVERVIEW_LIMIT;
  const link = getSectionPath(section);
  const report = () => handlers.onOpen(section);
  return (
    <SearchFilter
      title={
        <CustomLink to={link} onClick={report}>
          {name} {chosenFor && <span className="chosen-for">{chosenFor}</span>}
        </CustomLink>
      }
      content={
        (results.length >= limit || chosenFor) && (
          <Button type="link" color="purple" tabIndex={0} title={t('search.look_at')} link={link} onClick={report} />
        )
      }
    >
      <SearchResults section={section} {...handlers} />
    </SearchFilter>
  );
}

/** All results of the kind, chosen by the same filters. */
function getSectionPath({ search_type, applied_filters = {}, available_filters = {} }: SearchResultSection) {
  const address = readSearchAddress();
  // The section's own filters come last and win over those of the address. The text and
  // `change_filters` are carried over from the address, so the details page starts from the same
  // search.
  const filters = { ...address.filters, ...buildAppliedFilters(applied_filters, available_filters) };
  return writeSearchAddress(`/search/${search_type}`, { ...address, filters });
}
