/**
 * Writes the class of one of two bars, picked by the verdict, straight to its element, in place of
 * the classes it had. The other bar is left alone, and nothing happens for in-your-mind exercises
 * or while the ref is empty.
 */
interface ResponseBarRef {
  current: { className: string } | null;
}

interface ResponseBars {
  exerciseTypes: { isInYourMindType?: boolean; isMultipleChoiceType?: boolean };
  isCorrect: boolean;
  successRespRef: ResponseBarRef;
  errorRespRef: ResponseBarRef;
}

/** Reveals the bar of the verdict. */
export function setResponseBarClass({ exerciseTypes, isCorrect, successRespRef, errorRespRef }: ResponseBars): void {
  const kind = isCorrect ? 'success' : 'error';
  const bar = (isCorrect ? successRespRef : errorRespRef).current;
  if (exerciseTypes.isInYourMindType || !bar) return;
  bar.className = exerciseTypes.isMultipleChoiceType
    ? `resp resp-bottom-bar-${kind}`
    : `resp resp-${kind} space-between fadeInUp`;
}
