/*
 * Keeps the lists of the community, the question on display and their loading flags in one slice.
 * For the lists, a request goes through `begin`, which tells a first page from a further one, and
 * its success or error goes through `end`. A success replaces the stored list with its payload;
 * nothing is appended here, so a payload with only the further page would drop the earlier
 * results. The single question has its own cases, because it has no pages but can be reloaded or
 * turn out to be removed.
 */
import { createReducer } from '@reduxjs/toolkit';
import type { AppliedFilters } from '../../ui/search/records.ts';
import type { PageQuery, QnaAnswer, QnaQuestion, QnaRank, QuestionsOverview, ResultsPage } from '../records.ts';
import * as actions from './actions.ts';

export interface WithCommunity {
  qaReducer: {
    /** The list on the screen gets its next page. The flags of the lists say that their first one loads. */
    loadingMore: boolean;
    overview: QuestionsOverview;
    loading: boolean;
    /** What narrows the overview: the address of its page says the same. */
    appliedFilters: AppliedFilters;
    myQuestionsData: ResultsPage<QnaQuestion>;
    loadingMyQuestions: boolean;
    myAnswersData: ResultsPage<QnaAnswer>;
    loadingMyAnswers: boolean;
    ranks: QnaRank[];
    /** The question that its page shows; empty until it has arrived. */
    questionDetails: QnaQuestion;
    questionDetailsLoading: boolean;
    relatedQuestions: actions.RelatedQuestions;
    loadingRelatedQuestions: boolean;
    /** The question that was asked for last has been removed. */
    isQuestionDeleted: boolean;
  };
}
type State = WithCommunity['qaReducer'];

/**
 * Typed with never, so that this one empty page fits lists of questions and of answers alike.
 */
const nothing: ResultsPage<never> = { results: [], total_count: 0 };
/**
 * The flags of the lists and of the question start raised: before the first request they count as
 * loading, not as empty.
 */
const initialState: State = {
  loadingMore: false,
  overview: nothing,
  loading: true,
  appliedFilters: {},
  myQuestionsData: nothing,
  loadingMyQuestions: true,
  myAnswersData: nothing,
  loadingMyAnswers: true,
  ranks: [],
  questionDetails: {},
  questionDetailsLoading: true,
  relatedQuestions: nothing,
  loadingRelatedQuestions: true,
  isQuestionDeleted: false,
};

/** The questions and answers of the community. */
export const qaReducer = createReducer(initialState, (on) => {
  on.addCase(actions.getQAOverview, (state, { payload }) => begin(state, 'loading', payload.data));
  on.addCase(actions.getQAOverviewSuccess, (state, { payload }) => ({
    ...end(state, 'loading'),
    overview: payload.data,
  }));
  on.addCase(actions.getQAOverviewError, (state) => end(state, 'loading'));
  // Without filters in the payload the same state object is returned, so nothing that reads it is
  // drawn again.
  on.addCase(actions.changeOverviewFilters, (state, { payload: { data } }) =>
    data.appliedFilters ? { ...state, appliedFilters: data.appliedFilters } : state,
  );

  on.addCase(actions.getMyQuestions, (state, { payload }) => begin(state, 'loadingMyQuestions', payload.data));
  on.addCase(actions.getMyQuestionsSuccess, (state, { payload }) => ({
    ...end(state, 'loadingMyQuestions'),
    myQuestionsData: payload.data,
  }));
  on.addCase(actions.getMyQuestionsError, (state) => end(state, 'loadingMyQuestions'));
  on.addCase(actions.getMyAnswers, (state, { payload }) => begin(state, 'loadingMyAnswers', payload.data));
  on.addCase(actions.getMyAnswersSuccess, (state, { payload }) => ({
    ...end(state, 'loadingMyAnswers'),
    myAnswersData: payload.data,
  }));
  on.addCase(actions.getMyAnswersError, (state) => end(state, 'loadingMyAnswers'));
  on.addCase(actions.getRanksSuccess, (state, { payload }) => ({ ...state, ...payload.data }));

  // A reload keeps the flag down, so the question already there does not give way to the loading
  // state while a fresh copy is fetched.
  on.addCase(actions.getQuestionDetails, (state, { payload }) => ({
    ...state,
    questionDetailsLoading: !payload.data.reload,
  }));
  // A reply whose question has no id stands for a removed one: the flag is set and the details
  // held so far are not overwritten. The loose comparison catches null and undefined alike.
  on.addCase(actions.getQuestionDetailsSuccess, (state, { payload: { data } }) =>
    data.questionDetails.id == null
      ? { ...state, isQuestionDeleted: true }
      : { ...state, ...data, questionDetailsLoading: false, isQuestionDeleted: false },
  );
  on.addCase(actions.getQuestionDetailsError, (state) => ({ ...state, questionDetailsLoading: false }));
  // The offset of this request lies one level deeper than that of the other lists, under
  // `queries`.
  on.addCase(actions.getRelatedQuestions, (state, { payload }) =>
    begin(state, 'loadingRelatedQuestions', payload.data.queries),
  );
  on.addCase(actions.getRelatedQuestionsSuccess, (state, { payload }) => ({
    ...end(state, 'loadingRelatedQuestions'),
    ...payload.data,
  }));
  on.addCase(actions.getRelatedQuestionsError, (state) => end(state, 'loadingRelatedQuestions'));
  // Only lowers the flag, whatever its name suggests; it is raised by a reply without an id.
  on.addCase(actions.setIsDeletedQuestion, (state) => ({ ...state, isQuestionDeleted: false }));
  // The related questions go too: should the next ones not load, these would stand under another question.
  on.addCase(actions.clearQuestionDetails, (state) => ({
    ...state,
    questionDetails: {},
    relatedQuestions: nothing,
    loadingMore: false,
  }));

  // Puts everything back, filters and ranks included, whereas clearing the details leaves the
  // other lists alone.
  on.addCase(actions.cleanQAState, () => initialState);
});

/**
 * The flags of the lists that load page by page, which are the ones that `begin` and `end` may
 * set.
 */
type Flag = 'loading' | 'loadingMyQuestions' | 'loadingMyAnswers' | 'loadingRelatedQuestions';

/**
 * Raises one of two flags and lowers the other. An offset of 20 is a further page: `loadingMore`
 * becomes true and the list's own flag false, so the list can stay on the screen. An offset of 0,
 * or no query, is a first page and does the reverse.
 */
function begin(state: State, flag: Flag, query?: PageQuery): State {
  const isFurther = Boolean(query?.offset);
  return { ...state, [flag]: !isFurther, loadingMore: isFurther };
}
/**
 * Lowers both flags, so it need not know which of them `begin` had raised.
 */
const end = (state: State, flag: Flag): State => ({ ...state, [flag]: false, loadingMore: false });

export const selectCommunity = (state: WithCommunity) => state.qaReducer;
