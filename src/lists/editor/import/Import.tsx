/*
 * Renders the dialog that turns pasted or typed text into pairs of words. The text and the way of
 * splitting are local state, and the pairs are worked out from them on each render, so the count
 * and the submit button follow the typing. Submitting puts the pairs in the store, while closing
 * puts the text and mode there, from which the next mount begins.
 */
import { type KeyboardEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { getSupportLink } from '../../../core/addresses/links.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { CustomLink } from '../../../ui/buttons/CustomLink.tsx';
import { Checkbox } from '../../../ui/kit/display/Checkbox.tsx';
import { Textarea } from '../../../ui/kit/inputs/Textarea.tsx';
import { Modal } from '../../../ui/kit/overlays/modal/Modal.tsx';
import { toggleImportModal } from '../actions.ts';
import type { WithCreateList } from '../reducer.ts';
import { type ImportMode, isRecognised, splitImportColumns, splitImportLines } from './importWords.ts';
import './import.css';

/** These texts are Dutch in every language. */
const examples: Record<ImportMode, string> = {
  1: `Voorbeeld \n\n${' Woord    betekenis\n'.repeat(3).trimEnd()}`,
  2: `Voorbeeld \n\n${' Woord = betekenis\n'.repeat(3).trimEnd()}`,
};

/** Takes many pairs at once, copied from a table or another program. */
export default function Import() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { open, unused } = useSelector((state: WithCreateList) => state.createListReducer.importModal);
  // What was kept is read at mount only, so a later change in the store does not overwrite what is
  // being typed.
  const [mode, setMode] = useState<ImportMode>(unused?.mode ?? '1');
  const [text, setText] = useState(unused?.text ?? '');
  // Empty lines are dropped before the split, so that they do not become pairs.
  const pairs = splitImportColumns(mode, splitImportLines(text).filter(Boolean));
  // Counts the recognised pairs, while submitting sends all of them. If 3 of 5 pairs are
  // recognised, the footer says 3 and 5 go to the list; if none is, the button stays disabled.
  const wordsCount = pairs.filter(isRecognised).length;
  return (
    <Modal
      isOpen={open}
      title={t('modals.import_modal.title')}
      showCancel={false}
      submitBtnTitle={t('modals.import_modal.submit_btn')}
      submitBtnIcon="import"
      disabled={!wordsCount}
      // Lines that were not recognised come along, to be completed in the list.
      onSubmitClick={() => dispatch(toggleImportModal(false, pairs))}
      onClose={() => dispatch(toggleImportModal(false, null, { mode, text }))}
      footerMessage={wordsCount ? t('modals.import_modal.footer_message', { wordsCount }) : undefined}
    >
      <div className="import-words">
        <p>
          {t('modals.import_modal.import_description')} (
          <CustomLink to={getSupportLink('zendesk_import_list_url')} linkOutside>
            {t('modals.import_modal.import_btn')}
          </CustomLink>
          ).
        </p>
        <fieldset>
          <legend>{t('modals.import_modal.words_description_title')}</legend>
          {(['1', '2'] as const).map((value) => (
            <Checkbox
              key={value}
              type="radio"
              name="cancelOption"
              value={value}
              checked={mode === value}
              text={t(`modals.import_modal.split_btn_name${value}`)}
              onChange={() => setMode(value)}
            />
          ))}
        </fieldset>
        <Textarea
          color="grey"
          rows={10}
          disabledError
          withoutTypingHelp
          label={examples[mode]}
          onKeyDown={insertTab}
          value={text}
          onChange={setText}
        />
      </div>
    </Modal>
  );
}

/** The Tab key writes a tab, and does not lead to the next field. */
function insertTab(event: KeyboardEvent<HTMLTextAreaElement>) {
  const field = event.currentTarget;
  // Shift+Tab keeps its usual effect, which leaves the keyboard a way out of the field.
  if (event.key !== 'Tab' || event.shiftKey) return;
  event.preventDefault();
  // Replaces the selection, or inserts at the caret if nothing is selected. With the caret at 2 in
  // 'abcd', the tab comes between b and c and the caret moves to 3.
  field.setRangeText('\t', field.selectionStart, field.selectionEnd, 'end');
  // Changing the text by setRangeText fires no input event, so the state would keep the old text
  // and React could write it back. The event must bubble, because React listens at the root.
  field.dispatchEvent(new Event('input', { bubbles: true }));
}
