/*
 * Sends the pairs of given and correct answers drawn from a trigger's payload to the typo checker.
 * Both ways out end in `success`: with the reply, or from the failure handler with results that
 * call nothing a typo.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { handleError } from '../../../core/failures/errors.ts';
import { ExpectedFailure } from '../../../core/failures/expectedFailure.ts';
import { TYPO_CHECKER_API_URL } from '../../../core/settings.ts';
import { latest, type Trigger, within } from '../../../core/workers.ts';
import { buildNoTypoResults } from './buildNoTypoResults.ts';
import type { TypoCheckResult, TypoTuple } from './records.ts';

const limitMs = 500;

/** A worker that asks whether wrong answers are mere typos. Learners never wait for long: no reply in time means no. */
export const checksTypos = <P>(
  trigger: Trigger<P>,
  getTuples: (payload: P) => TypoTuple[],
  success: (results: TypoCheckResult[]) => UnknownAction,
) =>
  latest(
    trigger,
    async (payload, { apiRequest, put }) => {
      const tuples = { string_tuples: getTuples(payload) };
      const request = apiRequest<TypoCheckResult[]>(TYPO_CHECKER_API_URL, 'POST', tuples, { kind: 'typo' });
      const reply = await within(limitMs, request, undefined);
      // An empty list counts as no reply too, so it takes the failure path under the same message.
      if (!reply?.data?.length) throw new ExpectedFailure(`timeout of ${limitMs}ms exceeded`);
      put(success(reply.data));
    },
    (failure, payload, { put }) => {
      put(handleError(failure, 'ignore'));
      // The tuples are built anew from the payload, since those of the request are out of scope
      // here.
      put(success(buildNoTypoResults(getTuples(payload))));
    },
  );
