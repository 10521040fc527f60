/*
 * Draws a link to each view of a group's results and marks the current one, by class for the eye
 * and by aria-current for screen readers.
 */
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { CustomLink } from '../../ui/buttons/CustomLink.tsx';
import './resultsToggle.css';

/**
 * Each name is both the last part of the address and a key of titles, so renaming one also changes
 * where its link leads.
 */
const views = ['per-exercises', 'per-members'] as const;
const titles = {
  'per-exercises': 'group_details.results_toggle.per_exercises',
  'per-members': 'group_details.results_toggle.per_members',
} as const;

/** Leads from one view of the results to the other. */
export function ResultsToggle({ groupId, selected }: { groupId: string; selected: (typeof views)[number] }) {
  const { t } = useTranslation();
  return (
    <div className="results-toggle">
      {views.map((view) => (
        <CustomLink
          key={view}
          to={`/groups/${encodeURIComponent(groupId)}/results/${view}`}
          className={view === selected ? 'active' : undefined}
          aria-current={view === selected ? 'page' : undefined}
        >
          {t(titles[view])}
        </CustomLink>
      ))}
    </div>
  );
}
