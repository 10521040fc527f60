import { Active } from '../../groups/shared/Active.tsx';
import type { Subject } from '../records.ts';

/** The user's groups of a subject. */
export const SubjectGroupsTab = ({ subject: { id, name } }: { subject: Subject }) => (
  <Active subjectId={id} subjectName={name} />
);
