/*
 * Keeps the state of the whole sign-up: the form's starting values, the role and age, the
 * education choices, the motivations, and flags for the requests under way. Many payloads carry a
 * `data` object that is merged into the state as it stands, so its keys must be names of state
 * fields. Redux Toolkit wants cases before matchers, and one action may pass through a case and
 * several matchers in turn.
 */
import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import type { Values } from '../../core/forms.ts';
import {
  clearEducationFormField,
  getEducationTypes,
  getEducationTypesError,
  getEducationTypesSuccess,
  getSchoolsError,
  getSchoolsRequest,
  getSchoolsSuccess,
  getUserEducationDetails,
  getUserEducationDetailsError,
  saveEducationDetailsError,
  saveEducationDetailsRequest,
  saveEducationDetailsSuccess,
  setEducationInfo,
  setEducationInitialInfo,
} from '../education/actions.ts';
import { downgradeTeacher, downgradeTeacherError } from '../email/actions.ts';
import type {
  Country,
  EducationDetails,
  EducationLevel,
  EducationType,
  Motivation,
  School,
  SchoolClass,
  UserAccount,
} from '../records.ts';
import {
  getMotivationDataError,
  getMotivationDataSuccess,
  getMotivationsDataRequest,
  updatePersonalInfoError,
  updatePersonalInfoRequest,
  updatePersonalInfoSuccess,
} from '../steps/actions.ts';
import {
  checkEmailIfExistError,
  checkEmailIfExistRequest,
  cleanSignUpState,
  setAge,
  setInitialValues,
  setIsSocialLogin,
  setIsTeacher,
  signUpError,
  signUpRequest,
  signUpRerun,
  signUpSuccess,
} from './actions.ts';

/**
 * The slice is typed together with its key, so a selector can ask for `WithSignUp & WithUser` and
 * name just the parts it reads.
 */
export interface WithSignUp {
  signUpReducer: {
    /** The account or the personal info is being sent. */
    loading: boolean;
    needToExecuteRecaptcha: boolean;
    /**
     * They also decide whether the form asks for the birthday and the email after a social
     * sign-in.
     */
    initialValues: Values;
    /** In years, with a fraction. */
    age: number | null;
    isSocialLogin: boolean;
    isTeacher: boolean;
    /** The key of the text. */
    teacherWarningMessage: 'sign_up.teacher_validation' | null;
    /**
     * Once it is there, `selectAccountId` takes the id from here before looking elsewhere.
     */
    user_account: UserAccount | null;
    downgradeLoading: boolean;

    countries: Country[];
    education_types: EducationType[];
    levels: EducationLevel[];
    classes: SchoolClass[];
    schools: School[];
    /** The choice on the screen. */
    educationDetails: EducationDetails;
    /** The choice that the server holds. */
    educationInitialDetails: EducationDetails;
    educationTypeLoading: boolean;
    schoolLoading: boolean;
    saveEducationLoading: boolean;

    /** Empty when they could not be loaded. */
    motivationData: Motivation[] | null;
    motivationDataLoading: boolean;
  };
}

/** Not beside the rules of choosing, which load later. */
export const noEducation: EducationDetails = {
  country: null,
  education_type: null,
  level: null,
  class: null,
  school: null,
};
/**
 * `cleanSignUpState` returns to this object, so a new field needs the value here that suits a
 * fresh visitor. The box for marketing emails starts ticked.
 */
const initialState: WithSignUp['signUpReducer'] = {
  loading: false,
  needToExecuteRecaptcha: false,
  initialValues: { marketing_email_preference: true },
  age: null,
  isSocialLogin: false,
  isTeacher: false,
  teacherWarningMessage: null,
  user_account: null,
  downgradeLoading: false,

  countries: [],
  education_types: [],
  levels: [],
  classes: [],
  schools: [],
  educationDetails: noEducation,
  educationInitialDetails: noEducation,
  educationTypeLoading: false,
  schoolLoading: false,
  saveEducationLoading: false,

  motivationData: null,
  motivationDataLoading: false,
};

