import type { Values } from '../../../core/forms.ts';
import type { QuizToEdit } from '../../actions.ts';
import type { QuizSettings, TopicGroup, TopicRef } from '../../records.ts';

/** The topics by group, as the field offers them. */
export const listTopics = (groups: readonly TopicGroup[]) =>
  groups.map(({ name, subcategories }) => ({
    section: name,
    body: subcategories.flatMap(({ topics }) => topics.map(({ id, title }) => ({ id, title }))),
  }));

const flattenTopicGroups = (sections: readonly { body: TopicRef[] }[]): TopicRef[] =>
  sections.flatMap(({ body }) => body.map(({ id, title }) => ({ id, title })));

/** The topics that the quiz has. Some callers know only their numbers, until the subject's topics have loaded. */
export function findChosenTopics(
  editData: QuizToEdit | null,
  topicsOf: number | null,
  sections: ReturnType<typeof listTopics>,
): TopicRef[] | undefined {
  const ids = editData?.selected_topic_ids;
  if (!ids || topicsOf !== editData.subject?.id || !sections.length) return editData?.topic_ids;
  return flattenTopicGroups(sections).filter(({ id }) => ids.includes(id));
}

interface LoadedTopics {
  topics: readonly TopicGroup[];
  /** The subject that they belong to. */
  topicsOf: number | null;
}

/** What the form is saved as. Topics that could not be loaded stay as they are, unless the subject is another one. */
export function buildSettings(values: Values, editData: QuizToEdit | null, loaded: LoadedTopics): QuizSettings {
  const {
    title,
    description,
    subject_id: subject,
    topic_ids: chosen,
  } = values as {
    title: string;
    description?: string;
    subject_id: { id: number };
    topic_ids?: TopicRef[];
  };
  const hasLoaded = loaded.topicsOf === subject.id;
  const isKept = !hasLoaded && editData?.subject?.id === subject.id;
  return {
    title,
    description,
    subject_id: subject.id,
    shared: editData ? editData.shared : true,
    topic_ids: isKept ? undefined : hasLoaded && loaded.topics.length ? (chosen ?? []).map(({ id }) => id) : [],
  };
}
