/*
 * Carries out the requests of the two manager dialogs against the server. The list of teachers is
 * fetched within an until on the clear action, while adding managers and handing over the group
 * are handled on their own. Both of those follow one order: the request, then the opener's
 * callback if the group is still open, then the success action that lets the reducer close the
 * dialog.
 */
import type { FilteredResults } from '../../content/records.ts';
import { createNotification } from '../../core/failures/toasts.ts';
import { t } from '../../core/translation/translation.ts';
import { every, fetchesLatest, shows, until } from '../../core/workers.ts';
import { isGroupOpen } from '../address.ts';
import type { Group, Teacher } from '../records.ts';
import {
  addInstituteTeachers,
  addInstituteTeachersError,
  addInstituteTeachersSuccess,
  clearAddManagerModalState,
  getInstituteTeachers,
  getInstituteTeachersError,
  getInstituteTeachersSuccess,
  setGroupOwner,
  setGroupOwnerError,
  setGroupOwnerSuccess,
} from './actions.ts';

export const managerWatchers = [
  until(
    clearAddManagerModalState,
    fetchesLatest(
      getInstituteTeachers,
      ({ groupId, queries = {} }) => [`groups/${groupId}/institute_teachers`, 'GET', queries],
      (teachers: FilteredResults<Teacher>) => getInstituteTeachersSuccess(teachers),
      shows('notification', getInstituteTeachersError),
    ),
  ),
  every(
    addInstituteTeachers,
    async ({ groupId, managers, callback }, { apiRequest, put }) => {
      // A rejection here skips the callback, the success action and the notification alike.
      await apiRequest(`groups/${groupId}/add_managers`, 'POST', { user_ids: managers });
      if (isGroupOpen(groupId)) callback?.();
      put(addInstituteTeachersSuccess());
      put(createNotification({ title: t('modals.add_managers_modal.success_notification') }));
    },
    shows('notification', addInstituteTeachersError),
  ),
  every(
    setGroupOwner,
    async ({ groupId, userId, callback }, { apiRequest, put }) => {
      try {
        await apiRequest(`groups/${groupId}/promote_to_owner`, 'POST', { new_owner_id: userId });
      } catch (failure) {
        // Only the reply may have got lost, or the group was handed over in another tab.
        const { data } = await apiRequest<{ group: Group }>(`groups/${groupId}`);
        // Still being the owner proves that the handover failed, so the first failure is thrown
        // on. Otherwise the change has taken place, and the code goes on as after a normal reply.
        if (data.group.is_primary_owner) throw failure;
      }
      if (isGroupOpen(groupId)) callback?.();
      put(setGroupOwnerSuccess());
    },
    shows('notification', setGroupOwnerError),
  ),
];