/** Everything about signing up, from the first form to the last step. */
export const signUpReducer = createReducer(initialState, (on) => {
  // Drops the education, the motivations and the loading flags too, not just the form's part.
  on.addCase(cleanSignUpState, () => initialState);

  // The role and the initial values stay as they were; `selectSignsUpAsTeacher` still needs the
  // role until the user's record has loaded.
  on.addCase(signUpSuccess, (state, { payload }) => ({ ...state, ...payload.data, loading: false }));
  on.addCase(signUpRerun, (state, { payload }) => ({ ...state, ...payload.data }));
  on.addCase(setIsTeacher, (state, { payload }) => ({ ...state, ...payload.data }));
  // A warning belongs to the address asked about before, so it goes as soon as another is asked
  // about.
  on.addCase(checkEmailIfExistRequest, (state) => {
    state.teacherWarningMessage = null;
  });
  on.addCase(checkEmailIfExistError, (state, { payload }) => {
    state.teacherWarningMessage = payload.displayTeacherWarning ? 'sign_up.teacher_validation' : null;
  });
  on.addCase(downgradeTeacher, (state) => {
    state.downgradeLoading = true;
  });
  on.addCase(downgradeTeacherError, (state) => {
    state.downgradeLoading = false;
  });

  // The countries stay, and so do the loading flags; what depends on a choice is emptied, both on
  // the screen and in the copy of what the server holds.
  on.addCase(clearEducationFormField, (state) => {
    state.education_types = [];
    state.levels = [];
    state.classes = [];
    state.schools = [];
    state.educationDetails = noEducation;
    state.educationInitialDetails = noEducation;
  });
  // Lists that the payload does not contain keep their former content.
  on.addCase(getEducationTypesSuccess, (state, { payload }) => ({
    ...state,
    ...payload.data,
    educationTypeLoading: false,
  }));
  on.addCase(getSchoolsRequest, (state) => {
    state.schoolLoading = true;
  });
  // The schools and the lowered flag arrive in one step, so no render sees one without the other.
  on.addCase(getSchoolsSuccess, (state, { payload }) => ({ ...state, ...payload.data, schoolLoading: false }));
  on.addCase(getSchoolsError, (state) => {
    state.schoolLoading = false;
  });
  on.addCase(saveEducationDetailsRequest, (state) => {
    state.saveEducationLoading = true;
  });

  on.addCase(getMotivationsDataRequest, (state) => {
    state.motivationDataLoading = true;
  });
  on.addCase(getMotivationDataSuccess, (state, { payload }) => {
    state.motivationDataLoading = false;
    state.motivationData = payload.motivationData;
  });
  // Null means that nothing has been loaded yet, and an empty list that loading failed. `??=`
  // keeps a list that an earlier request brought.
  on.addCase(getMotivationDataError, (state) => {
    state.motivationDataLoading = false;
    state.motivationData ??= [];
  });

  on.addMatcher(isAnyOf(signUpRequest, updatePersonalInfoRequest), (state) => {
    state.loading = true;
    state.needToExecuteRecaptcha = false;
  });
  // `signUpSuccess` is not in this list because its own case lowers `loading`.
  on.addMatcher(isAnyOf(signUpError, updatePersonalInfoError, updatePersonalInfoSuccess), (state) => {
    state.loading = false;
    state.needToExecuteRecaptcha = false;
  });
  on.addMatcher(isAnyOf(saveEducationDetailsSuccess, saveEducationDetailsError), (state) => {
    state.saveEducationLoading = false;
  });
  // Two kinds of loading share this flag. It is lowered by the case of `getEducationTypesSuccess`
  // and by the matcher that follows.
  on.addMatcher(isAnyOf(getUserEducationDetails, getEducationTypes), (state) => {
    state.educationTypeLoading = true;
  });
  // `setEducationInitialInfo` is also in the last matcher. Each matcher that fits runs, in order,
  // so this action first lowers the flag and then merges its data.
  on.addMatcher(isAnyOf(setEducationInitialInfo, getUserEducationDetailsError, getEducationTypesError), (state) => {
    state.educationTypeLoading = false;
  });
  // A setter whose payload has `data` needs no more than a place in this list: `setAge({ age: 13.5
  // })` changes `age` and leaves the rest alone.
  on.addMatcher(
    isAnyOf(setInitialValues, setIsSocialLogin, setAge, setEducationInfo, setEducationInitialInfo),
    (state, { payload }) => ({ ...state, ...payload.data }),
  );
});
