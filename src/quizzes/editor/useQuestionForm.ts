import { useCallback, useEffect, useRef } from 'react';
import { useStore } from 'react-redux';
import { useKeepOnLeaving } from '../../core/outbox/useKeepOnLeaving.ts';
import { changeQuestionDataLoadProgress, lookAtQuizQuestion, updateQuizQuestion } from './actions.ts';
import type { QuestionFormData, QuizQuestion } from './records.ts';
import { selectQuizEditor, type WithQuizEditor } from './reducer.ts';

/** So long after the last change a question is saved. */
const typingPauseMs = 1000;
/** Whoever enters a field after so long sees first what was changed on another device. */
const lookPauseMs = 5000;

/**
 * Collects what is changed in a question, and posts it when nobody has typed for a while or the editor closes. Returns what
 * the fields report to.
 */
export function useQuestionForm({ id }: QuizQuestion) {
  const { dispatch, getState } = useStore<WithQuizEditor>();
  /** Nothing else is sent: the question may be open in another place, too. */
  const unposted = useRef<QuestionFormData>({});
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const post = useCallback(() => {
    clearTimeout(timer.current);
    const formData = unposted.current;
    unposted.current = {};
    const isUndone = selectQuizEditor(getState()).undoneId === id;
    if (Object.keys(formData).length && !isUndone) dispatch(updateQuizQuestion({ id, formData }));
    dispatch(changeQuestionDataLoadProgress(false));
  }, [dispatch, getState, id]);

  const change = useCallback(
    (changes: QuestionFormData) => {
      unposted.current = { ...unposted.current, ...changes };
      dispatch(changeQuestionDataLoadProgress(true));
      clearTimeout(timer.current);
      timer.current = setTimeout(post, typingPauseMs);
    },
    [dispatch, post],
  );

  useEffect(() => post, [post]);
  useEffect(() => {
    const end = new AbortController();
    const { signal } = end;
    let lookedAt = Date.now();
    const look = () => {
      if (document.hidden) return;
      lookedAt = Date.now();
      dispatch(lookAtQuizQuestion({ id }));
    };
    const enter = ({ target }: FocusEvent) => {
      // A press on anything else would miss it once all fields begin anew, and an empty row that was just added would be gone.
      const { isContentEditable, textContent } = target as HTMLElement;
      if (isContentEditable && textContent && Date.now() - lookedAt > lookPauseMs) look();
    };
    // Who goes on in another window finds it there.
    addEventListener('blur', post, { signal });
    addEventListener('focus', look, { signal });
    document.addEventListener('visibilitychange', look, { signal });
    document.addEventListener('focusin', enter, { signal });
    return () => end.abort();
  }, [dispatch, post, id]);
  useKeepOnLeaving(post, () => id in selectQuizEditor(getState()).refusals);
  return change;
}
