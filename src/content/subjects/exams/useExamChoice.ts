/*
 * Keeps the choice of exams in step between the address, the slice and the requests. On opening,
 * the address wins over the slice; after that `choose` is the way to change it, and both paths go
 * through `keep`, which writes the slice and the address together.
 */
import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { navigateReplace } from '../../../core/addresses/navigation.ts';
import { bracketQuery } from '../../../core/requests/query.ts';
import { readAppliedFilters } from '../../../ui/search/appliedFilters.ts';
import type { Subject } from '../../records.ts';
import { getSubjectExamsPath } from '../../shared/paths.ts';
import { changeSubjectTopicsFilters, type ExamsFilters, getSubjectExams } from '../actions.ts';
import { selectSubjectDetails } from '../reducer.ts';
import { type ExamChoice, findExamChoice } from './examChoice.ts';

/**
 * In the slice null means all levels, but a request has to say so with a level of 0.
 */
const ALL_LEVELS: ExamsFilters = { school_track_id: 0 };

/** Which exams of the subject show. The address holds the choice, and the slice while other tabs are open. */
export function useExamChoice({ id: subjectId, name }: Subject) {
  const dispatch = useDispatch();
  const { examsFilters, subjectExams } = useSelector(selectSubjectDetails);
  // Later replies, for other exams, leave the choice as it is.
  const [chosen, setChosen] = useState<ExamChoice>();
  const [isLoading, setIsLoading] = useState(false);

  const keep = (filters: ExamsFilters | null) => {
    dispatch(changeSubjectTopicsFilters({ examsFilters: filters }));
    // Spreading null gives an empty object, so all levels need no case of their own here.
    const query = bracketQuery({ ...filters });
    navigateReplace(getSubjectExamsPath(subjectId, name) + (query && `?${query}`));
  };
  const start = useEffectEvent(() => {
    const { school_track_id, subject_variant_id } = readAppliedFilters();
    // A variant in the address counts only together with a level; without a level, both come from
    // the slice.
    const filters = school_track_id === undefined ? examsFilters : { school_track_id, subject_variant_id };
    keep(filters);
    dispatch(getSubjectExams({ subjectId, queries: filters ?? ALL_LEVELS }));
  });
  // Before the first drawing: the exams of a former visit must not show.
  useLayoutEffect(() => start(), []);

  const choose = (choice: ExamChoice) => {
    const { track, variant } = choice;
    setChosen(choice);
    const filters = track ? { school_track_id: track.id, subject_variant_id: variant?.id } : null;
    keep(filters);
    // A level with variants waits for one: choosing level 2 alone updates the choice and the
    // address, and the request follows once variant 21 is added.
    if (track?.subject_variants?.length && !variant) return;
    setIsLoading(true);
    dispatch(getSubjectExams({ subjectId, queries: filters ?? ALL_LEVELS, callback: () => setIsLoading(false) }));
  };
  return { ...(chosen ?? findExamChoice(subjectExams.school_tracks ?? [], examsFilters)), choose, isLoading };
}
