import { createAction } from '@reduxjs/toolkit';
import { createDataAction } from '../../core/createDataAction.ts';
import type { ResultRange } from '../details/actions.ts';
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

interface AskedItem {
  groupId: number | string;
  listId: number;
  type: string;
}
interface AskedMember {
  groupId: number | string;
  userId: number;
  range: ResultRange;
}
type AskedQuestion = AskedItem & { questionId: number };

/** Who has practised an item. */
export const getGroupListMembers = createAction<AskedItem>('GET_GROUP_LIST_MEMBERS_REQUEST');
export const getGroupListMembersSuccess = createAction<AskedItem & { members: GroupMember[]; summary: ItemSummary }>(
  'GET_GROUP_LIST_MEMBERS_SUCCESS',
);
export const getGroupListMembersError = createAction<AskedItem>('GET_GROUP_LIST_MEMBERS_ERROR');

/** The words of a list that go wrong most. */
export const getDifficultWords = createAction<AskedItem>('GET_DIFFICULT_WORDS_REQUEST');
export const getDifficultWordsSuccess = createAction<AskedItem & { reply: DifficultWords }>(
  'GET_DIFFICULT_WORDS_SUCCESS',
);
export const getDifficultWordsError = createAction<AskedItem>('GET_DIFFICULT_WORDS_ERROR');

/** The questions of any other item, and what the members answered to one. */
export const getGroupQuestions = createAction<AskedItem>('GET_GROUP_QUESTIONS');
export const getGroupQuestionsSuccess = createAction<AskedItem & { data: GroupQuestion[] }>(
  'GET_GROUP_QUESTIONS_SUCCESS',
);
export const getGroupQuestionsError = createAction<AskedItem>('GET_GROUP_QUESTIONS_ERROR');
export const getGroupQuestionAnswers = createAction<AskedQuestion>('GET_GROUP_QUESTION_ANSWERS');
export const getGroupQuestionAnswersSuccess = createAction<AskedQuestion & { data: GroupQuestionAnswers }>(
  'GET_GROUP_QUESTION_ANSWERS_SUCCESS',
);
export const getGroupQuestionAnswersError = createAction<AskedQuestion>('GET_GROUP_QUESTION_ANSWERS_ERROR');

/** What a member has practised. */
export const getGroupMemberLists = createAction<AskedMember>('GET_GROUP_MEMBER_LISTS_REQUEST');
export const getGroupMemberListsSuccess = createAction<AskedMember & { lists: GroupItem[]; summary: MemberSummary }>(
  'GET_GROUP_MEMBER_LISTS_SUCCESS',
);
export const getGroupMemberListsError = createAction<AskedMember>('GET_GROUP_MEMBER_LISTS_ERROR');

/** The results of one member with one item. */
export const getGroupListResults = createAction<AskedItem & AskedMember>('GET_GROUP_LIST_RESULTS_REQUEST');
export const getGroupListResultsSuccess = createAction<AskedItem & AskedMember & { results: MemberResults }>(
  'GET_GROUP_LIST_RESULTS_SUCCESS',
);
export const getGroupListResultsError = createAction<AskedItem & AskedMember>('GET_GROUP_LIST_RESULTS_ERROR');

/** The dialog that shows one item or one member after the other. */
export interface ResultsDialog {
  open: boolean;
  /** What can be stepped through, as it stands on the page. */
  list: (GroupItem | GroupMember)[];
  currentItem: GroupItem | GroupMember | null;
  componentData: { type?: 'listCardResult' | 'memberCardActivity'; groupId?: string; filterRange?: ResultRange };
}
export const setResultsModal = createDataAction<Partial<ResultsDialog>>('SET_MANAGE_MODAL');
export const clearResultsModalData = createAction('CLEAR_MANAGE_MODAL_DATA');
