import { type MouseEvent, useMemo, useReducer, useRef } from 'react';
import { changeMarks, getSelectedWords, type MarkChange, type MarkedWords } from './markedWords.ts';
import type { Row, RowGroup } from './wordRows.ts';

/** The words of a page and those that its user has marked. A press with Shift marks a range. */
export function useMarkedWords<R extends Row>(open: () => RowGroup<R>[]) {
  const [shown, change] = useReducer<MarkedWords<R>, undefined, [MarkChange<R>]>(changeMarks, undefined, () => ({
    sections: open(),
  }));
  const selectedWords = useMemo(() => getSelectedWords(shown), [shown]);
  const isRange = useRef(false);
  const marking = useMemo(
    () => ({
      show: (sections: RowGroup<R>[]) => change({ type: 'show', sections }),
      clear: () => change({ type: 'clear' }),
      markRow: (sectionId: string | undefined, id: R['id'], isChecked: boolean) =>
        change({ type: 'row', sectionId, id, isChecked, isRange: isRange.current }),
      markSection: (sectionId: string | undefined, isChecked: boolean) =>
        change({ type: 'section', sectionId, isChecked }),
      /** For the element around the rows. */
      rangeProps: {
        onClickCapture: (event: MouseEvent) => {
          isRange.current = event.shiftKey;
        },
        // The browser would select the texts of the range as well.
        onMouseDown: (event: MouseEvent) => {
          if (event.shiftKey) event.preventDefault();
        },
      },
    }),
    [],
  );
  return { sections: shown.sections, selectedWords, ...marking };
}
