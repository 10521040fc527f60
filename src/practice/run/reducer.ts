import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import type { PracticeSelection } from '../../core/addresses/openPages.ts';
import {
  catchUpSuccess,
  clearExerciseState,
  handleExerciseTypes,
  handleWordsTypoCheckerSuccess,
  restartExercise,
  restartExerciseSuccess,
  resumeExercise,
  resumeExerciseSuccess,
  saveHintTypeAndStart,
  saveHintTypeError,
  saveSettingsError,
  saveSettingsRequest,
  sendAnswerError,
  sendAnswerSuccess,
  setHintType,
  setSelectedWords,
  setStartExercise,
  skipOnboarding,
  skipOnboardingError,
  startExercise,
  startExerciseError,
  toggleSettingsModal,
} from '../actions.ts';
import type { AnswerReply, ExerciseStreak, HintType, WordListExercise, WordQueue } from '../records.ts';
import type { TypoCheckResult } from '../shared/checking/records.ts';
import { type ExerciseTypeFlags, getExerciseTypeFlags } from './exerciseTypeFlags.ts';

/** The run that is open, and the selection that the next one starts from. */
export interface ExerciseState
  extends Omit<WordListExercise, 'id' | 'word_queue' | 'all_configuration' | 'configuration' | 'exercise_type_code'>,
    Partial<Pick<WordListExercise, 'configuration'>>,
    Partial<Pick<PracticeSelection, 'exercise_type_name' | 'exercise_type_icon_name'>> {
  /** Null before a run is there; the text from the address until the run has loaded. */
  id: number | string | null;
  exercise_type_code: WordListExercise['exercise_type_code'] | '';
  /** The order that the engine was last built from; the engine itself is the practice page's. */
  word_queue: WordQueue;
  /** Without a locale until a run is loaded. */
  all_configuration: Partial<WordListExercise['all_configuration']>;
  list_ids: (number | string)[];
  selected_words: string[][];
  hint_type: HintType | null;
  /** The learner has gone past the explanation of the mode. */
  is_start: boolean;
  /** A restarted run shows already, and its reply has not come yet. */
  isRestart: boolean;
  /** The order has come from elsewhere. The question on the screen may stay for a while. */
  isCatchingUp: boolean;
  showFlag: boolean;
  settingsModal: { open: boolean };
  exerciseTypes: ExerciseTypeFlags;
  checkedWords: TypoCheckResult[];
  streaks: ExerciseStreak | null;
  respData: AnswerReply | null;
  loading?: boolean;
}
export interface WithExercise {
  exerciseReducer: ExerciseState;
}

/** What the mode is called. A run that was opened by its address knows no selection. */
export const getExerciseName = ({ exercise_types, exercise_type_code, exercise_type_name = '' }: ExerciseState) =>
  exercise_types.find(({ code }) => code === exercise_type_code)?.name ?? exercise_type_name;

const emptyQueue: WordQueue = {
  normal: [],
  incorrect: [],
  need_to_practise_words: [],
  in_progress: [],
  block_words: [],
  current_block_number: 1,
  learned_words_count: 0,
};

/** A new run must not end with the result of the one before. */
const notOver = { streaks: null, respData: null };

const initialState: ExerciseState = {
  id: null,
  words: [],
  word_queue: emptyQueue,
  combined: false,
  list_languages: {},
  special_characters: {},
  all_configuration: {},
  logic_parameters: { block_size: 1, max_words_in_progress: 1, new_word_count: 1 },
  exercise_types: [],
  exercise_type_code: '',
  show_onboarding: false,
  allow_typochecker: false,
  is_start: false,
  selected_words: [],
  list_ids: [],
  hint_type: null,
  isRestart: false,
  isCatchingUp: false,
  showFlag: true,
  settingsModal: { open: false },
  exerciseTypes: {
    isDictateType: false,
    isToetsType: false,
    isHintsType: false,
    isInYourMindType: false,
    isMultipleChoiceType: false,
    isSpellingType: false,
    isLearningType: false,
    isMatchingType: false,
  },
  checkedWords: [],
  ...notOver,
};

