import { useCallback, useEffect, useRef, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { selectSaveQueue, type WithSaving } from '../../core/saving/reducer.ts';
import { useSaveOnLeaving } from '../../core/saving/useSaveOnLeaving.ts';
import { isLoggedIn } from '../../core/session/tokens.ts';
import { changeQuestionDataLoadProgress, updateQuizQuestion } from './actions.ts';
import { DEBOUNCE_DELAY, nameQuestion, type SavedQuestion } from './questionSaving.ts';
import type { QuestionFormData, QuizQuestion } from './records.ts';

/**
 * Collects what is changed in a question, and sends it all when nobody has typed for a while or the editor closes.
 * Returns what the fields report to.
 */
export function useQuestionForm({ id, title }: QuizQuestion) {
  const { dispatch, getState } = useStore<WithSaving>();
  const [openedAt] = useState(() => performance.now());
  const [initial] = useState<QuestionFormData>({ title: title ?? '' });
  const form = useRef(initial);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const document = nameQuestion(id);

  const send = useCallback(() => {
    clearTimeout(timer.current);
    // Another tab has signed out, and this one follows.
    if (!isLoggedIn()) return;
    const { saved, unsaved } = selectSaveQueue(document)(getState());
    const isKnown =
      form.current === initial ||
      form.current === (saved as SavedQuestion | undefined)?.formData ||
      unsaved.some(({ content }) => Reflect.get(content, 'formData') === form.current);
    if (!isKnown) dispatch(updateQuizQuestion({ id, formData: form.current, openedAt }));
  }, [dispatch, getState, document, id, initial, openedAt]);

  const change = useCallback(
    (changes: QuestionFormData) => {
      form.current = { ...form.current, ...changes };
      dispatch(changeQuestionDataLoadProgress(true));
      clearTimeout(timer.current);
      timer.current = setTimeout(send, DEBOUNCE_DELAY);
    },
    [dispatch, send],
  );

  const saved = useSelector((state: WithSaving) => selectSaveQueue(document)(state).saved) as SavedQuestion | undefined;
  useEffect(() => {
    if (saved?.formData === form.current) dispatch(changeQuestionDataLoadProgress(false));
  }, [dispatch, saved]);
  useEffect(
    () => () => {
      send();
      dispatch(changeQuestionDataLoadProgress(false));
    },
    [dispatch, send],
  );
  useSaveOnLeaving(document, send);
  return change;
}
