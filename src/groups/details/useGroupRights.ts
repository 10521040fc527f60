import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { selectIsTeacher } from '../../core/user/selectors.ts';
import { selectGroupPage } from './reducer.ts';
import { listRights } from './roles.ts';

/** What the user may do in the open group; the same set until something about it changes. */
export function useGroupRights() {
  const { groupDetails, members, isAccessKnown, showEmptyState } = useSelector(selectGroupPage);
  const isTeacher = useSelector(selectIsTeacher);
  const hasAccess = isAccessKnown ? !showEmptyState : undefined;
  return useMemo(
    () => listRights(groupDetails, members, { hasAccess, isTeacher }),
    [groupDetails, members, hasAccess, isTeacher],
  );
}
