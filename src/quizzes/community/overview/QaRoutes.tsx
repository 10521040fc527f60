/*
 * Decides who gets to the community pages and which page an address shows. The user record comes
 * first: a refused user is redirected, and everybody else gets the sub-routes, where an address
 * without a known tab leads to the overview. An effect also requests the introduction for new
 * users, and waits while the question dialog is open.
 */
import { useEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { getOnboardingModalRequest } from '../../../accounts/onboarding/actions.ts';
import { ONBOARDING_MODAL_TYPES } from '../../../core/events/events.ts';
import { selectUser } from '../../../core/user/selectors.ts';
import { Redirect } from '../../../ui/page/routes/Redirect.tsx';
import { type SubRoute, SubRoutes } from '../../../ui/page/routes/SubRoutes.tsx';
import { selectQuestionDialog } from '../asking/reducer.ts';
import { QaPage } from './QaPage.tsx';

/**
 * The four tab addresses stand before '/questions/:tab', whose pattern fits them as well.
 */
const routes: readonly SubRoute[] = [
  {
    paths: ['/questions/overview', '/questions/my-questions', '/questions/my-answers', '/questions/how-it-works'],
    isPublic: true,
    page: QaPage,
  },
  { paths: ['/questions', '/questions/:tab'], redirectTo: () => '/questions/overview' },
];

/** The community. Some schools do not want it, and whoever comes for the first time is told about it. */
export default function QaRoutes() {
  const dispatch = useDispatch();
  const { can_access_qna, viewed_one_off_explanation_blocks: viewed } = useSelector(selectUser);
  // Only an explicit false keeps somebody out; an undefined value, such as before the user is
  // known, does not.
  const isKeptOut = can_access_qna === false;
  // An undefined list means that nothing is known yet, so nobody counts as new until it is there.
  const isNew = !isKeptOut && viewed !== undefined && !viewed.includes(ONBOARDING_MODAL_TYPES.ONBOARDING_QNA);
  // Whoever asks a question before that is known reads it afterwards.
  const { open: isAsking } = useSelector(selectQuestionDialog);
  // The effect runs again when the dialog closes, and `viewed` may still lack the entry then. The
  // ref prevents a second request and causes no render of its own.
  const isTold = useRef(false);
  useEffect(() => {
    if (!isNew || isAsking || isTold.current) return;
    isTold.current = true;
    dispatch(getOnboardingModalRequest({ identifier: ONBOARDING_MODAL_TYPES.ONBOARDING_QNA }));
  }, [dispatch, isNew, isAsking]);
  return isKeptOut ? <Redirect to="/404" /> : <SubRoutes routes={routes} />;
}
