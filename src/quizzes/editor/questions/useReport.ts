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
 * What is reported is what is sent, and answers that are sent replace all that the server had. So each field is reported
 * apart, and a corrected text leaves alone what was done to the answers elsewhere. Only blanks are reported with their text:
 * they know their answers by their places.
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
