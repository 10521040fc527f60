interface WithSearchTexts {
  searchReducer?: { search_terms?: string };
  searchDetailsReducer?: { search_terms?: string };
}

/** The text that is searched for: everywhere, or else among one kind of result. */
export const selectSearchText = ({ searchReducer, searchDetailsReducer }: WithSearchTexts) =>
  searchReducer?.search_terms || searchDetailsReducer?.search_terms || '';
