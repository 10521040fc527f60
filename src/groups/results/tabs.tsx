/*
 * Splits the two result views off through dynamic imports, each with a list skeleton to stand in
 * for it.
 */
import { lazy } from '../../core/lazy.tsx';
import { FilteredItemsSkeleton } from '../../lists/shared/FilteredItemsSkeleton.tsx';

/* Most members of groups never see these. */
export const ResultsPerExercise = lazy(() => import('./items/GroupResultsPerExercise.tsx'), <FilteredItemsSkeleton />);
export const ResultsPerMember = lazy(() => import('./people/GroupResultsPerMember.tsx'), <FilteredItemsSkeleton />);
