/*
 * Keeps what the server tells about results in the store, each answer with a flag for whether it
 * is still loading. A request action puts an empty, loading record under a key built from its
 * payload. The success or error action carries the same fields, so it arrives at the same key and
 * settles that record. Two requests, for members and for difficult words, share the records in
 * groupListMembers, which is why their later cases merge and do not replace. A small reducer of
 * its own holds the settings of the results dialog.
 */
import { createReducer, type PayloadAction, type PayloadActionCreator } from '@reduxjs/toolkit';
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
import * as actions from './actions.ts';

/** How the members of the open group do. Each record is kept under what was asked for, so that none takes another's place. */
export interface GroupResults {
  /** By item. */
  groupListMembers: Record<string, ItemResults>;
  groupQuestions: Record<string, { loading: boolean; questions: GroupQuestion[] }>;
  groupQuestionAnswers: Record<string, { loading: boolean; question?: GroupQuestionAnswers }>;
  /** By member and period. */
  groupMemberLists: Record<string, { loading: boolean; lists: GroupItem[]; summary?: MemberSummary }>;
  /** By item, member and period. */
  groupListMemberResults: Record<string, { loading: boolean; results?: MemberResults }>;
}
/**
 * Two requests fill this record independently, so each has a loading flag of its own.
 */
interface ItemResults {
  loading: boolean;
  members: GroupMember[];
  summary?: ItemSummary;
  difficult_words_loading?: boolean;
  difficultWords?: DifficultWords['difficult_words'];
  /** The two languages of the words. */
  subject?: DifficultWords['subject'];
}
export const noResults: GroupResults = {
  groupListMembers: {},
  groupQuestions: {},
  groupQuestionAnswers: {},
  groupMemberLists: {},
  groupListMemberResults: {},
};

type Id = number | string;
/**
 * Type "list" with listId 3 gives "list/3". Without the type, a list and a quiz with the same
 * number would overwrite each other.
 */
export const itemKey = (item: { type: string; listId: Id }) => `${item.type}/${item.listId}`;
export const questionKey = (asked: { type: string; listId: Id; questionId: Id }) =>
  `${itemKey(asked)}/${asked.questionId}`;
export const memberKey = ({ userId, range }: { userId: Id; range: string }) => `${userId}/${range}`;
/**
 * Type "list", listId 3, userId 8 and range "week" give "list/3/8/week".
 */
export const resultsKey = (asked: Parameters<typeof itemKey>[0] & Parameters<typeof memberKey>[0]) =>
  `${itemKey(asked)}/${memberKey(asked)}`;

