interface WithSearchTexts {
  searchReducer?: { search_terms?: string };
  searchDetailsReducer?: { search_terms?: string };
}

/** What is being searched for, over everything or else among one kind of result. */
export const selectSearchText = ({ searchReducer, searchDetailsReducer }: WithSearchTexts) =>
  searchReducer?.search_terms || searchDetailsReducer?.search_terms || '';
