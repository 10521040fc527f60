import { useCallback, useEffect, useRef, useState } from 'react';
import { flushSync } from 'react-dom';

/** One height for all boxes: that of the tallest, so that questions and answers stand beside each other. */
export function useDynamicMatchQTHeight(dependencies: readonly unknown[]) {
  const [maxHeight, setMaxHeight] = useState(0);
  const answerRefs = useRef<(HTMLElement | null)[]>([]);
  const setAnswerRef = useCallback((index: number, element: HTMLElement | null) => {
    answerRefs.current[index] = element;
  }, []);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const measure = () => {
      clearTimeout(timer);
      // After the drawing, and without the height that the boxes were given before, or they would never shrink.
      timer = setTimeout(() => {
        flushSync(() => setMaxHeight(0));
        const least = window.innerWidth < 768 ? 72 : 56;
        setMaxHeight(Math.max(0, ...answerRefs.current.map((box) => Math.max(box?.offsetHeight ?? 0, least))));
      });
    };
    measure();
    addEventListener('resize', measure);
    return () => {
      clearTimeout(timer);
      removeEventListener('resize', measure);
      setMaxHeight(0);
    };
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller says what changes the boxes
  }, dependencies);
  return { maxHeight, answerRefs, setAnswerRef };
}
