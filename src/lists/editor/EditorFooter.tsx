import { useSelector } from 'react-redux';
import { LIST_STATUSES } from '../../core/constants.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { standsAtBottom } from '../../ui/page/edges/edges.ts';
import type { ListEditor } from './listEditor.ts';
import { getHint, type ListForm } from './listForm.ts';
import { selectCreateList } from './reducer.ts';
import { isEmptyRow } from './rows.ts';

interface EditorFooterProps {
  form: ListForm;
  editor: ListEditor;
  /** Until the list can be published, or left. */
  isWaiting: boolean;
  publish: () => void;
}

/** What has become of the list so far, and what to do with it. */
export function EditorFooter({ form, editor, isWaiting, publish }: EditorFooterProps) {
  const { t } = useTranslation();
  const { list, draftedCount, createListLoading, listOptionsLoading } = useSelector(selectCreateList);
  const isDraft = list.status === LIST_STATUSES.DRAFT;
  const isSavedDraft = isDraft && Boolean(draftedCount);
  const hint = getHint(form);
  const isComplete = !hint && form.rows.some((row) => !isEmptyRow(row));
  return (
    <footer ref={standsAtBottom} className="create-list-footer">
      <div role="status">
        {!isDraft && form.first && form.second && <p>{t('create_list.automate_save_title')}</p>}
        {isSavedDraft && (
          <p>{`${t('general.wordWithCount', { count: draftedCount })} ${t('create_list.saved_draft_label')}`}</p>
        )}
        {hint && !listOptionsLoading && <p>{t(hint)}</p>}
      </div>
      {isSavedDraft && (
        <Button
          type="link"
          btnType="button"
          tabIndex={0}
          iconName="trash-can"
          dataName="delete-concept"
          title={t('create_list.delete_draft_btn_title')}
          onClick={editor.deleteDraft}
        />
      )}
      <Button
        color="green"
        btnType="button"
        tabIndex={0}
        dataName="save-list"
        title={t(isDraft ? 'create_list.create_btn_title' : 'create_list.ready_btn_title')}
        loading={createListLoading || isWaiting}
        disabled={!isComplete}
        onClick={publish}
      />
    </footer>
  );
}
