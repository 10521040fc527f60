import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import type { ExerciseType } from '../../core/records.ts';
import { openRatingModal } from '../actions.ts';
import {
  cleanExerciseTypesState,
  getExerciseTypes,
  getExerciseTypesError,
  getExerciseTypesSuccess,
  getResultDetails,
  getResultDetailsError,
  getResultDetailsSuccess,
} from './actions.ts';
import type { ExerciseResult, ResultRow } from './records.ts';

/** The finished run that the page shows, and the ways to practise again. */
export interface ResultDetailsState extends ExerciseResult {
  loading: boolean;
  words_with_performance: ResultRow[];
  /** The language of the lists; none for lists without a foreign one. */
  prioritizedLanguage?: string;
  orderOptions: string[];
  exerciseTypes: ExerciseType[];
  /** Names of sections, in Dutch. The last stands for words that were not asked. */
  orderedSections: string[];
  /** The page asks the phone's store for its review prompt. */
  ratingModal: { open: boolean };
}
export interface WithResultDetails {
  resultDetailsReducer: ResultDetailsState;
}

export const RESULT_DETAILS_INITIAL_STATE: ResultDetailsState = {
  loading: false,
  words_with_performance: [],
  prioritizedLanguage: '',
  orderOptions: [],
  exerciseTypes: [],
  orderedSections: ['Fout', 'Meestal fout', 'Soms fout', 'Meestal goed', 'Goed', 'Nog niet geoefend'],
  ratingModal: { open: false },
};

export const resultDetailsReducer = createReducer(RESULT_DETAILS_INITIAL_STATE, (on) => {
  on.addCase(getResultDetailsSuccess, (state, { payload: { data } }) => ({
    ...state,
    ...data,
    prioritizedLanguage: data.prioritized_language?.locale,
    loading: false,
  }));
  on.addCase(getExerciseTypesSuccess, (state, { payload }) => {
    state.exerciseTypes = payload.exerciseTypes;
    state.loading = false;
  });
  on.addCase(openRatingModal, (state) => {
    state.ratingModal = { open: true };
  });
  on.addCase(cleanExerciseTypesState, () => RESULT_DETAILS_INITIAL_STATE);
  on.addMatcher(isAnyOf(getResultDetails, getExerciseTypes), (state) => {
    state.loading = true;
  });
  on.addMatcher(isAnyOf(getResultDetailsError, getExerciseTypesError), (state) => {
    state.loading = false;
  });
});

export const selectResultDetails = (state: WithResultDetails) => state.resultDetailsReducer;
