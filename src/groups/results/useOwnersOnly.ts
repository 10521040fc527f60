import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { navigateReplace } from '../../core/addresses/navigation.ts';
import { selectUser } from '../../core/user/selectors.ts';
import { selectGroupPage } from '../details/reducer.ts';

/** Results are for teachers who lead the group. Whoever else has the address goes on to another tab. */
export function useOwnersOnly(groupId: string, otherTab: 'exercises' | 'members') {
  const user = useSelector(selectUser);
  const { groupDetails: group } = useSelector(selectGroupPage);
  const isRefused = (user.id !== undefined && !user.is_teacher) || (group.id !== undefined && !group.is_owner);
  useEffect(() => {
    if (isRefused) navigateReplace(`/groups/${encodeURIComponent(groupId)}/${otherTab}`);
  }, [isRefused, groupId, otherTab]);
}
