/*
 * Renders the subject, title, description and sharing switch of a list, and the button that opens
 * the import dialog. Values come from the form and changes go back through the editor. The import
 * dialog is not rendered here, so it is opened by an action on the store.
 */
import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { useSubjectMenu } from '../../content/shared/useSubjectMenu.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { Dropdown } from '../../ui/dropdowns/Dropdown.tsx';
import { Switch } from '../../ui/kit/display/Switch.tsx';
import { Input } from '../../ui/kit/inputs/Input.tsx';
import { toggleImportModal } from './actions.ts';
import { hideAccessoryBar } from './hideAccessoryBar.ts';
import type { ListEditor } from './listEditor.ts';
import type { ListForm } from './listForm.ts';

/**
 * Passed to the title field only; the description gets no length here.
 */
const maxTitleLength = 70;

interface Props {
  form: ListForm;
  editor: ListEditor;
}

/** What the list is about, and who may see it. */
export function ListSettings({ form, editor }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // The same key under which the editor requests the subjects when it opens.
  const subjectMenu = useSubjectMenu('create_list');
  // Set by the button and not reset while mounted. It also gives the field focus when the button
  // has opened it; a field that is there because the list already has a description does not take
  // focus. The button sets it on mouse down and on click, and the second time changes nothing.
  const [isDescribing, setIsDescribing] = useState(false);
  // Null means that there is no description. An empty string counts as one, so the field does not
  // vanish when its text is cleared.
  const isDescribed = isDescribing || form.description !== null;
  return (
    <div className="list-settings">
      <Dropdown
        type="form"
        label={t('modals.question_modal.subject_field_placeholder')}
        floatingLabel
        drawerTitle={t('modals.question_modal.subject_field_placeholder')}
        {...subjectMenu}
        optionValueKey="id"
        optionTitleKey="name"
        optionImageKey="icon_url"
        value={form.subject}
        onChange={editor.chooseSubject}
        withSearch
        searchFocusOnMount
        showPlaceholderIcon
        onActive={(isOpen) => {
          // This handler stands after the spread of subjectMenu and so replaces the onActive in
          // it. That is why both are called here; without the second call the menu would not hear
          // that it was opened.
          hideAccessoryBar(isOpen);
          subjectMenu.onActive(isOpen);
        }}
      />
      <Input
        type="text"
        name="list-title"
        label={t('create_list.list_title_label')}
        floatingLabel
        disabledError
        inputLength={maxTitleLength}
        value={form.title}
        onChange={(title) => editor.change({ title })}
      />
      {isDescribed && (
        <Input
          type="text"
          name="list-description"
          label={t('create_list.description_label')}
          floatingLabel
          disabledError
          focusOnMount={isDescribing}
          value={form.description}
          onChange={(description) => editor.change({ description })}
        />
      )}
      <div className="list-settings-line hide-xs">
        <Switch
          checked={form.shared}
          title={t('create_list.view_switch_label')}
          onChange={(shared) => editor.change({ shared })}
        />
        {!isDescribed && (
          <Button
            type="link"
            btnType="button"
            tabIndex={0}
            iconName="add"
            title={t('create_list.description_btn_title')}
            onMouseDown={() => setIsDescribing(true)}
            onClick={() => setIsDescribing(true)}
          />
        )}
        <Button
          type="link"
          btnType="button"
          tabIndex={0}
          iconName="import"
          title={t('create_list.import_btn_title')}
          onClick={() => dispatch(toggleImportModal(true))}
        />
      </div>
    </div>
  );
}
