import { selectSearch, selectSearchDetails, type WithSearch } from './reducer.ts';

/** The text that is searched for: everywhere, or else among one kind of result. */
export const selectSearchText = (state: WithSearch) =>
  selectSearch(state).search_terms || selectSearchDetails(state).search_terms;
