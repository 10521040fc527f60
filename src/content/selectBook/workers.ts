/*
 * Connects the actions of the page with the server: loading the subject, searching books, saving
 * the selection, and the requests behind the dialog for a missing book. The loading watchers are
 * bound to `cleanSelectBookState`, so their answers do not matter once the page has closed or
 * changed its subject. The two that write to the server are not, since a save should finish even
 * when the user has left. Results go back through actions, whose reducer cases end the loading
 * flags.
 */
import { navigate } from '../../core/addresses/navigation.ts';
import { handleError } from '../../core/failures/errors.ts';
import { createNotification } from '../../core/failures/toasts.ts';
import { resetForm } from '../../core/forms.ts';
import { getUserSuggestedSubjectsSuccess, type SuggestedSubjects } from '../../core/shared/actions.ts';
import { t } from '../../core/translation/translation.ts';
import { selectUser } from '../../core/user/selectors.ts';
import { every, fetchesLatest, latest, shows, until } from '../../core/workers.ts';
import { without } from '../../ui/search/appliedFilters.ts';
import type { Book, FilteredResults } from '../records.ts';
import { readServerFilters } from '../shared/serverFilters.ts';
import * as actions from './actions.ts';
import { selectSelectBook } from './reducer.ts';

/**
 * The number of books asked for at a time, for a new search as well as for loading more.
 */
const BOOK_SEARCH_PAGE_SIZE = 24;

export const selectBookWatchers = [
  until(
    actions.cleanSelectBookState,
    fetchesLatest(
      actions.getSubjectDetailsOfUser,
      ({ subjectId }) => [`subjects/${subjectId}/user_books`],
      actions.getSubjectDetailsOfUserSuccess,
      shows('page-blocking', actions.getSubjectDetailsOfUserError),
    ),
  ),

  until(
    actions.cleanSelectBookState,
    latest(
      actions.getSelectBook,
      async ({ subjectId, queries, offset }, { apiRequest, put, select }) => {
        // `queries` is spread after the fixed parameters, so a key it shares with them wins. An
        // offset of 0 or undefined adds no parameter.
        const { data } = await apiRequest<{ result_sections: FilteredResults<Book>[] }>('search', 'GET', {
          type: 'books',
          subject_id: subjectId,
          limit: BOOK_SEARCH_PAGE_SIZE,
          ...queries,
          ...(offset && { offset }),
        });
        // An answer without sections counts as a search that found nothing.
        const found = data.result_sections[0] ?? { results: [] };
        // Only a request with an offset keeps the former results: with 24 in the store and an
        // offset of 24, another 24 make 48. A new search starts from an empty list.
        const former = (offset && select(selectSelectBook).selectBookData.results) || [];
        const section = { ...found, results: [...former, ...found.results] };
        const chosen = readServerFilters(queries, found);
        // With nothing read from the filters, the section goes out as it came and `appliedFilters`
        // in the store stays as it was.
        if (!chosen) return put(actions.getSelectBookSuccess(section));
        // The subject is a fixed parameter of this search, so it is kept out of the filters
        // applied by the user.
        const appliedFilters = without(chosen, 'subject_id');
        put(actions.getSelectBookSuccess({ ...section, applied_filters: appliedFilters }));
        put(actions.changeSelectBookFilters({ appliedFilters }));
      },
      (failure, { offset }, { put }) => {
        // The books that are there stay, and the list asks again.
        put(handleError(failure, offset ? 'notification' : 'page-blocking'));
        // Ends both loading flags; the results in the store are untouched.
        put(actions.getSelectBookError());
      },
    ),
  ),

  every(
    actions.addSelection,
    async ({ data: { selectionIds, subjectId, subjectName, singleBook } }, { apiRequest, put, select }) => {
      // Sends the complete list of ids, as the former collection is replaced and not added to.
      // Leaving the page resets `submitLoading` to false without stopping this work, which is what
      // the check before `navigate` builds on.
      const { data } = await apiRequest<{ suggested_subjects?: SuggestedSubjects }>(
        'public/books/replace_subject_collection',
        'PUT',
        { book_ids: selectionIds },
      );
      const title = singleBook ? 'select_book.selected_book_notification' : 'select_book.selected_books_notification';
      put(createNotification({ title: t(title) }));
      // The suggestions are optional in the answer; without them the present ones stay.
      if (data.suggested_subjects) put(getUserSuggestedSubjectsSuccess(data.suggested_subjects));
      // Whoever has left the page meanwhile is not pulled back.
      if (select(selectSelectBook).submitLoading) navigate(`/subjects/${subjectId}/${subjectName}`);
    },
    shows('notification', actions.addSelectionError),
  ),

  until(
    actions.cleanSelectBookState,
    fetchesLatest(
      actions.getSelectBookEducationTypes,
      ({ countryId }) => [`countries/${countryId}/education_types`],
      actions.getSelectBookEducationTypesSuccess,
      shows('ignore', actions.getSelectBookEducationTypesError),
    ),
  ),

  until(
    actions.cleanSelectBookState,
    latest(
      actions.getSelectBookUserDetails,
      async (_nothing, { apiRequest, put, select }) => {
        const { data } = await apiRequest<{ user: Parameters<typeof actions.getSelectBookUserDetailsSuccess>[0] }>(
          `users/${select(selectUser).id}`,
        );
        // The country in these details is what lets the dialog ask for the education types.
        put(actions.getSelectBookUserDetailsSuccess(data.user));
      },
      shows('ignore', actions.getSelectBookUserDetailsError),
    ),
  ),

  every(
    actions.setCandidateBook,
    async ({ data }, { apiRequest, put }) => {
      // `data` already has the `book_request` key, so the body is that object wrapped under its
      // name.
      await apiRequest('book_requests', 'POST', { ...data });
      put(createNotification({ title: t('modals.select_book_modal.candidate_book_notification') }));
      put(actions.setCandidateBookSuccess());
      // Closing and emptying the form happen only after the request has succeeded. After a failure
      // the dialog stays open with its values, and the user can send them again.
      put(actions.toggleSelectBookModal(false));
      put(resetForm(actions.SELECT_BOOK_MODAL_FORM));
    },
    shows('notification', actions.setCandidateBookError),
  ),
];
