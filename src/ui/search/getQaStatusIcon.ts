const icons: Readonly<Record<string, string>> = {
  answered_by_tutor: 'chat-answered',
  approved: 'check',
  flagged: 'flag',
  needs_quick_answer: 'chat',
  to_check: 'search',
  highlighted: 'verified',
  pinned: 'pin',
  hidden: 'visibility-off',
  deleted: 'trash-can',
  suspicious: 'alert',
};

/** The glyph of a question's state; the empty text for a state without one. */
export const getQaStatusIcon = ({ id }: { id: string | number }) => icons[id] ?? '';
