/*
 * Keeps the state of the two manager dialogs in two separate reducers. A toggle action merges the
 * opener's data into the state, a request raises a loading flag, and its success or error lowers
 * it again. The clear actions return the shared initial objects, which stay unchanged because
 * handlers either build a new object or write to a draft.
 */
import { createReducer } from '@reduxjs/toolkit';
import type { FilteredResults } from '../../content/records.ts';
import type { AppliedFilters } from '../../ui/search/records.ts';
import type { Teacher } from '../records.ts';
import * as actions from './actions.ts';

export interface WithManagerDialogs {
  addGroupManagersModalReducer: actions.AddManagersDialog & {
    loading: boolean;
    data: FilteredResults<Teacher>;
    appliedFilters: AppliedFilters;
    submitLoading: boolean;
  };
  selectOwnerModalReducer: actions.SelectOwnerDialog & { submitLoading: boolean };
}

/**
 * loading starts as true, so a newly opened dialog counts as waiting even before its first request
 * is dispatched.
 */
const noTeachers: WithManagerDialogs['addGroupManagersModalReducer'] = {
  open: false,
  loading: true,
  data: { total_count: 0, results: [] },
  groupId: null,
  instituteId: null,
  callback: null,
  appliedFilters: {},
  submitLoading: false,
};
const addGroupManagersModalReducer = createReducer(noTeachers, (on) => {
  // It can open for another group before the state of the last time is cleared.
  on.addCase(actions.toggleAddManagerModal, (state, { payload: { data } }) => ({
    ...(data.open && !state.open ? noTeachers : state),
    ...data,
  }));
  on.addCase(actions.getInstituteTeachers, (state) => {
    state.loading = true;
  });
  on.addCase(actions.getInstituteTeachersSuccess, (state, { payload: { data } }) => ({
    ...state,
    data,
    loading: false,
  }));
  on.addCase(actions.getInstituteTeachersError, (state) => {
    state.loading = false;
  });
  // Replaces the filters as a whole and leaves the loaded teachers alone; new results come with
  // the next getInstituteTeachers.
  on.addCase(actions.changeAddManagerModalFilters, (state, { payload: { data } }) => {
    state.appliedFilters = data.appliedFilters;
  });
  on.addCase(actions.addInstituteTeachers, (state) => {
    state.submitLoading = true;
  });
  // submitLoading tells whether the success belongs to this opening. Still waiting, open and
  // submitLoading are both true, which gives open false. Closed and reopened meanwhile, the toggle
  // has reset submitLoading to false, so open stays true.
  on.addCase(actions.addInstituteTeachersSuccess, (state) => ({
    ...state,
    // Closed and opened again meanwhile, it holds another choice.
    open: state.open && !state.submitLoading,
    submitLoading: false,
  }));
  on.addCase(actions.addInstituteTeachersError, (state) => {
    state.submitLoading = false;
  });
  on.addCase(actions.clearAddManagerModalState, () => noTeachers);
});

const noOwner: WithManagerDialogs['selectOwnerModalReducer'] = {
  open: false,
  groupId: null,
  institute: null,
  managers: [],
  callback: null,
  submitLoading: false,
};
const selectOwnerModalReducer = createReducer(noOwner, (on) => {
  // Opening resets nothing here, unlike in the reducer above: fields that the opener leaves out
  // keep their earlier values until the clean action restores noOwner.
  on.addCase(actions.toggleSelectOwnerModal, (state, { payload: { data } }) => ({ ...state, ...data }));
  on.addCase(actions.setGroupOwner, (state) => {
    state.submitLoading = true;
  });
  on.addCase(actions.setGroupOwnerSuccess, (state) => ({ ...state, open: false, submitLoading: false }));
  on.addCase(actions.setGroupOwnerError, (state) => {
    state.submitLoading = false;
  });
  on.addCase(actions.cleanSetGroupOwnerModalState, () => noOwner);
});

/**
 * The store has to mount the reducers under these very keys, because the selectors below read them
 * by name.
 */
export const managerDialogs = { addGroupManagersModalReducer, selectOwnerModalReducer };
export const selectAddManagers = (state: WithManagerDialogs) => state.addGroupManagersModalReducer;
export const selectSelectOwner = (state: WithManagerDialogs) => state.selectOwnerModalReducer;
