import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { getUserData } from '../../core/user/actions.ts';
import type { LayoutProps } from '../../ui/page/PrivateRoute.tsx';

/** What stands around the pages of a signed-in user. It loads the user's record each time it is mounted. */
export function WithSidebar({ children }: LayoutProps) {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(getUserData());
  }, [dispatch]);
  return children;
}
