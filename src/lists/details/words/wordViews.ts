import type { TFunction } from 'i18next';
import {
  getListResultOrderOptions,
  groupByPerformanceCategory,
  type RowGroup,
  sortWordsAlphabetically,
  toggleGroupCheckedRange,
} from '../../../ui/wordRows/wordRows.ts';
import type { WordList, WordRow } from '../../records.ts';

/** The four orders in which a list's words can be looked at. */
export type WordView = 'original' | 'alphabetical' | 'all_results' | 'last_results';

/** The results that a view groups and counts by. */
export const performanceKeys = {
  original: undefined,
  alphabetical: undefined,
  all_results: 'all_results_performance',
  last_results: 'latest_3_results_performance',
} as const;

/** The sort menu: results can be looked at once there are some, the last three once there are more. */
export function getWordViews(timesPracticed: number, t: TFunction) {
  const [original = '', alphabetical = '', all = '', last = ''] = getListResultOrderOptions(t);
  const views: { value: WordView; title: string }[] = [
    { value: 'original', title: original },
    { value: 'alphabetical', title: alphabetical },
  ];
  if (timesPracticed > 0) views.push({ value: 'all_results', title: all });
  if (timesPracticed > 3) views.push({ value: 'last_results', title: last });
  return views;
}

/** What is on screen. Views without results are one section without a title. */
export interface ShownWords {
  view: WordView;
  sections: RowGroup<WordRow>[];
  /** The row pressed last: the other end of a range. */
  anchorId?: string;
}

export type WordsChange =
  | { type: 'view'; view: WordView }
  | { type: 'row'; sectionId?: string; id: string; isChecked: boolean; isRange: boolean }
  | { type: 'section'; sectionId?: string; isChecked: boolean }
  | { type: 'clear' };

type Words = Pick<WordList, 'performance_section_order' | 'times_practiced'> & { words_with_performance: WordRow[] };

/** Every view starts with nothing selected. */
export function showWords(list: Words, view: WordView): ShownWords {
  const { words_with_performance: rows, performance_section_order } = list;
  const key = performanceKeys[view];
  if (key) return { view, sections: groupByPerformanceCategory(rows, key, performance_section_order) };
  const group = view === 'alphabetical' ? sortWordsAlphabetically(rows) : rows;
  return { view, sections: [{ id: view, title: '', group }] };
}

export const openWords = (list: Words) => showWords(list, list.times_practiced ? 'all_results' : 'original');

export function changeWords(list: Words, shown: ShownWords, change: WordsChange): ShownWords {
  const { sections } = shown;
  switch (change.type) {
    case 'view':
      return showWords(list, change.view);
    case 'row': {
      const { sectionId = '', id, isChecked, isRange } = change;
      const anchorId = isRange ? shown.anchorId : undefined;
      return {
        ...shown,
        sections: toggleGroupCheckedRange(sections, sectionId, id, isChecked, anchorId),
        anchorId: id,
      };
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

/** Rows and sections that stay as they are stay the same records, so that they are not drawn again. */
function checkAll(section: RowGroup<WordRow>, isChecked: boolean): RowGroup<WordRow> {
  if (section.group.every((row) => row.isChecked === isChecked)) return section;
  return { ...section, group: section.group.map((row) => (row.isChecked === isChecked ? row : { ...row, isChecked })) };
}

/** The selected pairs, in the order in which they show. */
export const getSelectedWords = ({ sections }: ShownWords) =>
  sections.flatMap(({ group }) => group.filter(({ isChecked }) => isChecked).map(({ words }) => words));
