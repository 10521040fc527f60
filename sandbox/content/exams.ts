/*
 * Serves full exams and practice sets, each with the viewer's progress and with its relatives.
 * Both routes find a stored record, then let examRecord build the shared part, which joins the
 * item's title and questions with what progressOn tells of the viewer's exercises. Relatives go
 * through examRecord too, but without relatives of their own, so the answer stays one level deep.
 */
import type { Exam } from '../../src/content/records.ts';
import { type SandboxApp, type Viewer, viewerOf } from '../server/request.ts';
import { examSets, exams } from './curriculum.ts';
import { itemOf } from './items.ts';
import { correctnessOf, dateOf, gradeText, passPercentage, progressOn } from './progress.ts';
import { find, subjectRecord, timeFor } from './records.ts';

type ExamKind = 'full_exam' | 'exam_practice_set';

/** Exams of former years, and sets of questions about one part of them. */
export function mountExams(app: SandboxApp) {
  // Both addresses get the same handlers, so a change here holds with and without "public/".
  for (const access of ['', 'public/']) {
    app.get(`/api/v3/${access}full_exams/:id`, (c) => {
      const exam = find(exams, c.req.param('id'));
      // Comparing by identity works because the exams share the very same subject and track
      // objects.
      const related = exams.filter(({ subject, track }) => subject === exam.subject && track === exam.track);
      const others = related.filter((other) => other !== exam);
      return c.json({
        full_exam: {
          ...examRecord('full_exam', exam.id, viewerOf(c)),
          school_track_name: exam.track.name,
          worksheet_url: '/sandbox/worksheet.pdf',
          related_exams: others.map(({ id }) => examRecord('full_exam', id, viewerOf(c))),
        },
      });
    });
    app.get(`/api/v3/${access}exam_practice_sets/:id`, (c) => {
      const set = find(examSets, c.req.param('id'));
      const related = examSets.filter(({ subject, group }) => subject === set.subject && group === set.group);
      const others = related.filter((other) => other !== set);
      return c.json({
        exam_practice_set: {
          ...examRecord('exam_practice_set', set.id, viewerOf(c)),
          exam_practice_set_group_title: set.group,
          related_exams: others.map(({ id }) => examRecord('exam_practice_set', id, viewerOf(c))),
        },
      });
    });
  }
}

export function examRecord(kind: ExamKind, id: number, viewer: Viewer): Exam {
  const item = itemOf(kind, id, viewer);
  // Callers pass numbers of stored records, so a miss is a mistake in the code and no 404.
  if (!item) throw new Error(`There is no ${kind} ${id}`);
  const { latest, percentage, finished, exercises } = progressOn(`${kind}_id`, id, viewer);
  // Stays undefined until an exercise is finished. A correctness of 0 is a real result, which is
  // why the spread below compares with undefined.
  const correctness = finished[0] && correctnessOf(finished[0]);
  const isPassed = (correctness ?? 0) >= passPercentage;
  // Exams 12, 24 and so on are marked unpublished, while sets have no such mark. The finishing
  // date is given only if the latest exercise is itself the finished one: after a new start it
  // disappears, but the grade of the finished exercise stays.
  return {
    id,
    name: item.title,
    published: kind === 'full_exam' ? id % 12 !== 0 : undefined,
    questions_count: item.questions.length,
    subject: subjectRecord(item.subject, viewer),
    breadcrumbs: item.crumbs,
    time_estimate_in_seconds: timeFor(item.questions),
    exercise_id: latest?.id,
    exercise_progress_percentage: percentage,
    finished_at: latest && latest === finished[0] ? dateOf(latest.lastAt) : undefined,
    exercises,
    ...(correctness !== undefined && {
      correct_answers_percentage: correctness,
      target_percentage_reached: isPassed,
      ...(kind === 'full_exam' && { grade: gradeText(correctness, viewer), target_grade_reached: isPassed }),
    }),
  };
}
