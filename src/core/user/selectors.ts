/*
 * Reads the user's part of the state; a missing teacher flag counts as false.
 */
import type { WithUser } from './reducer.ts';

export const selectSidebar = (state: WithUser) => state.sidebarReducer;
export const selectUser = (state: WithUser) => state.sidebarReducer.userData;
export const selectIsTeacher = (state: WithUser) => Boolean(state.sidebarReducer.userData.is_teacher);
