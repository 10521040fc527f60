/*
 * Chooses what stands under the header for a given tab name. One tab is drawn at once, even
 * without a subject, so that its own requests can run beside the subject's. The others are looked
 * up in a record and drawn only with a loaded subject; until then a placeholder shaped like their
 * content takes the place.
 */
import type { ComponentType } from 'react';
import { ListCardsSkeleton } from '../../lists/shared/ListCardsSkeleton.tsx';
import type { Subject } from '../records.ts';
import { FiltersSkeleton } from '../shared/FiltersSkeleton.tsx';
import { ExamLists } from './exams/ExamLists.tsx';
import { SubjectExamsTab } from './exams/SubjectExamsTab.tsx';
import { SubjectRecentTab } from './recent/SubjectRecentTab.tsx';
import { SubjectCreatedTab } from './SubjectCreatedTab.tsx';
import { SubjectGroupsTab } from './SubjectGroupsTab.tsx';
import type { SubjectTabName } from './tabs.ts';
import { SubjectTopicsTab } from './topics/SubjectTopicsTab.tsx';
import { TopicsSkeleton } from './topics/TopicsSkeleton.tsx';

interface SubjectTabProps {
  name: SubjectTabName;
  subjectId: number;
  /** Absent while it loads. */
  subject?: Subject;
}

/**
 * The key type leaves out the one name that is handled apart, so a new tab name does not compile
 * until it has a component here.
 */
const tabs: Record<Exclude<SubjectTabName, ''>, ComponentType<{ subject: Subject }>> = {
  topics: SubjectTopicsTab,
  exams: SubjectExamsTab,
  created: SubjectCreatedTab,
  groups: SubjectGroupsTab,
};

/** The first tab loads along with the subject; the others need to know whether the subject has them. */
export function SubjectTab({ name, subjectId, subject }: SubjectTabProps) {
  if (name === '') return <SubjectRecentTab subjectId={subjectId} subject={subject} />;
  const Tab = tabs[name];
  if (subject) return <Tab subject={subject} />;
  if (name === 'topics') return <TopicsSkeleton withFilters />;
  if (name !== 'exams') return <ListCardsSkeleton count={6} />;
  return (
    <>
      <FiltersSkeleton count={1} />
      <ExamLists isLoading />
    </>
  );
}
