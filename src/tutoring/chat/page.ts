import { useSelector } from 'react-redux';
import { splitAddress } from '../../core/addresses/address.ts';
import { selectLocation } from '../../core/addresses/history.ts';
import { findRoute } from '../../core/addresses/routing.ts';

const kinds = [
  { paths: ['/topics/:topicId'], isPrefix: true, kind: 'topic' },
  { paths: ['/exercise/:id/regular'], isPrefix: true, kind: 'topicExercise' },
  { paths: ['/exercise/:id/:type'], isPrefix: true, kind: 'exercise' },
] as const;
export type PageKind = (typeof kinds)[number]['kind'] | undefined;

/** The pages on which the chat behaves in its own way. */
export function usePageKind(): PageKind {
  const { pathname } = useSelector(selectLocation);
  return findRoute(kinds, splitAddress(pathname)?.path ?? '')?.route.kind;
}

/** There the chat opens only when it is asked for. */
export const isExercisePage = (kind: PageKind) => kind === 'exercise' || kind === 'topicExercise';
