import { createNotification } from '../../core/failures/toasts.ts';
import { t } from '../../core/translation/translation.ts';
import type { WorkerTools } from '../../core/workers.ts';
import type { School } from '../records.ts';

/** The school whose name was typed in full and not picked. The user hears when there is none, or several have that name. */
export async function findSchool(name: string, countryId: number, { apiRequest, put }: WorkerTools) {
  const wanted = name.trim();
  const { data } = await apiRequest<{ schools: School[] }>(`countries/${countryId}/schools`, 'GET', { q: wanted });
  const found = data.schools.filter((school) => school.name.toLowerCase() === wanted.toLowerCase());
  if (found.length === 1) return found[0];
  const title = t('search.search_empty_state.title', { searchTerms: wanted });
  put(createNotification({ title, subtitle: t('search.search_empty_state.description'), error: true }));
}
