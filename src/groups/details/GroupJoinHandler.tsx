import { useEffect, useEffectEvent } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { splitAddress } from '../../core/addresses/address.ts';
import { selectLocation } from '../../core/addresses/history.ts';
import type { PageProps } from '../../core/addresses/routing.ts';
import { parseQuery } from '../../core/requests/query.ts';
import { getLocalStorageItem } from '../../core/session/storage.ts';
import { findOwedStep } from '../../core/user/owedStep.ts';
import { selectUser } from '../../core/user/selectors.ts';
import { PageMain } from '../../ui/page/PageMain.tsx';
import { acceptInvitation, joinGroup } from '../overview/actions.ts';

/** A link that makes the user a member, or asks for it. Its answer opens another page. */
export default function GroupJoinHandler({ parameters: { groupId = '' }, pattern }: PageProps) {
  const dispatch = useDispatch();
  const { pathname, search } = useSelector(selectLocation);
  const isInvitation = pattern.endsWith('/accept');
  const follow = useEffectEvent((groupId: string, isInvitation: boolean) => {
    if (isInvitation) return dispatch(acceptInvitation({ groupId }));
    const { key } = parseQuery(search);
    dispatch(joinGroup({ groupId, query: typeof key === 'string' ? { key } : undefined }));
  });
  const user = useSelector(selectUser);
  // The address takes on the user's language first, which would ask a second time. And who still has a question to answer
  // comes back afterwards.
  const isSettled =
    splitAddress(pathname)?.language === getLocalStorageItem('selectedLanguage') &&
    user.id !== undefined &&
    !findOwedStep(user, false);
  useEffect(() => {
    if (isSettled) follow(groupId, isInvitation);
  }, [isSettled, groupId, isInvitation]);
  return <PageMain className="waits" />;
}
