import type { WordPerformance } from '../../records.ts';
import {
  groupByPerformanceCategory,
  type Row,
  type RowGroup,
  sortWordsAlphabetically,
  toggleGroupCheckedRange,
} from './wordRows.ts';

/** Words on screen in their sections, and which of them are marked. */
export interface MarkedWords<R extends Row> {
  sections: RowGroup<R>[];
  /** The row pressed last: the other end of a range. */
  anchorId?: R['id'];
}

export type MarkChange<R extends Row> =
  /** Other sections, or the same in another order: nothing is marked in them. */
  | { type: 'show'; sections: RowGroup<R>[] }
  | { type: 'row'; sectionId?: string; id: R['id']; isChecked: boolean; isRange: boolean }
  | { type: 'section'; sectionId?: string; isChecked: boolean }
  | { type: 'clear' };

interface Arrangement<K> {
  /** The results to group by. Without them there is one section, which has no title. */
  key?: K;
  /** The order of the groups. */
  categories?: readonly string[];
  isAlphabetical?: boolean;
}

export function arrangeWords<K extends string, R extends Row & { [key in K]?: WordPerformance }>(
  rows: readonly R[],
  { key, categories, isAlphabetical }: Arrangement<K>,
): RowGroup<R>[] {
  if (key) return groupByPerformanceCategory(rows, key, categories);
  return [{ id: 'all', title: '', group: isAlphabetical ? sortWordsAlphabetically(rows) : [...rows] }];
}

export function changeMarks<R extends Row>(shown: MarkedWords<R>, change: MarkChange<R>): MarkedWords<R> {
  const { sections } = shown;
  switch (change.type) {
    case 'show':
      return { sections: change.sections };
    case 'row': {
      const { sectionId = '', id, isChecked, isRange } = change;
      const anchorId = isRange ? shown.anchorId : undefined;
      return { sections: toggleGroupCheckedRange(sections, sectionId, id, isChecked, anchorId), anchorId: id };
    }
    case 'section':
      return {
        ...shown,
        sections: sections.map((section) =>
          section.id === change.sectionId ? checkAll(section, change.isChecked) : section,
        ),
      };
    case 'clear':
      return { ...shown, sections: sections.map((section) => checkAll(section, false)) };
  }
}

/** Rows and sections without a change stay the same records, so that they do not render again. */
function checkAll<R extends Row>(section: RowGroup<R>, isChecked: boolean): RowGroup<R> {
  if (section.group.every((row) => row.isChecked === isChecked)) return section;
  return { ...section, group: section.group.map((row) => (row.isChecked === isChecked ? row : { ...row, isChecked })) };
}

/** The selected pairs, in the order in which they show. */
export const getSelectedWords = <R extends Row>({ sections }: MarkedWords<R>): R['words'][] =>
  sections.flatMap(({ group }) => group.filter(({ isChecked }) => isChecked).map(({ words }) => words));

/** How many words the sections hold together. */
export const countWords = (sections: RowGroup<unknown>[]) =>
  sections.reduce((count, { group }) => count + group.length, 0);
