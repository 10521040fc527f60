import type { ComponentType } from 'react';

export interface SectionProps {
  /** Closes the practice menu; links do so by themselves. */
  onDone: () => void;
}
export interface PracticeSection {
  type: 'subjects' | 'groups' | 'created' | 'folders';
  body: ComponentType<SectionProps>;
  hide?: boolean;
}

/** The tabs over the sections that show. Each keeps its section's place among all; a single section needs none. */
export function getSidebarTabs(sections: readonly PracticeSection[]) {
  const tabs = sections.map(({ type, hide }, index) => ({ type, index, hide })).filter(({ hide }) => !hide);
  return tabs.length < 2 ? [] : tabs;
}
