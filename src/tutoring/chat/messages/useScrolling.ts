import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import type { AiChatMessage } from './messages.ts';

interface Shown {
  messages: AiChatMessage[];
  isThinking: boolean;
  /** The user has said something, or pressed a button. */
  isInitiated: boolean;
}

/** The pictures and formulas of the last messages have got their size by then. */
const settledMs = 200;
/** Room for the button that loads more, in px. */
const spareHeight = 68;

/**
 * Where the chat scrolls to: to its end when it opens, and to each new message. Once the user takes part, a question
 * goes to the top, and its answer grows below it. While one reads, nothing moves.
 */
export function useScrolling({ messages, isThinking, isInitiated }: Shown) {
  const view = useRef<HTMLElement>(null);
  const list = useRef<HTMLOListElement>(null);
  const [isOverflowing, setIsOverflowing] = useState(true);

  useEffect(() => {
    jumpToEnd(view.current);
    const timer = setTimeout(() => jumpToEnd(view.current), settledMs);
    return () => clearTimeout(timer);
  }, []);

  // An older page comes above what is being read. Nothing is measured while a reply only grows.
  const first = useRef<{ id?: string; top: number }>({ top: 0 });
  // biome-ignore lint/correctness/useExhaustiveDependencies: for each change of their number
  useLayoutEffect(() => {
    const rows = [...(list.current?.children ?? [])] as HTMLElement[];
    const index = messages.findIndex(({ id }) => id === first.current.id);
    // What comes while a reply grows would have a guessed size until the reply has ended, and then move what is read.
    if (list.current?.classList.contains('growing'))
      for (const older of rows.slice(0, index)) older.style.contentVisibility = 'visible';
    const row = rows[index];
    if (row && index > 0 && view.current) view.current.scrollTop += row.offsetTop - first.current.top;
    first.current = { id: messages[0]?.id, top: rows[0]?.offsetTop ?? 0 };
    if (view.current) setIsOverflowing(view.current.scrollHeight > view.current.clientHeight + spareHeight);
  }, [messages.length]);

  const scrollToNews = useEffectEvent(() => {
    if (!isInitiated) {
      jumpToEnd(view.current);
      return;
    }
    const isAnswer = messages.at(-2)?.type === 'user' && messages.at(-1)?.type === 'ai';
    const isSilent = isThinking && messages.at(-1)?.type !== 'user';
    const row = list.current?.children[messages.length - (isSilent ? 0 : isAnswer ? 2 : 1)];
    if (!row || !view.current) return;
    const top = row.getBoundingClientRect().top - view.current.getBoundingClientRect().top + view.current.scrollTop;
    const isCalm = matchMedia('(prefers-reduced-motion: reduce)').matches;
    view.current.scrollTo({ top, behavior: isCalm ? 'auto' : 'smooth' });
  });
  const lastId = messages.at(-1)?.id;
  // biome-ignore lint/correctness/useExhaustiveDependencies: for each new message, and when the tutor begins to think
  useEffect(() => void scrollToNews(), [lastId, isThinking]);

  return { view, list, isOverflowing };
}

const jumpToEnd = (view: HTMLElement | null) => void view?.scrollTo({ top: view.scrollHeight });
