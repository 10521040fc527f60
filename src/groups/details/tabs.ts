import type { ComponentType } from 'react';
import type { TextKey } from '../../core/translation/keys.ts';
import { ResultsPerExercise, ResultsPerMember } from '../results/tabs.tsx';
import { GroupListsTab } from './exercises/GroupListsTab.tsx';
import { MembersTab } from './members/MembersTab.tsx';
import type { GroupAction } from './roles.ts';

export interface GroupTab {
  index: number;
  title: TextKey;
  /** Below the group's own address. */
  path: string;
  Tab: ComponentType<{ groupId: string }>;
  /** Only those with this right see it; without it everybody in the group does. */
  right?: GroupAction;
  /** It counts those who ask to join. */
  hasRequests?: true;
}

/** Several addresses can share one tab: the bar links to the first. */
export const groupTabs: readonly GroupTab[] = [
  { index: 0, title: 'group_details.tabs.exercises', path: 'exercises', Tab: GroupListsTab },
  { index: 1, title: 'group_details.tabs.members', path: 'members', Tab: MembersTab, hasRequests: true },
  {
    index: 2,
    title: 'group_details.tabs.results',
    path: 'results/per-exercises',
    Tab: ResultsPerExercise,
    right: 'seeResults',
  },
  {
    index: 2,
    title: 'group_details.tabs.results',
    path: 'results/per-members',
    Tab: ResultsPerMember,
    right: 'seeResults',
  },
];
