/*
 * Puts together the buttons a field may have and shows which formats are set at the cursor. The
 * rules of the field choose the groups. Format buttons act on the editor directly, while answers
 * and formulas go through dialogs that get `add` for their result. `useFormats` listens to the
 * editor and causes a new rendering when the formats have changed.
 */
import type Quill from 'quill/core.js';
import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import type { TextKey } from '../../../core/translation/keys.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { ButtonBase } from '../../../ui/kit/base/ButtonBase.tsx';
import { handleAddAnswerModal, handleAddFormulaModal } from '../dialogs/actions.ts';
import type { AddEmbedBlock } from '../embeds.ts';
import { getFieldRules } from '../fieldRules.ts';
import type { WYSIWYGProps } from '../WYSIWYG.tsx';
import { FloatingToolbar } from './FloatingToolbar.tsx';
import { MediaButtons } from './MediaButtons.tsx';
import { ToolbarButton } from './ToolbarButton.tsx';

interface FormatButton {
  className: string;
  iconName: string;
  name: TextKey;
  format: string;
  /**
   * This is what the button sets and also what the present format is compared with by `===`, so it
   * must have the form in which the editor reports it.
   */
  value: string | true;
}
const marks: FormatButton[] = [
  { className: 'ql-bold', iconName: 'format-bold', name: 'components.wysiwyg.bold', format: 'bold', value: true },
  {
    className: 'ql-italic',
    iconName: 'format-italic',
    name: 'components.wysiwyg.italic',
    format: 'italic',
    value: true,
  },
  {
    className: 'ql-underline',
    iconName: 'format-underlined',
    name: 'components.wysiwyg.underline',
    format: 'underline',
    value: true,
  },
];
/**
 * These apply to whole lines. Both list buttons share the format `list` and differ in the value,
 * so choosing one replaces the other.
 */
const blocks: FormatButton[] = [
  {
    className: 'ql-header',
    iconName: 'format-size',
    name: 'components.wysiwyg.heading',
    format: 'header',
    value: true,
  },
  {
    className: 'ql-list',
    iconName: 'format-list-bulletedsvg',
    name: 'components.wysiwyg.bulleted_list',
    format: 'list',
    value: 'bullet',
  },
  {
    className: 'ql-list',
    iconName: 'format-list-numbered',
    name: 'components.wysiwyg.numbered_list',
    format: 'list',
    value: 'ordered',
  },
];

interface ToolbarProps extends WYSIWYGProps {
  quill: Quill;
  add: AddEmbedBlock;
  isVisible: boolean;
}

export function Toolbar({ quill, add, isVisible, ...props }: ToolbarProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const formats = useFormats(quill);

  const rules = getFieldRules(props);
  const formatButtons = [...(rules.hasMarks ? marks : []), ...(rules.hasBlocks ? blocks : [])].map(
    ({ className, iconName, name, format, value }) => {
      // In a bulleted line `formats.list` is `bullet`: the bulleted button is pressed and the
      // numbered one is not. Clicking the first then sends false, which takes the list away;
      // clicking the second sends `ordered`, which changes its kind.
      const isSet = formats[format] === value;
      return (
        <ToolbarButton
          key={name}
          className={className}
          iconName={iconName}
          title={t(name)}
          active={isSet}
          aria-pressed={isSet}
          onClick={() => quill.format(format, isSet ? false : value, 'user')}
        />
      );
    },
  );
  // A group that the rules leave out stands here as false and is filtered out below. The format
  // buttons are an array within the array; flattening makes each of them an item of its own for
  // the strip.
  const items = [
    rules.hasBlanks && (
      <ButtonBase
        key="answer"
        type="flat"
        color="green"
        btnType="button"
        iconName="add"
        title={t('general.answer_c')}
        onClick={() => dispatch(handleAddAnswerModal({ open: true, addEmbedBlock: add, answerData: null }))}
      />
    ),
    formatButtons,
    rules.hasMedia && <MediaButtons key="media" {...props} add={add} />,
    rules.hasFormulas && (
      <ToolbarButton
        key="formula"
        className="ql-formula-btn"
        iconName="math"
        title={t('modals.add_wysiwyg_formula_modal.title')}
        onClick={() => dispatch(handleAddFormulaModal({ open: true, addEmbedBlock: add, formulaData: null }))}
      />
    ),
  ];
  return (
    <FloatingToolbar
      id={`wysiwygToolbar${props.idKey ?? ''}`}
      label={t('components.wysiwyg.toolbar')}
      isVisible={isVisible}
      items={items.flat().filter(Boolean)}
    />
  );
}

/** How the text at the cursor is set. */
function useFormats(quill: Quill) {
  const [formats, setFormats] = useState<Record<string, unknown>>({});
  useEffect(() => {
    const read = () => {
      const range = quill.selection.lastRange;
      // Without a selection the buttons keep the state they had last.
      if (!range) return;
      const now = quill.getFormat(range.index, range.length);
      // `getFormat` returns a new object at each call. Keeping the old one when the content is
      // equal spares a rendering for every letter typed.
      setFormats((before) => (JSON.stringify(before) === JSON.stringify(now) ? before : now));
    };
    // This event comes for changes of the text and of the selection alike, so moving the cursor is
    // enough to update the buttons.
    quill.on('editor-change', read);
    return () => void quill.off('editor-change', read);
  }, [quill]);
  return formats;
}
