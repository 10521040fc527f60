/*
 * Keeps the state of the account settings: loading flags, open dialogs, the user's details and the
 * notification preferences by channel. Requests raise a flag, and their success or error action
 * lowers it. Notification switches move before the server answers; to find the way back, a
 * preference counts its open changes and remembers the last saved position. A change adds to that
 * count, and settle works it off as the answers come in.
 */
import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import { changeEmailError, changeEmailRequest, changeEmailSuccess, toggleChangeEmailModal } from '../email/actions.ts';
import * as actions from './actions.ts';
import { setAvatarImage, setAvatarImageError, setAvatarImageSuccess } from './picture/actions.ts';
import type { NotificationPreference, UserDetails } from './records.ts';

type Channel = NotificationPreference['channel'];
interface ShownPreference extends NotificationPreference {
  /** How many changes the servers have not answered, and what they have until then. */
  unanswered?: number;
  saved?: boolean;
}
/**
 * A channel without preferences has no key, and the tab then leaves out its accordion.
 */
export type PreferencesByChannel = Partial<Record<Channel, ShownPreference[]>>;

export interface WithProfileSettings {
  profileSettingsReducer: {
    /** A new e-mail address or password is being saved. */
    loading: boolean;
    loadingAvatarImage: boolean;
    loadingPersonalData: boolean;
    /** The public name that is being typed has not been judged yet. */
    loadingCheckPublicName: boolean;
    isChangePasswordModal: boolean;
    isChangeEmailModal: boolean;
    loadingNotificationPreferences: boolean;
    preferences?: PreferencesByChannel;
    userDetails?: UserDetails;
  };
}
/**
 * Notification preferences count as loading from the start, so the tab shows its skeleton even
 * before the first request.
 */
const initialState: WithProfileSettings['profileSettingsReducer'] = {
  loading: false,
  loadingAvatarImage: false,
  loadingPersonalData: false,
  loadingCheckPublicName: false,
  isChangePasswordModal: false,
  isChangeEmailModal: false,
  loadingNotificationPreferences: true,
};

export const profileSettingsReducer = createReducer(initialState, (on) => {
  // A call of this action creator without an argument still writes the key, with undefined as its
  // value, and so empties the record.
  on.addCase(actions.getUserDetailsSuccess, (state, { payload }) => {
    // The overview of groups sends the same type for the record of somebody else.
    if ('userDetails' in payload) state.userDetails = payload.userDetails;
  });
  on.addCase(toggleChangeEmailModal, (state, { payload }) => {
    state.isChangeEmailModal = payload.status;
  });
  on.addCase(actions.toggleChangePasswordModal, (state, { payload }) => {
    state.isChangePasswordModal = payload.status;
  });
  on.addCase(changeEmailSuccess, (state) => {
    state.isChangeEmailModal = false;
  });
  // The dialog closes on success alone; an error leaves it open for another try. The matcher below
  // also runs for this action and lowers the loading flag.
  on.addCase(actions.changePasswordSuccess, (state) => {
    state.isChangePasswordModal = false;
  });
  on.addCase(actions.checkPublicNameRec, (state) => {
    state.loadingCheckPublicName = true;
  });
  on.addCase(actions.checkPublicNameRes, (state) => {
    state.loadingCheckPublicName = false;
  });
  on.addCase(actions.changePersonalDataRequest, (state) => {
    state.loadingPersonalData = true;
  });
  on.addCase(setAvatarImage, (state) => {
    state.loadingAvatarImage = true;
  });
  on.addCase(actions.getNotificationPreferences, (state) => {
    state.loadingNotificationPreferences = true;
  });
  on.addCase(actions.getNotificationPreferencesSuccess, (state, { payload }) => {
    state.loadingNotificationPreferences = false;
    // The grouping starts from scratch, so the counts of unanswered changes are dropped with the
    // old lists. Two preferences for email and one for the platform give { email: [a, b],
    // platform: [c] }, with no key for push messages.
    const preferences: PreferencesByChannel = {};
    for (const preference of payload.preferences) {
      preferences[preference.channel] ??= [];
      preferences[preference.channel]?.push(preference);
    }
    state.preferences = preferences;
  });
  on.addCase(actions.getNotificationPreferencesError, (state) => {
    state.loadingNotificationPreferences = false;
  });
  on.addCase(actions.updateNotificationPreferences, ({ preferences }, { payload }) => {
    const preference = findPreference(preferences, payload);
    if (!preference) return;
    preference.unanswered = (preference.unanswered ?? 0) + 1;
    // Only the first of several open changes stores the position. From on, turning off gives
    // unanswered 1, saved true, enabled false; turning on again gives unanswered 2, saved still
    // true, enabled true.
    preference.saved ??= preference.enabled;
    preference.enabled = payload.status;
  });
  on.addCase(actions.updateNotificationPreferencesSuccess, ({ preferences }, { payload }) => {
    settle(findPreference(preferences, payload), payload.status);
  });
  // No position is passed to settle, so the one saved before stays in force.
  on.addCase(actions.updateNotificationPreferencesError, ({ preferences }, { payload }) => {
    settle(findPreference(preferences, payload));
  });
  // Redux Toolkit wants matchers after the cases, and runs a fitting matcher in addition to the
  // case.
  on.addMatcher(isAnyOf(changeEmailRequest, actions.changePasswordRequest), (state) => {
    state.loading = true;
  });
  on.addMatcher(
    isAnyOf(changeEmailSuccess, changeEmailError, actions.changePasswordSuccess, actions.changePasswordError),
    (state) => {
      state.loading = false;
    },
  );
  on.addMatcher(isAnyOf(actions.changePersonalDataSuccess, actions.changePersonalDataError), (state) => {
    state.loadingPersonalData = false;
  });
  on.addMatcher(isAnyOf(setAvatarImageSuccess, setAvatarImageError), (state) => {
    state.loadingAvatarImage = false;
  });
});

/**
 * The default covers a change or an answer that comes while no preferences are loaded; nothing is
 * found then, and the callers do nothing.
 */
const findPreference = (all: PreferencesByChannel = {}, { section, term }: actions.PreferenceChange) =>
  all[section]?.find(({ action }) => action.term === term);

/** Until all is answered, a switch stays as it was last turned. Then it shows what the servers have. */
function settle(preference: ShownPreference | undefined, saved?: boolean) {
  if (!preference) return;
  preference.saved = saved ?? preference.saved;
  // Without a number, the preferences have been loaded anew since.
  preference.unanswered = (preference.unanswered ?? 1) - 1;
  if (preference.unanswered) return;
  // saved is undefined when a failure arrives after a new load; the loaded position then stays.
  preference.enabled = preference.saved ?? preference.enabled;
  // If saved were left here, the ??= at the next change would keep this old value as the way back.
  delete preference.saved;
  delete preference.unanswered;
}

export const selectProfileSettings = (state: WithProfileSettings) => state.profileSettingsReducer;
