import { getMemberName } from '../names.ts';
import type { GroupItem, GroupMember } from '../records.ts';

/** What results belong to: something that the group practises, or one of its members. */
export type ResultRecord = GroupItem | GroupMember;

export const isItem = (record: ResultRecord): record is GroupItem => 'title' in record;

/** Items of different types can have the same number. */
export const recordKey = (record: ResultRecord) => `${isItem(record) ? record.type : 'member'}/${record.id}`;

export const getRecordName = (record: ResultRecord) => (isItem(record) ? record.title : getMemberName(record));
