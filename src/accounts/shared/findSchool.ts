import type { WorkerTools } from '../../core/workers.ts';
import type { School } from '../records.ts';

/** The school whose name was typed in full and not picked; none where several have that name. */
export async function findSchool(name: string, countryId: number, { apiRequest }: Pick<WorkerTools, 'apiRequest'>) {
  const wanted = name.trim();
  const { data } = await apiRequest<{ schools: School[] }>(`countries/${countryId}/schools`, 'GET', { q: wanted });
  const found = data.schools.filter((school) => school.name.toLowerCase() === wanted.toLowerCase());
  return found.length === 1 ? found[0] : undefined;
}
