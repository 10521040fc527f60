/*
 * Does the server work for the dialog that makes or changes a group. One set of watchers loads the
 * choices and the user's details, and is bound to the clean-up of the dialog. Saving stands
 * outside that set: it sends the group, reports success and calls back. After that it either ends
 * early, for a single switch, or loads the user again, moves on and closes the dialog.
 */
import type { UserDetails } from '../../accounts/settings/records.ts';
import { navigate } from '../../core/addresses/navigation.ts';
import { createNotification } from '../../core/failures/toasts.ts';
import { resetForm } from '../../core/forms.ts';
import { getUserCollections } from '../../core/shared/actions.ts';
import { t } from '../../core/translation/translation.ts';
import { getUserData } from '../../core/user/actions.ts';
import { selectUser } from '../../core/user/selectors.ts';
import { every, fetchesLatest, latest, shows, until } from '../../core/workers.ts';
import { handleAddImageModal } from '../../lists/images/actions.ts';
import { toggleCreateGroupModal } from '../actions.ts';
import type { Group, Institute } from '../records.ts';
import {
  CREATE_GROUP_FORM,
  cleanCreateGroupModalState,
  createGroupError,
  createGroupRequest,
  createGroupSuccess,
  getGroupEducationTypes,
  getGroupEducationTypesError,
  getGroupEducationTypesSuccess,
  getGroupSchools,
  getGroupSchoolsError,
  getGroupSchoolsSuccess,
  getGroupUserDetails,
  getGroupUserDetailsError,
  getGroupUserDetailsSuccess,
  getInstitutesError,
  getInstitutesRequest,
  getInstitutesSuccess,
} from './actions.ts';
import { buildGroupSettings } from './groupForm.ts';

/** What the dialog loads: once it has closed, a late reply must not fill the next one. */
const choiceWatchers = [
  fetchesLatest(
    getGroupEducationTypes,
    ({ countryId }) => [`countries/${countryId}/education_types`],
    getGroupEducationTypesSuccess,
    shows('ignore', getGroupEducationTypesError),
  ),
  fetchesLatest(
    getInstitutesRequest,
    () => ['institutes'],
    ({ institutes }: { institutes: Institute[] }) => getInstitutesSuccess({ institutes }),
    shows('ignore', getInstitutesError),
  ),
  fetchesLatest(
    getGroupSchools,
    ({ query, countryId }) => [`countries/${countryId}/schools`, 'GET', { q: query }],
    getGroupSchoolsSuccess,
    shows('ignore', getGroupSchoolsError),
  ),
  latest(
    getGroupUserDetails,
    async (_payload, { apiRequest, put, select }) => {
      // The id comes from the store at the moment of the request, so the user must be loaded by
      // then.
      const { data } = await apiRequest<{ user: UserDetails }>(`users/${select(selectUser).id}`);
      put(getGroupUserDetailsSuccess({ userData: data.user }));
    },
    shows('ignore', getGroupUserDetailsError),
  ),
].map((watcher) => until(cleanCreateGroupModalState, watcher));

export const groupSettingsWatchers = [
  ...choiceWatchers,

  every(
    createGroupRequest,
    async ({ group, isFromAddListModal, callback }, { apiRequest, put }) => {
      const { edit, groupId, invitation } = group;
      // `edit` decides both path and method: editing group 5 sends PATCH to groups/5, a new group
      // goes as POST to groups.
      const path = edit ? `groups/${groupId}` : 'groups';
      const { data } = await apiRequest<{ group: Pick<Group, 'id'> }>(path, edit ? 'PATCH' : 'POST', {
        group: buildGroupSettings(group),
      });
      // Runs only after the server has accepted the group, and before the early return below, so
      // that a single switch gets its callback too.
      callback?.();
      const text = edit ? 'general.saved_changes' : 'group_overview.create_group_notification';
      put(createNotification({ title: t(text) }));
      // A single switch leaves open dialogs alone.
      if (invitation) return put(createGroupSuccess());
      put(getUserData());
      // Coming from the dialog for adding a list, the user stays on the page and only the
      // collections are loaded anew. Otherwise the id is taken from the reply, since a new group
      // has none before.
      if (isFromAddListModal) put(getUserCollections('groups'));
      else navigate(`/groups/${data.group.id}`);
      // The image and the form are put back along with closing, so that the next group does not
      // start from these values.
      put(toggleCreateGroupModal(false));
      put(handleAddImageModal({ imageSrc: null, itemId: null, type: null }));
      put(resetForm(CREATE_GROUP_FORM));
    },
    (failure, { errorCallback }, tools) => {
      // The error action gets no payload. The callback comes last and is optional, just like the
      // one for success.
      shows('notification', createGroupError)(failure, undefined, tools);
      errorCallback?.();
    },
  ),
];
