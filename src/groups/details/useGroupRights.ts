import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { selectIsTeacher } from '../../core/user/selectors.ts';
import { selectGroupPage } from './reducer.ts';
import { listRights } from './roles.ts';

/** What the user may do in the open group; the same set until something about it changes. */
export function useGroupRights() {
  const { groupDetails, lists, members, showEmptyState } = useSelector(selectGroupPage);
  const isTeacher = useSelector(selectIsTeacher);
  // Who may see the one may see the other.
  const hasAccess = showEmptyState ? false : lists || members ? true : undefined;
  return useMemo(
    () => listRights(groupDetails, members, { hasAccess, isTeacher }),
    [groupDetails, members, hasAccess, isTeacher],
  );
}
