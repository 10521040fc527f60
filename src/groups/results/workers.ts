/*
 * Fetches what the store keeps about the results of a group. Each watcher turns a request action
 * into a path and query, and the reply into a success action. The payload of the request is spread
 * into that action, because the reducer builds the key of the record from it again. A failure
 * gives a toast and the matching error action. Through `until`, every watcher is bound to
 * clearGroupDetails.
 */
import type { PayloadActionCreator } from '@reduxjs/toolkit';
import { handleError } from '../../core/failures/errors.ts';
import { type Fail, fetches, until } from '../../core/workers.ts';
import { clearGroupDetails } from '../details/actions.ts';
import type {
  DifficultWords,
  GroupItem,
  GroupMember,
  GroupQuestion,
  GroupQuestionAnswers,
  ItemSummary,
  MemberResults,
  MemberSummary,
} from '../records.ts';
import {
  getDifficultWords,
  getDifficultWordsError,
  getDifficultWordsSuccess,
  getGroupListMembers,
  getGroupListMembersError,
  getGroupListMembersSuccess,
  getGroupListResults,
  getGroupListResultsError,
  getGroupListResultsSuccess,
  getGroupMemberLists,
  getGroupMemberListsError,
  getGroupMemberListsSuccess,
  getGroupQuestionAnswers,
  getGroupQuestionAnswersError,
  getGroupQuestionAnswersSuccess,
  getGroupQuestions,
  getGroupQuestionsError,
  getGroupQuestionsSuccess,
} from './actions.ts';

/** A toast; the record that was asked for stays empty. */
const leavesEmpty =
  <P>(end: PayloadActionCreator<P>): Fail<P> =>
  (failure, payload, { put }) => {
    put(handleError(failure, 'notification'));
    // The cast only satisfies the compiler, which cannot call a creator for an open type P. At run
    // time the payload goes along unchanged; without it the reducer could not find the record
    // whose loading has to end.
    put((end as (payload: P) => ReturnType<typeof getGroupListMembersError>)(payload));
  };

/** "list_id=3", "user_quiz_id=7" */
const named = ({ type, listId }: { type: string; listId: number }) => ({ [`${type}_id`]: listId });

/**
 * Most requests name the item by its type through `named`, while difficult words are asked for
 * with list_id and the range "all". In the last watcher `item` is what remains of the payload, so
 * user 8, type "list", listId 3 and "week" are sent as user_id 8, list_id 3 and range "week".
 */
export const groupResultsWatchers = [
  fetches(
    getGroupListMembers,
    (item) => [`groups/${item.groupId}/users`, 'GET', named(item)],
    ({ users, summary }: { users: GroupMember[]; summary: ItemSummary }, item) =>
      getGroupListMembersSuccess({ ...item, members: users, summary }),
    leavesEmpty(getGroupListMembersError),
  ),
  fetches(
    getDifficultWords,
    ({ groupId, listId }) => [`groups/${groupId}/difficult_words`, 'GET', { list_id: listId, range: 'all' }],
    (reply: DifficultWords, item) => getDifficultWordsSuccess({ ...item, reply }),
    leavesEmpty(getDifficultWordsError),
  ),
  fetches(
    getGroupQuestions,
    (item) => [`groups/${item.groupId}/questions`, 'GET', named(item)],
    ({ questions }: { questions: GroupQuestion[] }, item) => getGroupQuestionsSuccess({ ...item, data: questions }),
    leavesEmpty(getGroupQuestionsError),
  ),
  fetches(
    getGroupQuestionAnswers,
    (asked) => [`groups/${asked.groupId}/questions/${asked.questionId}`, 'GET', named(asked)],
    ({ question }: { question: GroupQuestionAnswers }, asked) =>
      getGroupQuestionAnswersSuccess({ ...asked, data: question }),
    leavesEmpty(getGroupQuestionAnswersError),
  ),
  fetches(
    getGroupMemberLists,
    ({ groupId, userId, range }) => [`groups/${groupId}/practiceable_items`, 'GET', { user_id: userId, range }],
    ({ practiceable_items, summary }: { practiceable_items: GroupItem[]; summary: MemberSummary }, member) =>
      getGroupMemberListsSuccess({ ...member, lists: practiceable_items, summary }),
    leavesEmpty(getGroupMemberListsError),
  ),
  fetches(
    getGroupListResults,
    ({ groupId, userId, range, ...item }) => [
      `groups/${groupId}/results`,
      'GET',
      { user_id: userId, ...named(item), range },
    ],
    (results: MemberResults, asked) => getGroupListResultsSuccess({ ...asked, results }),
    leavesEmpty(getGroupListResultsError),
  ),
].map((watcher) => until(clearGroupDetails, watcher));
