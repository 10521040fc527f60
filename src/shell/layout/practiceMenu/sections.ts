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

/** The tabs of the visible sections. `index` is the section's place in the whole list. A single section has no tabs. */
export function getSidebarTabs(sections: readonly PracticeSection[]) {
  const tabs = sections.map(({ type, hide }, index) => ({ type, index, hide })).filter(({ hide }) => !hide);
  return tabs.length < 2 ? [] : tabs;
}
