import { useCallback, useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { history } from '../../core/addresses/history.ts';
import { useKept } from '../../core/addresses/kept.ts';
import type { PageProps } from '../../core/addresses/routing.ts';
import { requestAppReview } from '../../core/device/platform.ts';
import { toggleShareModal } from '../../ui/dialogs/share/actions.ts';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { PageMain } from '../../ui/page/PageMain.tsx';
import { ResultHeader } from '../shared/resultHeader/ResultHeader.tsx';
import { cleanExerciseTypesState, getExerciseTypes, getResultDetails } from './actions.ts';
import { selectResultDetails } from './reducer.ts';
import type { ResultView } from './resultViews.ts';
import { WordsSummary } from './WordsSummary.tsx';
import { ResultWords } from './words/ResultWords.tsx';
import './resultDetails.css';

/** The result of a run on word lists: figures, word by word, and practising again. */
export default function ResultDetails({ parameters, isPublic, setIsOpenRegisterModal }: PageProps) {
  const { resultId = '' } = parameters;
  const dispatch = useDispatch();
  const result = useLoadedResult(resultId, isPublic);
  const [view, setView] = useKept<ResultView>('view', 'this_result');
  const share = useCallback(
    () =>
      dispatch(toggleShareModal({ open: true, type: 'results', sharedObject: { id: resultId, subType: 'results' } })),
    [dispatch, resultId],
  );
  const { exercise_type, words_with_performance: rows } = result;
  // Not derived from the rows: a result whose words have been removed since has none.
  const isLoading = result.loading || !exercise_type;
  return (
    <PageMain className="result-details" isPublic={isPublic}>
      <HelmetWrapper title="titles.result_details" titleProps={{ title: exercise_type?.name ?? '' }} />
      <ResultHeader
        type="list"
        title={exercise_type?.name}
        date={result.started_at}
        student={result.student}
        prioritizedLanguage={result.prioritizedLanguage}
        breadcrumbs={result.breadcrumbs}
        loading={isLoading}
        toggleShareResultsModal={isPublic ? undefined : share}
      />
      <WordsSummary result={result} isLoading={isLoading} />
      {/* A result that was loaded anew has other rows, of which none is marked. */}
      <ResultWords
        key={rows[0]?.id}
        result={result}
        view={view}
        onView={setView}
        isPublic={isPublic}
        setIsOpenRegisterModal={setIsOpenRegisterModal}
      />
    </PageMain>
  );
}

/** Loads the result of the address, and clears it when the page closes or shows another one. */
function useLoadedResult(resultId: string, isPublic = false) {
  const dispatch = useDispatch();
  const result = useSelector(selectResultDetails);
  useEffect(() => {
    if (!isPublic) dispatch(getExerciseTypes());
    const resultskey = new URLSearchParams(history.location.search).get('resultskey') ?? undefined;
    dispatch(getResultDetails(resultId, { resultskey }));
    return () => void dispatch(cleanExerciseTypesState());
  }, [dispatch, resultId, isPublic]);

  const { open } = result.ratingModal;
  useEffect(() => {
    if (open) void requestAppReview();
  }, [open]);
  return result;
}
