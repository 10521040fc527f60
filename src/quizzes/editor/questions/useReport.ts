import { useEffect, useRef } from 'react';
import type { QuestionFormData, QuizQuestion } from '../records.ts';

export interface QuestionEditorProps {
  /** As it was when the editor opened. */
  question: QuizQuestion;
  /** Takes what has changed. */
  setData: (changes: QuestionFormData) => void;
  /** The subject has formulas. */
  hasFormulas: boolean;
}

/**
 * Reports `data` whenever it says something else than before. It begins with what was loaded, so that opening a question
 * changes nothing; `atOnce` reports that too.
 *
 * What is reported is what is sent, and answers that are sent replace all that the server had. Blanks, options and pairs are
 * reported with their text: a blank knows its answer only by their places. Where the answer stands for itself, each is
 * reported apart, and a corrected text leaves the answers alone.
 */
export function useReport(data: QuestionFormData, report: QuestionEditorProps['setData'], atOnce = false) {
  const text = JSON.stringify(data);
  const reported = useRef(atOnce ? '' : text);
  useEffect(() => {
    if (text === reported.current) return;
    reported.current = text;
    report(JSON.parse(text));
  }, [text, report]);
}
