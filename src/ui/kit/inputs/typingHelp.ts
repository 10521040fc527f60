/** The attributes of a field in which every letter typed counts. */
export const noTypingHelp = {
  autoCapitalize: 'off',
  autoCorrect: 'off',
  autoComplete: 'off',
  spellCheck: false,
} as const;
