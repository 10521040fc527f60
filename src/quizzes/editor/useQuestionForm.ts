import { useCallback, useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { useKeepOnLeaving } from '../../core/outbox/useKeepOnLeaving.ts';
import { changeQuestionDataLoadProgress, updateQuizQuestion } from './actions.ts';
import type { QuestionFormData, QuizQuestion } from './records.ts';
import { selectQuizEditor, type WithQuizEditor } from './reducer.ts';

/** So long after the last change a question is saved. */
const typingPauseMs = 1000;

/**
 * Collects what is changed in a question, and posts it when nobody has typed for a while or the editor closes. Returns what
 * the fields report to.
 */
export function useQuestionForm({ id, title }: QuizQuestion) {
  const { dispatch, getState } = useStore<WithQuizEditor>();
  const [initial] = useState<QuestionFormData>({ title: title ?? '' });
  const form = useRef(initial);
  const posted = useRef(initial);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const post = useCallback(() => {
    clearTimeout(timer.current);
    if (form.current === posted.current || selectQuizEditor(getState()).undoneId === id) return;
    posted.current = form.current;
    dispatch(updateQuizQuestion({ id, formData: form.current }));
    dispatch(changeQuestionDataLoadProgress(false));
  }, [dispatch, getState, id]);

  const change = useCallback(
    (changes: QuestionFormData) => {
      form.current = { ...form.current, ...changes };
      dispatch(changeQuestionDataLoadProgress(true));
      clearTimeout(timer.current);
      timer.current = setTimeout(post, typingPauseMs);
    },
    [dispatch, post],
  );

  useEffect(
    () => () => {
      post();
      dispatch(changeQuestionDataLoadProgress(false));
    },
    [dispatch, post],
  );
  useKeepOnLeaving(post);
  return change;
}
