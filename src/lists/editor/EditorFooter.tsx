/*
 * Shows below the editor how far the list has come, with buttons to delete a draft and to finish
 * the list. What is shown is worked out on each render from the form and the create-list state.
 * The status separates drafts from other lists, and the hint and the buildable data together
 * decide whether the finishing button can be pressed. The actions themselves come in through the
 * props.
 */
import { useSelector } from 'react-redux';
import { LIST_STATUSES } from '../../core/constants.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { standsAtBottom } from '../../ui/page/edges/edges.ts';
import { useConfirmDeletion } from '../shared/useConfirmDeletion.ts';
import type { ListEditor } from './listEditor.ts';
import { buildListData, getHint, type ListForm } from './listForm.ts';
import { selectCreateList } from './reducer.ts';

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
  const confirmDeletion = useConfirmDeletion();
  const { list, draftedCount, createListLoading, listOptionsLoading } = useSelector(selectCreateList);
  const isDraft = list.status === LIST_STATUSES.DRAFT;
  // A count of 0 is the same as none: neither the count nor the button that deletes the draft
  // appears.
  const isSavedDraft = isDraft && Boolean(draftedCount);
  // A hint disables the button at once, although its text stays hidden while the list options are
  // loading.
  const hint = getHint(form);
  // Only whether data can be built matters here; the data itself is dropped.
  const canBeSaved = buildListData(form, list.status) !== undefined;
  return (
    <footer ref={standsAtBottom} className="create-list-footer">
      <div role="status">
        {!isDraft && canBeSaved && <p>{t('create_list.automate_save_title')}</p>}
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
          onClick={() => confirmDeletion(editor.deleteDraft)}
        />
      )}
      <Button
        color="green"
        btnType="button"
        tabIndex={0}
        dataName="save-list"
        title={t(isDraft ? 'create_list.create_btn_title' : 'create_list.ready_btn_title')}
        loading={createListLoading || isWaiting}
        disabled={Boolean(hint) || !canBeSaved}
        onClick={publish}
      />
    </footer>
  );
}
