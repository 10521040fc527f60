/*
 * Loads what the dialog for making or changing a group offers, and saves the group. The loading
 * watchers each answer one request and give up once the dialog's state is cleaned. The saving
 * watcher settles the school first, sends the group, reports success to the reducer, and then
 * decides where the user goes or which data is loaded again. It goes by whether the dialog was
 * still waiting, so somebody who closed it early is not taken elsewhere.
 */
import type { UserDetails } from '../../accounts/settings/records.ts';
import { findSchool } from '../../accounts/shared/findSchool.ts';
import { DEFAULT_COUNTRY_ID } from '../../accounts/shared/ownEducation.ts';
import { navigate, navigateReplace } from '../../core/addresses/navigation.ts';
import { createNotification } from '../../core/failures/toasts.ts';
import { changeFormField, type WithForms } from '../../core/forms.ts';
import { getUserCollections } from '../../core/shared/actions.ts';
import { t } from '../../core/translation/translation.ts';
import { getUserData } from '../../core/user/actions.ts';
import { selectUser } from '../../core/user/selectors.ts';
import { every, fetchesLatest, latest, shows, showsToast, until, type WorkerTools } from '../../core/workers.ts';
import { targetMade } from '../../lists/addLists/actions.ts';
import { isAt, isGroupOpen } from '../address.ts';
import { getGroupDetails, getGroupDetailsSuccess } from '../details/actions.ts';
import { selectGroupPage } from '../details/reducer.ts';
import { getActiveGroups } from '../overview/actions.ts';
import { selectGroupOverview } from '../overview/reducer.ts';
import type { Group, Institute } from '../records.ts';
import * as actions from './actions.ts';
import { CREATE_GROUP_FORM, type GroupToSave } from './actions.ts';
import { buildGroupSettings } from './groupForm.ts';

/** What the dialog loads: once it has closed, a late reply must not fill the next one. */
const choiceWatchers = [
  fetchesLatest(
    actions.getGroupEducationTypes,
    ({ countryId }) => [`countries/${countryId}/education_types`],
    actions.getGroupEducationTypesSuccess,
    shows('ignore', actions.getGroupEducationTypesError),
  ),
  fetchesLatest(
    actions.getInstitutesRequest,
    () => ['institutes'],
    ({ institutes }: { institutes: Institute[] }) => actions.getInstitutesSuccess({ institutes }),
    shows('ignore', actions.getInstitutesError),
  ),
  fetchesLatest(
    actions.getGroupSchools,
    ({ query, countryId }) => [`countries/${countryId}/schools`, 'GET', { q: query }],
    actions.getGroupSchoolsSuccess,
    shows('ignore', actions.getGroupSchoolsError),
  ),
  latest(
    actions.getGroupUserDetails,
    async (_payload, { apiRequest, put, select }) => {
      const { data } = await apiRequest<{ user: UserDetails }>(`users/${select(selectUser).id}`);
      put(actions.getGroupUserDetailsSuccess({ userData: data.user }));
    },
    shows('ignore', actions.getGroupUserDetailsError),
  ),
].map((watcher) => until(actions.cleanCreateGroupModalState, watcher));

/**
 * Saving stands outside the `until` of the loading watchers: closing the dialog must not cut off a
 * change that the server may already have made.
 */
export const createGroupWatchers = [
  ...choiceWatchers,

  every(
    actions.createGroupRequest,
    async ({ group: asked, isFromAddListModal, callback }, tools) => {
      const { apiRequest, put, select } = tools;
      const group = await settleSchool(asked, tools);
      // Without a settled school nothing is sent. The error action only takes `loading` away, so
      // the dialog stays open and can be sent again.
      if (!group) return put(actions.createGroupError());
      const { edit, groupId, invitation } = group;
      const path = edit ? `groups/${groupId}` : 'groups';
      const { data } = await apiRequest<{ group: Pick<Group, 'id'> }>(path, edit ? 'PATCH' : 'POST', {
        group: buildGroupSettings(group),
      });
      const text = edit ? 'general.saved_changes' : 'group_overview.create_group_notification';
      put(createNotification({ title: t(text) }));
      // Must be read before createGroupSuccess, whose reducer closes the dialog and so resets
      // `loading`. It is false if the dialog was closed meanwhile, or if the change came from a
      // page with no dialog open.
      const isDialogWaiting = select(selectGroupOverview).createGroupModal.loading;
      put(actions.createGroupSuccess());
      // A change of the invitation ends here, without navigation or a reload of the user. The page
      // may show another group by now, so the new auto_join is put in only if the ids agree.
      if (invitation) {
        const { groupDetails: shown } = select(selectGroupPage);
        if (shown.id === groupId)
          put(getGroupDetailsSuccess({ ...(shown as Group), auto_join: Boolean(group.auto_join) }));
        return callback?.();
      }
      put(getUserData());
      const { id } = data.group;
      // Made on the way to adding lists, the group becomes the target there instead of opening its
      // page. The collections are loaded again even if nobody waits any more.
      if (isFromAddListModal) {
        if (isDialogWaiting) put(targetMade({ id, title: group.title ?? '' }));
        put(getUserCollections('groups'));
      } else if (isDialogWaiting) {
        // Back must not lead to the page as it was.
        const open = isGroupOpen(id) ? navigateReplace : navigate;
        open(`/groups/${id}`);
      }
      // Whoever has closed the dialog meanwhile stays, and sees the change there.
      else if (isGroupOpen(id)) put(getGroupDetails({ groupId: id }));
      else if (isAt('/groups/active')) put(getActiveGroups({}));
    },
    showsToast(actions.createGroupError),
  ),
];

/**
 * A school that was typed and not picked is taken if it is offered. Any other name gives way to the school of before,
 * and nothing is saved: the user would take it for saved.
 */
async function settleSchool(group: GroupToSave, tools: WorkerTools): Promise<GroupToSave | undefined> {
  const { put, select } = tools;
  const readForm = () => select((state: WithForms) => state.form[CREATE_GROUP_FORM]);
  // The school the form began with, read before the search because the form may be gone after it.
  const former = readForm()?.initial.school ?? null;
  // No search is needed for an empty school, for one that was picked (an object), or for a name
  // left as it was.
  if (!group.school || typeof group.school === 'object' || group.school === former) return group;
  const countryId = select(selectGroupOverview).userData?.country_id ?? DEFAULT_COUNTRY_ID;
  const school = await findSchool(group.school, countryId, tools);
  // The found record replaces the typed name in a copy of the group. Otherwise the function ends
  // without a value, and the caller stops before its request.
  if (school) return { ...group, school };
  // The dialog may have closed meanwhile.
  if (readForm()) put(changeFormField(CREATE_GROUP_FORM, 'school', former));
}
