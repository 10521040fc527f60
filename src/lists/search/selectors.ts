import { selectSearch, selectSearchDetails, type WithSearch } from './reducer.ts';

/** The text that is searched for: among one kind of result on the page of that kind, else everywhere. */
export const selectSearchText = (type: string) => (state: WithSearch) =>
  (type ? selectSearchDetails(state) : selectSearch(state)).search_terms;
