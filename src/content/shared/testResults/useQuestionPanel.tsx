/*
 * Keeps which question is explained and whether its panel is open, and hands back the panel with
 * the function that opens it. The caller has to render `panel` itself, or opening changes state
 * with nothing to see.
 */
import { useCallback, useState } from 'react';
import type { PageSource } from '../../../core/events/events.ts';
import { lazyExtra } from '../../../core/lazy.tsx';

/** The explanation of a question beside its result, and what opens it. */
export function useQuestionPanel({ exerciseId, source }: { exerciseId: number | string; source: PageSource }) {
  const [isOpen, setIsOpen] = useState(false);
  const [questionId, setQuestionId] = useState<number>();
  const openPanel = useCallback((id: number) => {
    setQuestionId(id);
    setIsOpen(true);
  }, []);
  // Leaves `questionId` as it is, so the panel does not lose its question on closing.
  const closePanel = useCallback(() => setIsOpen(false), []);
  const panel = (
    <ExplanationPanel
      isOpen={isOpen}
      closePanel={closePanel}
      contentType="question"
      questionId={questionId}
      exerciseId={Number(exerciseId)}
      source={source}
    />
  );
  return { panel, openPanel };
}

const ExplanationPanel = lazyExtra(
  async () => ({ default: (await import('../../questions/explanation/ExplanationPanel.tsx')).ExplanationPanel }),
  ({ isOpen }) => isOpen,
);
