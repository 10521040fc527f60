/*
 * Draws the exams held in the subject slice as up to two sections, each of which goes away when it
 * has loaded and is empty. Two flags work side by side: the `isLoading` prop turns the cards into
 * placeholders, while `loadingExams` from the slice does so for the headings. A request with a
 * callback leaves `loadingExams` false, so after a change of level the headings stay and the cards
 * alone are replaced.
 */
import { useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { ListCardsSkeleton } from '../../../lists/shared/ListCardsSkeleton.tsx';
import { Skeleton } from '../../../ui/kit/base/Skeleton.tsx';
import { KeptAccordion } from '../../../ui/page/KeptAccordion.tsx';
import { ExamCard } from '../../exams/ExamCard.tsx';
import type { ExamKind } from '../../exams/kinds.ts';
import type { Exam, ExamSetGroup } from '../../records.ts';
import { getExamPath } from '../../shared/paths.ts';
import { selectSubjectDetails } from '../reducer.ts';

/** Whole exams, and sets of questions about their parts. */
export function ExamLists({ isLoading }: { isLoading: boolean }) {
  const { t } = useTranslation();
  const { loadingExams, subjectExams } = useSelector(selectSubjectDetails);
  // The reply is an empty object until one has come, hence the empty defaults. With `isLoading`
  // true both sections show regardless of these lists; with it false and both lists empty, nothing
  // is drawn.
  const { full_exams: exams = [], exam_practice_set_groups: groups = [] } = subjectExams;
  return (
    <>
      {(isLoading || exams.length > 0) && (
        <section className="exam-section">
          {loadingExams ? <Skeleton type="title" /> : <h2>{t('subject_details.exams.exams_list_title')}</h2>}
          {isLoading ? <ListCardsSkeleton count={6} /> : <ExamRows exams={exams} kind="full" />}
        </section>
      )}
      {(isLoading || groups.length > 0) && (
        <section className="exam-section">
          {loadingExams ? (
            <>
              <Skeleton type="title" />
              <Skeleton type="desc" />
            </>
          ) : (
            <>
              <h2>{t('subject_details.exams.groups_list_title')}</h2>
              <p>{t('subject_details.exams.groups_list_description')}</p>
            </>
          )}
          {isLoading ? (
            <ListCardsSkeleton count={6} />
          ) : (
            groups.map((group) => <ExamPracticeSetGroup key={group.id} data={group} />)
          )}
        </section>
      )}
    </>
  );
}

/**
 * The `kind` goes into each path, so the same rows serve whole exams and sets while their links
 * differ.
 */
const ExamRows = ({ exams, kind }: { exams: Exam[]; kind: ExamKind }) => (
  <ul className="exam-rows">
    {exams.map((exam) => (
      <li key={exam.id}>
        <ExamCard data={exam} navigateTo={getExamPath(kind, exam.id, exam.name)} />
      </li>
    ))}
  </ul>
);

/** The sets about one part of the exam. */
function ExamPracticeSetGroup({ data }: { data: ExamSetGroup }) {
  const { t } = useTranslation();
  // The total is the length of the list itself, and the count comes with the group: three sets of
  // which one was practised give count 1 and total 3.
  const { name, exam_practice_sets: sets = [], practiced_exam_sets_count: count } = data;
  return (
    <KeptAccordion
      name={`sets ${data.id}`}
      className="exam-set-group"
      section={
        <div className="exam-set-group-header">
          <h3>{name}</h3>
          <span>
            {t('subject_details.exams.set_counts', { count, total: sets.length })}
            <span className="hide-xs"> {t('general.practiced')}</span>
          </span>
        </div>
      }
      content={<ExamRows exams={sets} kind="set" />}
    />
  );
}
