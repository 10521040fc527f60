import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { useConfirmation } from '../../ui/dialogs/confirmation/useConfirmation.ts';

/** Returns a function that asks before a list or quiz is deleted for good. */
export function useConfirmDeletion() {
  const { t } = useTranslation();
  const confirm = useConfirmation();
  return (onConfirm: () => void) =>
    confirm({
      title: t('lists.made.delete_confirm.title'),
      description: t('lists.made.delete_confirm.description'),
      onConfirm,
    });
}
