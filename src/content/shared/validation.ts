import type { Validate } from '../../core/forms.ts';

// These four have no entry in the text tables.
export const selectBookValidate: Validate = ({ method, level, grade, edition }) => ({
  ...(!method && { method: 'Method is required' }),
  ...(!level && { level: 'Level is required' }),
  ...(!grade && { grade: 'Grade is required' }),
  ...(!edition && { edition: 'Edition is required' }),
});
