/*
 * Handles the requests behind the education form: loading the stored choice, the types of a
 * country and the schools that match a text, and saving the answers. The workers take the chosen
 * country and the initial values from the sign-up state, and put their results back as actions.
 * Before saving, a typed school name is settled into a real school or none, since only an id is
 * sent.
 */
import { navigateReplace } from '../../core/addresses/navigation.ts';
import { IS_NATIVE } from '../../core/device/native.ts';
import { setReportedUser } from '../../core/failures/errorReporting.ts';
import { createNotification } from '../../core/failures/toasts.ts';
import { changeFormField, isFormDirty, isSameValue, noteSaved, type WithForms } from '../../core/forms.ts';
import { registerPushNotificationForDevice } from '../../core/push/actions.ts';
import type { UserData } from '../../core/records.ts';
import { getLocalStorageItem } from '../../core/session/storage.ts';
import { DEFAULT_LANGUAGE } from '../../core/translation/languages.ts';
import { t } from '../../core/translation/translation.ts';
import { getUserDataSuccess } from '../../core/user/actions.ts';
import { every, latest, shows, until, type WorkerTools } from '../../core/workers.ts';
import type { Country, EducationDetails, EducationType, School } from '../records.ts';
import { getUserDetails } from '../settings/actions.ts';
import { findSchool } from '../shared/findSchool.ts';
import { selectAccountId, selectSignsUpAsTeacher, selectSignUp } from '../signUp/selectors.ts';
import { finishSignUpSteps } from '../steps/finishSignUpSteps.ts';
import {
  getEducationTypes,
  getEducationTypesError,
  getEducationTypesSuccess,
  getSchoolsError,
  getSchoolsRequest,
  getSchoolsSuccess,
  getUserEducationDetails,
  getUserEducationDetailsError,
  SIGN_UP_EDUCATION_FORM,
  saveEducationDetailsError,
  saveEducationDetailsRequest,
  saveEducationDetailsSuccess,
  setEducationInfo,
  setEducationInitialInfo,
} from './actions.ts';
import { findStoredChoice, listChoices } from './choices.ts';

interface TypesReply {
  education_types: EducationType[];
}
/** For users who read Dutch and have not chosen a country. */
const DEFAULT_COUNTRY_ID = 1;

/** Choosing another country cancels the loading of the stored choice. */
const loadStoredChoice = until(
  getEducationTypes,
  latest(
    getUserEducationDetails,
    async ({ userDetails, updateEducationForm }, { apiRequest, put, select }) => {
      const { data } = await apiRequest<{ countries: Country[] }>('countries');
      const { countries } = data;
      // The stored country goes first, then the one marked as default, then a guess from the
      // language. A Dutch reader with neither of the first two gets country 1.
      const wanted = userDetails.country_id ?? countries.find((entry) => entry.default)?.id ?? guessCountry();
      // An id that is not in the list gives null; then no types are requested and the choice
      // starts empty.
      const country = countries.find(({ id }) => id === wanted) ?? null;
      const types = country && (await apiRequest<TypesReply>(`countries/${country.id}/education_types`));
      const education_types = types?.data.education_types ?? [];
      // The user has already begun to choose: that stays.
      if (select((state: WithForms) => isFormDirty(state, SIGN_UP_EDUCATION_FORM)))
        return put(setEducationInitialInfo({ countries }));
      // Nothing is awaited between the check above and the `put`, so no answer of the user can
      // slip in and be overwritten.
      const stored = findStoredChoice(userDetails, country, education_types, updateEducationForm);
      put(
        setEducationInitialInfo({
          countries,
          education_types,
          educationInitialDetails: stored,
          ...listChoices(stored),
        }),
      );
    },
    shows('page-blocking', getUserEducationDetailsError),
  ),
);

