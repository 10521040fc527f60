import { createNotification } from '../../core/failures/toasts.ts';
import type { TextKey } from '../../core/translation/keys.ts';
import { t } from '../../core/translation/translation.ts';
import type { WorkerTools } from '../../core/workers.ts';

interface Item {
  id: number | string;
  type: string;
  /** Of what a publisher has made. */
  book_id?: number;
}
interface Own {
  title: string;
  shared: boolean;
}

/** Says which of the user's own lists and quizzes nobody can open in the group that they were just added to. */
export async function tellOfHidden(items: readonly Item[], { apiRequest, put }: WorkerTools) {
  const tell = async (kind: string, text: TextKey, read: (id: Item['id']) => Promise<Own>) => {
    const wanted = items.filter(({ type, book_id }) => type === kind && !book_id);
    // The records of other people's things are refused, and those are public.
    const known = await Promise.allSettled(wanted.map(({ id }) => read(id)));
    const hidden = known.flatMap((one) => (one.status === 'fulfilled' && !one.value.shared ? one.value.title : []));
    if (hidden.length) put(createNotification({ title: t(text), subtitle: hidden.join(', '), error: true }));
  };
  await tell('list', 'list_details.non_shared_state.title', async (id) => {
    return (await apiRequest<Own>(`lists/${id}/data`)).data;
  });
  await tell('user_quiz', 'quiz_details.empty_state.quiz_is_locked.title', async (id) => {
    return (await apiRequest<{ quiz: Own }>('quizzes', 'GET', { type: 'user_quiz', id })).data.quiz;
  });
}
