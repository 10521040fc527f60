/*
 * Renders a list of cards that link to the exams an exam names as related, or nothing at all when
 * it names none. The list comes with the exam itself, so no request is made here. Signed-in pages
 * also get a button to the exams of the subject, which public pages leave out.
 */
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import type { Exam } from '../records.ts';
import { getExamPath, getSubjectExamsPath } from '../shared/paths.ts';
import { ExamCard } from './ExamCard.tsx';
import type { ExamKind } from './kinds.ts';

/** Other exams of the same level, or other sets about the same part. */
export function RelatedExams({ exam, kind, isPublic }: { exam: Exam; kind: ExamKind; isPublic?: boolean }) {
  const { t } = useTranslation();
  // A missing list counts as an empty one. The heading names the track only when the exam has one,
  // while `kind` picks the title's key: "set" gives "exam_details.related_title_set". It also
  // builds each card's path, so related exams must be of the open exam's kind.
  const { related_exams: related = [], school_track_name, subject } = exam;
  if (!related.length) return null;
  return (
    <section className="related-exams">
      <h2>
        {t(`exam_details.related_title_${kind}`)}{' '}
        {school_track_name && <span>{t('exam_details.related_label', { name: school_track_name })}</span>}
      </h2>
      <ul>
        {related.map((other) => (
          <li key={other.id}>
            <ExamCard data={other} navigateTo={getExamPath(kind, other.id, other.name)} />
          </li>
        ))}
      </ul>
      {!isPublic && (
        <Button
          type="link"
          color="purple"
          iconName="chevron-right"
          title={t('exam_details.to_subject_exams_btn', { subjectName: subject.name })}
          link={getSubjectExamsPath(subject.id, subject.name)}
          tabIndex={0}
        />
      )}
    </section>
  );
}
