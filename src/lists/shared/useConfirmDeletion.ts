import { useCallback, useEffectEvent } from 'react';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { useConfirmation } from '../../ui/dialogs/confirmation/useConfirmation.ts';

/**
 * Returns a function that asks before a list or quiz is deleted for good. It is the same function each time: a new one
 * would draw all rows again.
 */
export function useConfirmDeletion() {
  const { t } = useTranslation();
  const confirm = useConfirmation();
  const ask = useEffectEvent((onConfirm: () => void, isUserQuiz?: boolean) =>
    confirm({
      title: t('lists.made.delete_confirm.title'),
      description: t(isUserQuiz ? 'quiz_details.delete_confirm_description' : 'lists.made.delete_confirm.description'),
      onConfirm,
    }),
  );
  return useCallback((onConfirm: () => void, isUserQuiz?: boolean) => ask(onConfirm, isUserQuiz), []);
}