export const exerciseReducer = createReducer(initialState, (on) => {
  on.addCase(setSelectedWords, (state, { payload }) => ({ ...state, ...(payload.data as Partial<ExerciseState>) }));
  on.addCase(startExercise, (state) => ({
    ...state,
    ...notOver,
    loading: true,
    words: [],
    word_queue: emptyQueue,
  }));
  on.addCase(startExerciseError, (state) => ({ ...state, loading: false, isRestart: false }));

  // By the id the page knows whether the run of its address is already loading.
  on.addCase(resumeExercise, (state, { payload }) => ({ ...state, id: payload.id }));
  on.addCase(resumeExerciseSuccess, (state, { payload: { data } }) => {
    const hint_type = { value: data.all_configuration.subtype };
    return {
      ...state,
      ...data,
      list_ids: Object.keys(data.list_languages),
      hint_type,
      loading: false,
      is_start: false,
      isRestart: false,
      isCatchingUp: false,
      // Without a kind of hint there is no hint to practise with, so the learner chooses one first.
      show_onboarding: data.exercise_type_code === 'hints' ? !hint_type.value : data.show_onboarding,
    };
  });

  on.addCase(catchUpSuccess, (state, { payload: { data } }) => ({
    ...state,
    ...data,
    id: state.id,
    // Who practises already needs no explanation of the mode.
    show_onboarding: state.show_onboarding,
    isCatchingUp: true,
  }));

  // Settings and order apply at once, whether or not the server accepts them: the run goes on on the device.
  on.addCase(restartExercise, (state, { payload: { data } }) => ({
    ...state,
    ...notOver,
    word_queue: data.word_queue,
    all_configuration: data.configuration,
    isRestart: true,
    isCatchingUp: false,
  }));
  on.addCase(restartExerciseSuccess, (state, { payload: { data } }) => ({
    ...state,
    ...data,
    // The order and settings that were sent. The server's would shuffle the words again before the learner's eyes.
    word_queue: state.word_queue,
    all_configuration: state.all_configuration,
    // Who practises already needs no explanation of the mode.
    show_onboarding: state.show_onboarding,
    loading: false,
    isRestart: false,
  }));
  on.addCase(saveSettingsRequest, (state, { payload: { data } }) => ({
    ...state,
    word_queue: data.word_queue,
    all_configuration: data.allConfiguration,
    isCatchingUp: false,
  }));
  on.addCase(toggleSettingsModal, (state, { payload }) => ({ ...state, settingsModal: payload.data }));

  on.addCase(setHintType, (state, { payload }) => ({ ...state, ...payload.data }));
  on.addCase(setStartExercise, (state) => {
    state.is_start = true;
    state.loading = false;
    // Settings that are saved later take the kind of hint with them.
    if (state.hint_type?.value) state.all_configuration.subtype = state.hint_type.value;
  });

  on.addCase(handleExerciseTypes, (state, { payload }) => ({
    ...state,
    exerciseTypes: getExerciseTypeFlags(payload.displayType),
  }));
  on.addCase(handleWordsTypoCheckerSuccess, (state, { payload }) => ({ ...state, ...payload }));
  on.addCase(sendAnswerSuccess, (state, { payload }) => ({
    ...state,
    respData: payload.data,
    streaks: payload.streaks ?? null,
  }));
  on.addCase(clearExerciseState, () => initialState);

  on.addMatcher(isAnyOf(skipOnboarding, saveHintTypeAndStart), (state) => ({ ...state, loading: true }));
  on.addMatcher(isAnyOf(skipOnboardingError, saveSettingsError, saveHintTypeError, sendAnswerError), (state) => ({
    ...state,
    loading: false,
  }));
});

export const selectExercise = (state: WithExercise) => state.exerciseReducer;
