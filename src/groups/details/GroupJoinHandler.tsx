import { useEffect, useEffectEvent } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { selectRouter } from '../../core/addresses/history.ts';
import type { PageProps } from '../../core/addresses/routing.ts';
import { parseQuery } from '../../core/requests/query.ts';
import { findOwedStep } from '../../core/user/owedStep.ts';
import { selectUser } from '../../core/user/selectors.ts';
import { PageMain } from '../../ui/page/PageMain.tsx';
import { acceptInvitation, joinGroup } from '../overview/actions.ts';

/** The visit whose link was followed. A change of the language draws the same visit anew. */
let followedVisit: number | undefined;

/** A link that makes the user a member, or asks for it. Its answer opens another page. */
export default function GroupJoinHandler({ parameters: { groupId = '' }, pattern }: PageProps) {
  const dispatch = useDispatch();
  const { location, visit } = useSelector(selectRouter);
  const isInvitation = pattern.endsWith('/accept');
  const follow = useEffectEvent((groupId: string, isInvitation: boolean) => {
    if (visit === followedVisit) return;
    followedVisit = visit;
    if (isInvitation) return dispatch(acceptInvitation({ groupId }));
    const { key } = parseQuery(location.search);
    dispatch(joinGroup({ groupId, query: typeof key === 'string' ? { key } : undefined }));
  });
  const user = useSelector(selectUser);
  // Who still has a question to answer comes back afterwards.
  const isSettled = user.id !== undefined && !findOwedStep(user, false);
  useEffect(() => {
    if (isSettled) follow(groupId, isInvitation);
  }, [isSettled, groupId, isInvitation]);
  return <PageMain className="waits" />;
}
