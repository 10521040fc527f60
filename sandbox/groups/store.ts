/*
 * Keeps the groups of a sandbox world and the plan that they start from. groupsOf expands the
 * short tuples of the plan into full groups, and nextGroupId numbers the ones made later. The
 * objects it returns are the live state: other modules change their items in place or assign new
 * ones, so a change is seen by whoever asks for the groups next.
 */
import type { GroupItemRef, MemberStatus } from '../../src/groups/records.ts';
import { classmateIds } from '../accounts/people.ts';
import { type StoredSubject, subjects } from '../content/curriculum.ts';
import { numbersFrom, stateOf } from '../server/world.ts';

/**
 * The owner's status is excluded from the type because the owner is known by ownerId and has no
 * entry among the members.
 */
export interface StoredMember {
  userId: number;
  status: Exclude<MemberStatus, 'is_group_owner'>;
  /** Of somebody who was invited and has no account. */
  email?: string;
}
export interface StoredItem extends GroupItemRef {
  /**
   * In milliseconds since the epoch; set anew by addItems whenever an item is put into a group.
   */
  addedAt: number;
}
export interface StoredGroup {
  id: number;
  ownerId: number;
  name: string;
  subject: StoredSubject;
  /** Without the owner. */
  members: StoredMember[];
  items: StoredItem[];
  /** Members may add exercises. */
  shared: boolean;
  autoJoin: boolean;
  /** The key in the link that everybody can join with. */
  secret: string;
  instituteId?: number;
  schoolId?: number;
  typeId?: number;
  trackId?: number;
  gradeId?: number;
  imageUrl?: string;
}

export const institutes = [
  { id: 1, name: 'Lyceum Utrecht' },
  { id: 2, name: 'Montessorischool Utrecht' },
];

const dayMs = 86_400_000;
/**
 * Ids of accounts. They follow the order of the names, except that 5 is skipped.
 */
const [emma, sem, noor, lotte, milan] = [1, 2, 3, 4, 6];
/**
 * "as const" keeps the literal types, without which these would be plain strings and not fit a
 * member's status.
 */
const [member, manager, asks, invited] = [
  'is_group_member_but_not_owner',
  'is_group_manager',
  'requested_to_join',
  'invited_by_group_owner',
] as const;
/** The third class of vwo. */
const gradeId = 1152;

/** Owner, name, subject, members by their status, items, and what differs from an ordinary group of the school. */
type Plan = [
  ownerId: number,
  name: string,
  subject: string,
  members: [StoredMember['status'], ...userIds: number[]][],
  items: [type: string, ...ids: number[]][],
  rest?: Partial<StoredGroup>,
];
/**
 * The place in this array decides a group's id and the key in its link, so a new group belongs at
 * the end: inserted earlier, it would shift the ids of all that follow.
 */
const plan: Plan[] = [
  [
    noor,
    'V3b Engels',
    'English',
    [
      [member, emma, sem, ...classmateIds.slice(0, 14)],
      [manager, lotte],
      [asks, ...classmateIds.slice(14, 16)],
      [invited, ...classmateIds.slice(16)],
    ],
    [
      ['list', 1, 2, 1003],
      ['user_quiz', 1, 7],
      ['topic', 15],
      ['chapter', 5],
    ],
    { imageUrl: '/pictures/illustration-en.svg' },
  ],
  [
    emma,
    'Learning biology together, so that nobody has to do the whole summary of chapters 1 to 6 alone',
    'Biology',
    [[member, sem, ...classmateIds.slice(2, 5)]],
    [
      ['user_quiz', 2],
      ['topic', 1],
    ],
  ],
  [
    lotte,
    'Duits H4',
    'German',
    [
      [asks, emma],
      [member, sem],
    ],
    [['list', 3]],
    { shared: false, autoJoin: false, gradeId: 1143 },
  ],
  [
    noor,
    'Aardrijkskunde 2C',
    'Geography',
    [
      [manager, lotte],
      [member, ...classmateIds.slice(0, 9)],
    ],
    [['user_quiz', 7, 8]],
    { instituteId: 1, gradeId: 1151 },
  ],
  [noor, 'Mentor hour', 'Another subject', [], [], { gradeId: undefined }],
  [
    milan,
    'Friends of history',
    'History',
    [
      [invited, emma, sem],
      [member, ...classmateIds.slice(5, 8)],
    ],
    [['user_quiz', 4]],
  ],
  [
    lotte,
    'Wiskunde V5',
    'Mathematics',
    [[member, ...classmateIds.slice(8)]],
    [['user_quiz', 3]],
    { autoJoin: false, gradeId: 1154 },
  ],
  [
    lotte,
    'Frans voor beginners',
    'French',
    [
      [manager, noor],
      [member, ...classmateIds.slice(3, 7)],
    ],
    [['list', 4]],
    { instituteId: 2, schoolId: 3 },
  ],
];

/**
 * Each tuple of members or items is unfolded into one entry per id. Items are dated 6 days apart
 * in the order written, across types, so the third was added 12 days ago and the first is the
 * newest. An unknown subject falls back to the first one. The rest is spread last so that it
 * overrides the defaults, and an explicit undefined there takes the default grade away.
 */
export const groupsOf = stateOf((): StoredGroup[] =>
  plan.map(([ownerId, name, subjectName, members, items, rest], index) => ({
    id: index + 1,
    ownerId,
    name,
    subject: subjects.find(({ english }) => english === subjectName) ?? (subjects[0] as StoredSubject),
    members: members.flatMap(([status, ...userIds]) => userIds.map((userId) => ({ userId, status }))),
    items: items
      .flatMap(([type, ...ids]) => ids.map((id) => ({ type, id })))
      .map((item, place) => ({ ...item, addedAt: Date.now() - place * 6 * dayMs })),
    shared: true,
    autoJoin: true,
    secret: `join-${index + 1}`,
    schoolId: 1,
    gradeId,
    ...rest,
  })),
);
/**
 * Starts right after the ids of the plan: its eight groups have 1 to 8, so this begins at 9.
 */
export const nextGroupId = numbersFrom(plan.length + 1);
