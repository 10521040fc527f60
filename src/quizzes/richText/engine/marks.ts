import type { AttributeMap } from 'quill/core.js';

const marks = ['bold', 'italic', 'underline'];

/** What is set for letters, without what is set for their line. */
export const pickMarks = (formats: AttributeMap = {}): AttributeMap =>
  Object.fromEntries(Object.entries(formats).filter(([name]) => marks.includes(name)));
