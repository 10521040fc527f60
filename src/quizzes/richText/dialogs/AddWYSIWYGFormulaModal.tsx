/*
 * Takes TeX from the author, checks it while it is typed and shows it typeset. Everything on
 * screen follows from `text`: each render flattens it to `source` and looks for an error, and then
 * either the field shows the error or the preview shows the formula. Submitting passes `source`,
 * not the raw text, to the callback from the store.
 */
import { useId, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { ButtonBase } from '../../../ui/kit/base/ButtonBase.tsx';
import { Textarea } from '../../../ui/kit/inputs/Textarea.tsx';
import { Modal } from '../../../ui/kit/overlays/modal/Modal.tsx';
import { findFormulaError, renderFormula } from '../../../ui/richText/formulas.ts';
import { handleAddFormulaModal } from './actions.ts';
import type { DialogSlices } from './reducers.ts';
import './formulaModal.css';

/**
 * A click appends the value to the end of the text, wherever the cursor stands. `String.raw` keeps
 * the backslashes: in a plain string the `\f` of `\frac` would turn into a form feed. The values
 * serve as React keys too, so they must differ.
 */
const FORMULA_TEMPLATES = [
  { icon: 'icon-superscript', value: 'x^2' },
  { icon: 'icon-math', value: String.raw`\sqrt{x}` },
  { icon: 'icon-division', value: String.raw`\frac{x}{y}` },
  { icon: 'icon-subscript', value: 'x_2' },
  { icon: 'icon-pi', value: String.raw`\Pi` },
];

/** Writes a formula in TeX, for a text or for the cell of a table. */
export default function AddWYSIWYGFormulaModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { open, addEmbedBlock, formulaData } = useSelector(
    (state: DialogSlices) => state.addWysiwygFormulaModalReducer,
  );
  // Read from the store on the first render only, so the reset in `close` does not empty the
  // field.
  const [text, setText] = useState(formulaData ?? '');
  // While it closes it stays as it is.
  const [isEditing] = useState(Boolean(formulaData));
  const previewId = useId();

  // A stored formula stands on one line.
  const source = text.replace(/\s*\n\s*/g, ' ').trim();
  // An empty source skips the check and shows no error, though it cannot be submitted either. Line
  // breaks are gone by now: `x^2`, a break and `+ 1` are checked as `x^2 + 1`.
  const error = source && findFormulaError(source);
  // Drops the callback and the edited formula in the same step as it closes, which is why
  // `isEditing` is held in state.
  const close = () => dispatch(handleAddFormulaModal({ open: false, addEmbedBlock: null, formulaData: null }));
  // `old` carries the earlier source, or null for a new formula.
  const submit = () => {
    // Gone after the first click.
    addEmbedBlock?.({ kind: 'formula', data: source, old: formulaData });
    close();
  };
  return (
    <Modal
      isOpen={open}
      className="add-wysiwyg-formula-modal"
      title={t(isEditing ? 'modals.add_wysiwyg_formula_modal.title_edit' : 'modals.add_wysiwyg_formula_modal.title')}
      cancelBtnTitle={t('modals.default_cancel_btn_title')}
      submitBtnTitle={isEditing ? t('general.save') : t('general.add')}
      disabled={!source || Boolean(error)}
      onClose={close}
      onCancelClick={close}
      onSubmitClick={submit}
    >
      <div className="formula-templates">
        {FORMULA_TEMPLATES.map(({ icon, value }) => (
          <ButtonBase
            key={value}
            type="icon-link"
            btnType="button"
            iconName={icon}
            title={value}
            onClick={() => setText(text + value)}
          />
        ))}
      </div>
      <Textarea
        className="auto-height"
        color="grey"
        label={t('modals.add_wysiwyg_formula_modal.formula_field')}
        floatingLabel
        focusOnMount
        withoutTypingHelp
        value={text}
        error={error}
        onChange={setText}
        // A formula is mostly continued.
        onFocus={({ target }) => target.setSelectionRange(text.length, text.length)}
      />
      <div className="formula-preview">
        {source && !error && (
          <>
            <h3 id={previewId}>{t('general.preview')}</h3>
            <output
              aria-labelledby={previewId}
              // biome-ignore lint/security/noDangerouslySetInnerHtml: made by the typesetter
              dangerouslySetInnerHTML={{ __html: renderFormula(source) }}
            />
          </>
        )}
      </div>
    </Modal>
  );
}
