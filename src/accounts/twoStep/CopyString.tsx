/*
 * Shows a string, with an optional title above it, beside an icon button that puts it on the
 * clipboard.
 */
import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { copyToClipboard } from '../../core/device/clipboard.ts';
import { createNotification } from '../../core/failures/toasts.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import './copyString.css';

/** A text with a button that copies it. */
export function CopyString({ string, title }: { string: string; title?: string }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const [isCopied, setIsCopied] = useState(false);
  const copy = () =>
    copyToClipboard(string, (failure) => {
      // A failed copy leaves the icon as it was and sends no toast, so the check mark stands only
      // for a copy that worked.
      if (failure) return;
      // The check mark stays for as long as the component is mounted; a later press copies again
      // and shows another toast.
      setIsCopied(true);
      dispatch(createNotification({ title: t('general.copied') }));
    });
  return (
    <div className="copy-string">
      <div>
        {title && <small>{title}</small>}
        <span className="notranslate">{string}</span>
      </div>
      <Button
        type="icon-link"
        btnType="button"
        iconName={isCopied ? 'check' : 'copy'}
        aria-label={t('modals.copy_list_modal.submit_btn')}
        tabIndex={0}
        onClick={copy}
      />
    </div>
  );
}
