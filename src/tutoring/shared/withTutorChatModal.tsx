import { type ComponentType, useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { PageSource } from '../../core/events/events.ts';
import { setPageSource } from '../../core/shared/actions.ts';
import type { WithUser } from '../../core/user/reducer.ts';
import { selectUser } from '../../core/user/selectors.ts';
import { useIsLoggedIn } from '../../core/user/useIsLoggedIn.ts';
import { setAiChatModal } from '../actions.ts';
import { selectIsChatBlocked } from '../selectors.ts';

/** A page on which signed-in users can chat with the AI tutor. `pageSource` is its name in what the servers are told. */
export const withTutorChatModal = <P extends object>(Page: ComponentType<P>, pageSource?: PageSource) =>
  function PageWithTutorChat(props: P) {
    useTutorChat(pageSource);
    return <Page {...props} />;
  };

function useTutorChat(pageSource: PageSource | undefined) {
  const dispatch = useDispatch();
  useEffect(() => {
    if (pageSource) dispatch(setPageSource({ pageSource }));
  }, [dispatch, pageSource]);

  const isUserKnown = useSelector((state: WithUser) => selectUser(state).id !== undefined);
  const isBlocked = useSelector(selectIsChatBlocked);
  const hasChat = useIsLoggedIn() && isUserKnown && !isBlocked;
  useEffect(() => {
    if (!hasChat) return;
    dispatch(setAiChatModal({ visible: true }));
    return () => void dispatch(setAiChatModal({ open: false, noMenu: false, visible: false }));
  }, [dispatch, hasChat]);

  // What the page has told the chat about itself goes with it. The next one may speak at once.
  useEffect(() => () => void dispatch(setAiChatModal({ source: null })), [dispatch]);
}
