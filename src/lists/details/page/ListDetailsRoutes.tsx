/*
 * Maps the addresses of a list to two pages, of which only the first is marked as public. The tabs
 * share that page, which reads the open tab from the matched pattern, so a new tab needs its own
 * path here.
 */
import { lazy } from '../../../core/lazy.tsx';
import { withTutorChatModal } from '../../../tutoring/shared/withTutorChatModal.tsx';
import { type SubRoute, SubRoutes } from '../../../ui/page/routes/SubRoutes.tsx';
import { ListDetailsPage } from './ListDetailsPage.tsx';

const routes: readonly SubRoute[] = [
  {
    paths: ['/lists/:id', '/lists/:id/:title', '/lists/:id/:title/results', '/lists/:id/:title/study-songs'],
    isPublic: true,
    page: withTutorChatModal(ListDetailsPage),
  },
  {
    paths: ['/lists/:id/:title/print-table', '/lists/:id/:title/print-cards'],
    page: lazy(() => import('../print/PrintListPage.tsx')),
  },
];

/** A word list: its tabs, which visitors see too, and its print views. */
export default function ListDetailsRoutes() {
  return <SubRoutes routes={routes} />;
}
