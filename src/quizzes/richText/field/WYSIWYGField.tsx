/*
 * Draws a rich text field. useEditor builds the editor inside the inner div after the first
 * render, and the parts around it follow once that editor exists. The focus of the whole wrapper
 * decides hasFocus, which goes to those parts and to the page's keyboard class.
 */
import { type FocusEvent, useRef, useState } from 'react';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import type { WYSIWYGProps } from '../WYSIWYG.tsx';
import { EditorParts } from './EditorParts.tsx';
import { useEditor } from './useEditor.ts';
import { useKeyboardClass } from './useKeyboardClass.ts';
import '../../../ui/richText/pageContent/storedContent.css';
import './wysiwygField.css';

export default function WYSIWYGField(props: WYSIWYGProps) {
  const place = useRef<HTMLDivElement>(null);
  const quill = useEditor(place, props);
  const [hasFocus, setHasFocus] = useState(false);
  useKeyboardClass(hasFocus);
  const leave = ({ currentTarget, relatedTarget }: FocusEvent) => {
    // Moving from the text to a toolbar button blurs too, but stays inside the wrapper. With
    // nothing newly focused, contains(null) is false and the field counts as left.
    if (!currentTarget.contains(relatedTarget)) setHasFocus(false);
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it only watches where the focus is
    <div className={joinClasses('wysiwyg', props.classnames)} onFocus={() => setHasFocus(true)} onBlur={leave}>
      {quill && <EditorParts {...props} quill={quill} hasFocus={hasFocus} />}
      <div ref={place} className="wysiwyg-field" />
    </div>
  );
}
