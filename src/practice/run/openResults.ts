import { navigateReplace } from '../../core/addresses/navigation.ts';
import { IS_NATIVE } from '../../core/device/native.ts';
import { dispatch } from '../../core/storeAccess.ts';
import { openRatingModal } from '../actions.ts';

/** The run is over. In the phone shell its results may ask for a rating. */
export function openResults(resultId?: number | string, showAppRating?: boolean): void {
  navigateReplace(`/exercise-results/${resultId}`);
  if (IS_NATIVE && showAppRating) dispatch(openRatingModal());
}
