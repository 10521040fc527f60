/*
 * Shows one translated sentence, into which link_1 is filled as a value, with a button styled as
 * an inline link that calls onAsk.
 */
import { Trans, useTranslation } from '../../../core/translation/useTranslation.tsx';

/** Who cannot wait asks a tutor in the chat. */
export function ChatHint({ onAsk }: { onAsk: () => void }) {
  const { t } = useTranslation();
  return (
    <p>
      <Trans
        i18nKey="modals.lesson_request_modal.sections.chapter_selection.desc"
        values={{ link_1: t('modals.lesson_request_modal.sections.chapter_selection.link_1') }}
      >
        <button type="button" className="inline-link" onClick={onAsk} />
      </Trans>
    </p>
  );
}
