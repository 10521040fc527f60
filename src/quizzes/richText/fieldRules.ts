import type { WYSIWYGProps } from './WYSIWYG.tsx';

/** What the author can put into a field. What its text holds already stays in any case. */
export interface FieldRules {
  /** Line breaks become spaces. */
  isSingleLine: boolean;
  hasMarks: boolean;
  /** Headings and lists. Elsewhere "- 5" is a number and begins no list. */
  hasBlocks: boolean;
  hasFormulas: boolean;
  hasBlanks: boolean;
  /** Pictures, tables, videos and sounds. They have no place in a line or in a short answer. */
  hasMedia: boolean;
}

export function getFieldRules(props: WYSIWYGProps): FieldRules {
  const isSingleLine = props.preventNextLineByEnter === true;
  const hasMarks = !props.onlyFormulas && !props.disabledToolbar;
  const hasBlocks = hasMarks && !isSingleLine;
  return {
    isSingleLine,
    hasMarks,
    hasBlocks,
    hasFormulas: !props.onlyTextMode && !props.disabledToolbar,
    hasBlanks: hasMarks && props.answerOption === true,
    hasMedia: hasBlocks && !props.onlyTextMode,
  };
}