export const educationWatchers = [
  loadStoredChoice,

  latest(
    getEducationTypes,
    async (_none, { apiRequest, put, select }) => {
      // The chosen country must be in the state before this action is dispatched, because the
      // action itself carries no id.
      const id = select(selectSignUp).educationDetails.country?.id;
      const { data } = await apiRequest<TypesReply>(`countries/${id}/education_types`);
      put(getEducationTypesSuccess(data));
    },
    shows('page-blocking', getEducationTypesError),
  ),

  latest(
    getSchoolsRequest,
    async ({ q }, { apiRequest, put, select }) => {
      // The country is that of the moment the search starts, while the text is compared after the
      // reply. If "Lyc" was searched and the field is empty by then, the schools found are not
      // passed on.
      const id = select(selectSignUp).educationDetails.country?.id;
      const { data } = await apiRequest<{ schools: School[] }>(`countries/${id}/schools`, 'GET', { q });
      // The field may have been emptied, or another country chosen.
      put(select(selectTypedSchool) === q ? getSchoolsSuccess(data) : getSchoolsError());
    },
    shows('ignore', getSchoolsError),
  ),

  every(
    saveEducationDetailsRequest,
    async ({ data, page }, tools) => {
      const { apiRequest, put, select, isHere } = tools;
      const deviceToken = getLocalStorageItem('deviceToken');
      // Done before the save, so it does not depend on whether the save succeeds.
      if (IS_NATIVE && deviceToken) put(registerPushNotificationForDevice(deviceToken));
      // The locale and the flag are split off so that `sent` holds just the answers, which can be
      // compared with the initial values and later noted as saved.
      const { isSchoolKnown, locale, ...sent } = await settleSchool(data as Chosen, tools);
      // Nobody must take a school for saved that does not exist. What else was changed is saved.
      const isChanged = !isSameValue(sent, select(selectSignUp).educationInitialDetails);
      // Ends the saving without a request. During sign-up the save goes on even with an unknown
      // name, using the school that `settleSchool` fell back to.
      if (!isSchoolKnown && !isChanged && page === 'settingsPage') return put(saveEducationDetailsError());
      const user = describeEducation(sent, select(selectSignsUpAsTeacher));
      await apiRequest(`users/${select(selectAccountId)}`, 'PUT', { user: { ...user, locale_code: locale } });
      // The record is fetched after the PUT because the choice of the next page depends on what
      // the server now says is still needed.
      const { data: record } = await apiRequest<UserData>('get_user_data');
      setReportedUser(record.id);
      put(getUserDataSuccess(record));
      put(saveEducationDetailsSuccess());
      if (page === 'settingsPage') {
        // This comes before the details are reloaded: the reload makes the form load its stored
        // choice again, and `loadStoredChoice` leaves the initial values alone while the form
        // counts as changed.
        put(noteSaved(SIGN_UP_EDUCATION_FORM, sent));
        put(setEducationInitialInfo({ educationInitialDetails: sent }));
        put(getUserDetails('ignore'));
        put(createNotification({ title: t('general.saved_changes') }));
      } else if (isHere()) {
        if (record.needs_to_choose_referrer) navigateReplace('/referrer-details');
        else finishSignUpSteps(record);
      }
    },
    shows('notification', saveEducationDetailsError),
  ),
];

type Chosen = EducationDetails & { locale?: string };
/**
 * Holds plain text while somebody types, and is undefined if the state has no such form.
 */
const selectTypedSchool = (state: WithForms) => state.form[SIGN_UP_EDUCATION_FORM]?.values.school;

/**
 * A school that was typed and not picked is taken if it is offered. Any other name gives way to the school of before, or to
 * none for somebody who has moved on from there.
 */
async function settleSchool(chosen: Chosen, tools: WorkerTools): Promise<Chosen & { isSchoolKnown: boolean }> {
  // Read as unknown because the form can hold typed text where the type promises a school or null.
  const typed: unknown = chosen.school;
  // A picked school or an empty field needs no search, and without a country there is nowhere to
  // search.
  if (typeof typed !== 'string' || !chosen.country) return { ...chosen, isSchoolKnown: true };
  const found = await findSchool(typed, chosen.country.id, tools);
  // Read after the search, so that answers given while it ran are kept when the school is put back
  // below.
  const { educationDetails, educationInitialDetails } = tools.select(selectSignUp);
  // The class is left out on purpose. With an unknown name, going from Year 1 to Year 2 keeps the
  // former school, while another level leaves none.
  const hasMoved = (['country', 'education_type', 'level'] as const).some(
    (field) => !isSameValue(chosen[field], educationInitialDetails[field]),
  );
  const school = found ?? (hasMoved ? null : educationInitialDetails.school);
  // Another one may have been typed meanwhile.
  if (tools.select(selectTypedSchool) === typed) {
    // The form and the sign-up state both hold the school, so they have to change together.
    tools.put(changeFormField(SIGN_UP_EDUCATION_FORM, 'school', school));
    tools.put(setEducationInfo({ educationDetails: { ...educationDetails, school } }));
  }
  // False even when the former school has stepped in, so the caller can tell that the typed name
  // was not found.
  return { ...chosen, school, isSchoolKnown: Boolean(found) };
}

const guessCountry = () =>
  getLocalStorageItem('selectedLanguage') === DEFAULT_LANGUAGE ? DEFAULT_COUNTRY_ID : undefined;

/** Teachers have no level and no class, and some types and levels do not offer any. */
function describeEducation(chosen: EducationDetails, isTeacher: boolean) {
  const { country, education_type, level, school } = chosen;
  // A missing or empty list of levels counts as nothing to ask. For a teacher, the level and class
  // stay undefined and so drop out of the JSON, whereas a missing school is sent as null.
  const isAskedForLevel = !isTeacher && education_type?.options?.length;
  return {
    education_type_id: education_type?.id,
    country_id: country?.id,
    school_track_id: isAskedForLevel ? level?.school_track_id : undefined,
    grade_id: isAskedForLevel && level?.options?.length ? chosen.class?.grade_id : undefined,
    school_id: school?.id ?? null,
  };
}
