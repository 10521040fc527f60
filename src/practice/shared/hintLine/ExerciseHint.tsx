import { useMemo } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import type { HintKind, HintType } from '../../records.ts';
import { buildFirstLetterHint, buildPuzzleHint, maskVowels } from './hints.ts';
import './hintLine.css';

interface ExerciseHintProps {
  hintType: HintType | null;
  /** The expected answer. */
  word: string;
}

const builders: Record<HintKind, (word: string) => string | undefined> = {
  puzzle: buildPuzzleHint,
  vowels: maskVowels,
  first_letter: buildFirstLetterHint,
};

/** A part of the answer, for those who practise with hints. */
export function ExerciseHint({ hintType, word }: ExerciseHintProps) {
  const { t } = useTranslation();
  const kind = hintType?.value;
  // Memoized, because a puzzle would be mixed anew each time this is drawn.
  const hint = useMemo(() => kind && word && builders[kind]?.(word), [kind, word]);
  if (!hint) return null;
  return (
    <p className="exercise-hint">
      {t('exercise.details_hint')} <span className="hint notranslate">{hint}</span>
    </p>
  );
}
