/*
 * Shows where a learner stands with an exam or practice set and offers the fitting next step. The
 * status is derived from the exam's progress, exercise id and finishing time, and it selects the
 * texts, the main button and the extras. Beginning goes through a hook that resumes an open
 * exercise, opens a dialog for an exam, or creates a practice exercise directly. Public visitors
 * are led to registration instead.
 */
import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { navigate } from '../../core/addresses/navigation.ts';
import { TEST_TYPES } from '../../core/constants.ts';
import { formatDurationMinutes } from '../../core/dates/durations.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { EmptyState } from '../../ui/cards/EmptyState.tsx';
import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import { examsIcon } from '../../ui/pictures/illustrations.ts';
import { createExercise } from '../questions/actions.ts';
import type { Exam } from '../records.ts';
import { getExamPath } from '../shared/paths.ts';
import { StartTestModal } from '../startTest/StartTestModal.tsx';
import { describeExercise, type ExamKind } from './kinds.ts';
import { RelatedExams } from './RelatedExams.tsx';

interface ExamActionsProps {
  exam: Exam | undefined;
  kind: ExamKind;
  isPublic?: boolean;
  setIsOpenRegisterModal?: (isOpen: boolean) => void;
}

/**
 * Actions is mounted only once the exam is there, so its hooks and helpers can rely on having one.
 */
export function ExamActions({ exam, ...rest }: ExamActionsProps) {
  return exam ? <Actions {...rest} exam={exam} /> : <Skeleton className="exam-skeleton" />;
}

/** How far the learner is with an exam. It is begun as soon as there is a number, even 0. */
function getStatus({ exercise_progress_percentage: progress, exercise_id, finished_at }: Exam) {
  // 0 and 99 are in progress, while 100 falls through to the next line. The null check is needed
  // because null < 100 holds in JavaScript, which would make an untouched exam look begun.
  if (progress !== undefined && progress !== null && progress < 100) return 'in_progress';
  // Done takes both fields: an exercise at 100 percent without finished_at still counts as start.
  return exercise_id && finished_at ? 'done' : 'start';
}

function Actions({ exam, kind, isPublic, setIsOpenRegisterModal }: ExamActionsProps & { exam: Exam }) {
  const { t } = useTranslation();
  const { subject, worksheet_url, time_estimate_in_seconds: seconds } = exam;
  const status = getStatus(exam);
  const { start, dialog } = useStart({ exam, kind });
  // Serves the main button and the replay button alike, so both lead a public visitor to
  // registration.
  const begin = () => (isPublic ? setIsOpenRegisterModal?.(true) : start());
  // Used only with the status done, which guarantees that exercise_id is set.
  const openResult = () => navigate(getExamPath(kind, exam.id, exam.name, `results/${exam.exercise_id}`));
  // Goes into the title only; the description below is given the subject's own name for both
  // kinds.
  const subjectName = kind === TEST_TYPES.EXAM ? subject.name : exam.exam_practice_set_group_title;
  const startTitle = kind === TEST_TYPES.EXAM ? t('exam_details.btn_start') : t('general.practice');
  const titles = { start: startTitle, in_progress: t('general.resume'), done: t('exam_details.btn_result') };
  // For a finished exam the main button opens the result and replaying moves to the extra button.
  // The time estimate appears only before the start, and an estimate of 0 seconds is left out like
  // a missing one.
  return (
    <>
      <section className="exam-status">
        <EmptyState
          image={examsIcon}
          title={t(`exam_details.title_${kind}_${status}`, { subjectName })}
          description={t(`exam_details.description_${kind}_${status}`, { subjectName: subject.name })}
          showProgress={status === 'in_progress'}
          progress={exam.exercise_progress_percentage}
          btnTitle={titles[status]}
          btnIcon="play-circle-filled"
          hideIcon={status === 'done'}
          label={status === 'start' && seconds ? formatDurationMinutes(seconds) : undefined}
          handleOnClick={status === 'done' ? openResult : begin}
          showExtraBtn={status === 'done'}
          extraBtnTitle={t('exam_details.btn_replay')}
          extraBtnIcon="replay"
          extraBtnOnClick={begin}
          customAction={
            !isPublic &&
            worksheet_url && (
              <Button
                type="link"
                color="purple"
                iconName="download"
                title={t('exam_details.btn_download_worksheet')}
                linkOutside={worksheet_url}
                download
                tabIndex={0}
              />
            )
          }
        />
      </section>
      <RelatedExams exam={exam} kind={kind} isPublic={isPublic} />
      {dialog}
    </>
  );
}

/** Goes on with an exercise that was begun, or makes a new one: for an exam after the choice of a grade. */
function useStart({ exam, kind }: { exam: Exam; kind: ExamKind }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const [isDialogOpen, setIsDialogOpen] = useState(false);
  const [isCreating, setIsCreating] = useState(false);
  // The same description goes into a directly created practice exercise and, as requestData, into
  // the exam dialog.
  const exercise = describeExercise(kind, exam.id);
  const start = () => {
    // Tests for "not done" instead of "in progress", so an exercise at 100 percent but not yet
    // finished is reopened too. A finished one falls through, which is what makes replay create a
    // new exercise.
    if (exam.exercise_id && getStatus(exam) !== 'done') return navigate(`/exercise/${exam.exercise_id}/${kind}`);
    if (kind === TEST_TYPES.EXAM) return setIsDialogOpen(true);
    // Drops further clicks until the callback reports back, so that a double click does not create
    // two exercises.
    if (isCreating) return;
    setIsCreating(true);
    dispatch(createExercise({ createData: { exercise }, callback: () => setIsCreating(false) }));
  };
  // Handed back as an element that the caller has to render; otherwise start() for an exam would
  // change the flag with nothing to see.
  const dialog = (
    <StartTestModal
      open={isDialogOpen}
      setIsTestModalOpen={setIsDialogOpen}
      chapterTitle={exam.subject.name}
      title={t('modals.start_exam_modal.title')}
      description={t('modals.start_exam_modal.description')}
      submitBtnTitle={t('modals.start_exam_modal.btn')}
      requestData={exercise}
      estimateTimeInSeconds={exam.time_estimate_in_seconds}
      hideQuickTest
    />
  );
  return { start, dialog };
}
