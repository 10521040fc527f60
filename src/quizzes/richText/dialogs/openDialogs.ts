import type { WorkerTools } from '../../../core/workers.ts';
import * as actions from './actions.ts';
import { type DialogSlices, richTextDialogs } from './reducers.ts';

const names = Object.keys(richTextDialogs) as (keyof DialogSlices)[];

/** What is made in a dialog goes into the field that has opened it, which must still be there then. */
export const hasOpenDialog = (state: DialogSlices) => names.some((name) => state[name].open);

export async function untilDialogsClose({ select, take }: WorkerTools) {
  while (select(hasOpenDialog)) await take(...Object.values(actions));
}
