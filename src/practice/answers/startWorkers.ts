import { getUserDataSuccess } from '../../core/user/actions.ts';
import { every, shows } from '../../core/workers.ts';
import { sendKeptAnswers } from '../actions.ts';
import { listKeptRuns } from './keptAnswers.ts';

/** Whatever page the application opens on, it sends the answers that an earlier visit has left on the device. */
export const keptAnswerWatchers = [
  every(
    getUserDataSuccess,
    async (_user, { put }) => {
      for (const exerciseId of listKeptRuns()) put(sendKeptAnswers({ exerciseId }));
    },
    shows('ignore'),
  ),
];
