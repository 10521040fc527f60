import type { UnknownAction } from '@reduxjs/toolkit';
import { latest, shows, type Trigger, type Watcher } from './workers.ts';

interface AnyPage {
  results: { id?: number }[];
}

interface PagedList<Payload, State, Page> {
  getPath: (payload: Payload) => string;
  /** What is there already. */
  selectHeld: (state: State) => Page;
  success: (page: Page) => UnknownAction;
  end: () => UnknownAction;
}

/** A worker that fetches the first page of a list, and each further one when the user comes to the end. */
export const fetchesPages = <Payload extends { data?: { offset?: number } }, State, Page extends AnyPage>(
  trigger: Trigger<Payload>,
  { getPath, selectHeld, success, end }: PagedList<Payload, State, Page>,
): Watcher =>
  latest(
    trigger,
    async (payload, { apiRequest, put, select }) => {
      const { data } = await apiRequest<Page>(getPath(payload), 'GET', { ...payload.data });
      put(success(payload.data?.offset ? joinPages(select(selectHeld), data) : data));
    },
    // When only a further page fails, the list stays.
    (failure, { data }, tools) =>
      shows(data?.offset ? 'notification' : 'content-blocking', end)(failure, undefined, tools),
  );

/** What was added to the list since its first page has moved the others on, so that some come twice. */
export function joinPages<Page extends AnyPage>({ results }: AnyPage, next: Page): Page {
  const held = new Set(results.map(({ id }) => id));
  return { ...next, results: [...results, ...next.results.filter(({ id }) => !held.has(id))] };
}
