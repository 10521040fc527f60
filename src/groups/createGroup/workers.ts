import type { UserDetails } from '../../accounts/settings/records.ts';
import { navigate, navigateReplace } from '../../core/addresses/navigation.ts';
import { createNotification } from '../../core/failures/toasts.ts';
import { resetForm } from '../../core/forms.ts';
import { getUserCollections } from '../../core/shared/actions.ts';
import { t } from '../../core/translation/translation.ts';
import { getUserData } from '../../core/user/actions.ts';
import { selectUser } from '../../core/user/selectors.ts';
import { every, fetchesLatest, latest, shows, until } from '../../core/workers.ts';
import { handleAddImageModal } from '../../lists/images/actions.ts';
import { toggleCreateGroupModal } from '../actions.ts';
import { isGroupOpen } from '../address.ts';
import { getGroupDetailsSuccess } from '../details/actions.ts';
import { selectGroupPage } from '../details/reducer.ts';
import type { Group, Institute } from '../records.ts';
import { showsToast } from '../showsToast.ts';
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
      const { data } = await apiRequest<{ user: UserDetails }>(`users/${select(selectUser).id}`);
      put(getGroupUserDetailsSuccess({ userData: data.user }));
    },
    shows('ignore', getGroupUserDetailsError),
  ),
].map((watcher) => until(cleanCreateGroupModalState, watcher));

export const createGroupWatchers = [
  ...choiceWatchers,

  every(
    createGroupRequest,
    async ({ group, isFromAddListModal, callback }, { apiRequest, put, select }) => {
      const { edit, groupId, invitation } = group;
      const path = edit ? `groups/${groupId}` : 'groups';
      const { data } = await apiRequest<{ group: Pick<Group, 'id'> }>(path, edit ? 'PATCH' : 'POST', {
        group: buildGroupSettings(group),
      });
      const text = edit ? 'general.saved_changes' : 'group_overview.create_group_notification';
      put(createNotification({ title: t(text) }));
      if (invitation) {
        // The switch stands on the page and in a dialog; open dialogs stay.
        put(createGroupSuccess());
        const { groupDetails: shown } = select(selectGroupPage);
        if (shown.id === groupId)
          put(getGroupDetailsSuccess({ ...(shown as Group), auto_join: Boolean(group.auto_join) }));
        return callback?.();
      }
      put(getUserData());
      if (isFromAddListModal) put(getUserCollections('groups'));
      else {
        // Back must not lead to the page as it was.
        const open = isGroupOpen(data.group.id) ? navigateReplace : navigate;
        open(`/groups/${data.group.id}`);
      }
      put(toggleCreateGroupModal(false));
      put(handleAddImageModal({ imageSrc: null, itemId: null, type: null }));
      put(resetForm(CREATE_GROUP_FORM));
    },
    showsToast(createGroupError),
  ),
];