interface Cases {
  addCase<P>(action: PayloadActionCreator<P>, change: (state: GroupResults, action: PayloadAction<P>) => void): unknown;
}
/** What the group's slice does with results. */
export function addResultCases(on: Cases) {
  // Replaces the whole record, difficult words included. Taking groupListMembers out of the state
  // is fine because only its entries are assigned: the change still reaches the draft that Redux
  // Toolkit tracks.
  on.addCase(actions.getGroupListMembers, ({ groupListMembers }, { payload }) => {
    groupListMembers[itemKey(payload)] = { loading: true, members: [] };
  });
  // The difficult words of the item may have come before.
  on.addCase(actions.getGroupListMembersSuccess, ({ groupListMembers }, { payload: { members, summary, ...item } }) =>
    extend(groupListMembers, itemKey(item), { loading: false, members, summary }),
  );
  // Only the flag changes. The members stay the empty list that the request left, and words that
  // have already come survive.
  on.addCase(actions.getGroupListMembersError, ({ groupListMembers }, { payload }) =>
    extend(groupListMembers, itemKey(payload), { loading: false }),
  );
  // These arrays are shared by the records that get them, which works because the cases put new
  // arrays in their place and do not push into them.
  const noWords = { difficultWords: [], subject: [] };
  on.addCase(actions.getDifficultWords, ({ groupListMembers }, { payload }) =>
    extend(groupListMembers, itemKey(payload), { ...noWords, difficult_words_loading: true }),
  );
  // What remains in `item` after taking out the reply still has type and listId, which the key
  // needs.
  on.addCase(actions.getDifficultWordsSuccess, ({ groupListMembers }, { payload: { reply, ...item } }) =>
    extend(groupListMembers, itemKey(item), {
      difficultWords: reply.difficult_words,
      subject: reply.subject,
      difficult_words_loading: false,
    }),
  );
  on.addCase(actions.getDifficultWordsError, ({ groupListMembers }, { payload }) =>
    extend(groupListMembers, itemKey(payload), { difficult_words_loading: false }),
  );

  // Starts from an empty list, so questions from an earlier request are not shown as if they were
  // new.
  on.addCase(actions.getGroupQuestions, ({ groupQuestions }, { payload }) => {
    groupQuestions[itemKey(payload)] = { loading: true, questions: [] };
  });
  on.addCase(actions.getGroupQuestionsSuccess, ({ groupQuestions }, { payload }) => {
    groupQuestions[itemKey(payload)] = { loading: false, questions: payload.data };
  });
  on.addCase(actions.getGroupQuestionsError, ({ groupQuestions }, { payload }) => {
    groupQuestions[itemKey(payload)] = { loading: false, questions: [] };
  });
  on.addCase(actions.getGroupQuestionAnswers, ({ groupQuestionAnswers }, { payload }) => {
    groupQuestionAnswers[questionKey(payload)] = { loading: true };
  });
  on.addCase(actions.getGroupQuestionAnswersSuccess, ({ groupQuestionAnswers }, { payload }) => {
    groupQuestionAnswers[questionKey(payload)] = { loading: false, question: payload.data };
  });
  // A record that is not loading and has no question is what a failure leaves behind.
  on.addCase(actions.getGroupQuestionAnswersError, ({ groupQuestionAnswers }, { payload }) => {
    groupQuestionAnswers[questionKey(payload)] = { loading: false };
  });

  on.addCase(actions.getGroupMemberLists, ({ groupMemberLists }, { payload }) => {
    groupMemberLists[memberKey(payload)] = { loading: true, lists: [] };
  });
  on.addCase(actions.getGroupMemberListsSuccess, ({ groupMemberLists }, { payload: { lists, summary, ...member } }) => {
    // The filter drops items whose results_count is 0 but keeps those without a count. It also
    // makes a new array, so sorting leaves the payload alone. Timestamps 50, none and 90 come out
    // as 90, 50, none, since a missing one counts as 0.
    groupMemberLists[memberKey(member)] = { loading: false, lists: listPractised(lists), summary };
  });
  on.addCase(actions.getGroupMemberListsError, ({ groupMemberLists }, { payload }) => {
    groupMemberLists[memberKey(payload)] = { loading: false, lists: [] };
  });

  on.addCase(actions.getGroupListResults, ({ groupListMemberResults }, { payload }) => {
    groupListMemberResults[resultsKey(payload)] = { loading: true };
  });
  on.addCase(actions.getGroupListResultsSuccess, ({ groupListMemberResults }, { payload }) => {
    groupListMemberResults[resultsKey(payload)] = { loading: false, results: payload.results };
  });
  on.addCase(actions.getGroupListResultsError, ({ groupListMemberResults }, { payload }) => {
    groupListMemberResults[resultsKey(payload)] = { loading: false };
  });
}

/**
 * Merges a change into one record, writing to the draft in place. Defaults come first, then what
 * is there, then the change: a missing record becomes complete, and an existing one keeps every
 * field that the change does not name. If the words come first, the record starts with no members
 * and the reply with members adds them later.
 */
function extend(items: GroupResults['groupListMembers'], key: string, change: Partial<ItemResults>) {
  items[key] = { loading: false, members: [], ...items[key], ...change };
}

/** What the member has practised, newest first. */
const listPractised = (items: GroupItem[]) =>
  items
    .filter(({ results_count }) => results_count !== 0)
    .sort((one, other) => (other.last_practiced_timestamp ?? 0) - (one.last_practiced_timestamp ?? 0));

export interface WithResultsDialog {
  resultsModalReducer: { settings: actions.ResultsDialog; loading: boolean };
}
const closed: WithResultsDialog['resultsModalReducer'] = {
  settings: { open: false, list: [], currentItem: null, componentData: {} },
  loading: false,
};
export const resultsModalReducer = createReducer(closed, (on) => {
  // Merges one level deep: a setting that is left out of `data` keeps its value, while
  // componentData is replaced as a whole.
  on.addCase(actions.setResultsModal, (state, { payload: { data } }) => ({
    ...state,
    settings: { ...state.settings, ...data },
  }));
  on.addCase(actions.clearResultsModalData, () => closed);
});
export const selectResultsDialog = (state: WithResultsDialog) => state.resultsModalReducer.settings;
