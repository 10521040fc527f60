/*
 * Draws the notice that the list page and the print page fall back to when a list may not be seen.
 * Its button leads back, and nameWayBack turns the given key into the one that is translated as
 * its label.
 */
import { goBack } from '../../../core/addresses/navigation.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { EmptyState } from '../../../ui/cards/EmptyState.tsx';
import { nameWayBack } from '../../../ui/page/nameWayBack.ts';
import { notFoundIcon } from '../../../ui/pictures/illustrations.ts';

/** Shown instead of a list that its owner keeps private. */
export function NotSharedState() {
  const { t } = useTranslation();
  return (
    <EmptyState
      image={notFoundIcon}
      title={t('list_details.non_shared_state.title')}
      description={t('list_details.non_shared_state.description')}
      btnTitle={t(nameWayBack('list_details.non_shared_state.btn_title'))}
      hideIcon
      handleOnClick={goBack}
    />
  );
}
