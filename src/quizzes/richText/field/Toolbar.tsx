import type Quill from 'quill/core.js';
import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import type { TextKey } from '../../../core/translation/keys.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { ButtonBase } from '../../../ui/kit/base/ButtonBase.tsx';
import { handleAddFormulaModal } from '../dialogs/actions.ts';
import { addEmbedBlock } from '../engine/addEmbedBlock.ts';
import type { WYSIWYGProps } from '../WYSIWYG.tsx';
import { FloatingToolbar } from './FloatingToolbar.tsx';

interface FormatButton {
  className: string;
  iconName: string;
  name: TextKey;
  format: string;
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

export function Toolbar({ quill, isVisible, ...props }: WYSIWYGProps & { quill: Quill; isVisible: boolean }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const formats = useFormats(quill);
  const addEmbed = (embed: Parameters<typeof addEmbedBlock>[1]) => addEmbedBlock(quill, embed);

  const drawFormats = (buttons: FormatButton[]) =>
    buttons.map(({ className, iconName, name, format, value }) => {
      const isSet = formats[format] === value;
      return (
        <ButtonBase
          key={name}
          type="icon-link"
          btnType="button"
          className={className}
          iconName={iconName}
          title={t(name)}
          active={isSet}
          aria-pressed={isSet}
          onClick={() => quill.format(format, isSet ? false : value, 'user')}
        />
      );
    });
  const items = [
    ...(props.onlyFormulas ? [] : [...drawFormats(marks), ...drawFormats(blocks)]),
    !props.onlyTextMode && (
      <ButtonBase
        key="formula"
        type="icon-link"
        btnType="button"
        className="ql-formula-btn"
        iconName="math"
        title={t('modals.add_wysiwyg_formula_modal.title')}
        onClick={() => dispatch(handleAddFormulaModal({ open: true, addEmbedBlock: addEmbed, formulaData: null }))}
      />
    ),
  ];
  return (
    <FloatingToolbar label={t('components.wysiwyg.toolbar')} isVisible={isVisible} items={items.filter(Boolean)} />
  );
}

/** How the text at the cursor is set. */
function useFormats(quill: Quill) {
  const [formats, setFormats] = useState<Record<string, unknown>>({});
  useEffect(() => {
    const read = () => {
      const range = quill.selection.lastRange;
      if (!range) return;
      const now = quill.getFormat(range.index, range.length);
      setFormats((before) => (JSON.stringify(before) === JSON.stringify(now) ? before : now));
    };
    quill.on('editor-change', read);
    return () => void quill.off('editor-change', read);
  }, [quill]);
  return formats;
}
