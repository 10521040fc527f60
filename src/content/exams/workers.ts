/*
 * Fetches an exam when `getExamDetails` asks for it, until the page is cleaned up.
 */
import { fetchesLatest, shows, until } from '../../core/workers.ts';
import type { Exam } from '../records.ts';
import { cleanExamDetailsState, getExamDetails, getExamDetailsError, getExamDetailsSuccess } from './actions.ts';
import { EXAM_COLLECTION_PATHS, EXAM_DATA_KEYS } from './kinds.ts';

type ExamReply = { full_exam: Exam; exam_practice_set: Exam; no_index?: boolean };

/**
 * A public set with id 12 is read from "public/exam_practice_sets/12" and found under
 * "exam_practice_set". `no_index` stands beside the exam in the reply, so it is copied into it.
 */
export const examWatchers = [
  until(
    cleanExamDetailsState,
    fetchesLatest(
      getExamDetails,
      ({ data: { id, type, isPublic } }) => [`${isPublic ? 'public/' : ''}${EXAM_COLLECTION_PATHS[type]}/${id}`],
      (reply: ExamReply, { data: { type } }) =>
        getExamDetailsSuccess({ ...reply[EXAM_DATA_KEYS[type]], no_index: reply.no_index }),
      shows('page-blocking', getExamDetailsError),
    ),
  ),
];
