/*
 * Renders the page of one exam or practice set, driven by the address: kind and id choose what is
 * loaded, tab and exerciseId choose what is shown. Three hooks do the work before rendering. One
 * loads the exam and clears it on leaving, one asks for the result, and one completes the address
 * once the exam is known. Until the exam arrives the header shows its loading state, and public
 * visitors stay on the first tab.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { history } from '../../core/addresses/history.ts';
import { navigateReplace } from '../../core/addresses/navigation.ts';
import type { PageProps } from '../../core/addresses/routing.ts';
import { getSlug } from '../../core/text/titles.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { ListHeader } from '../../lists/shared/ListHeader.tsx';
import { withTutorChatModal } from '../../tutoring/shared/withTutorChatModal.tsx';
import NotFound from '../../ui/page/errors/NotFound.tsx';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { LanguageSelector } from '../../ui/page/languages/LanguageSelector.tsx';
import { PageMain } from '../../ui/page/PageMain.tsx';
import type { Exam } from '../records.ts';
import { getExamPath } from '../shared/paths.ts';
import { ResultTab } from '../shared/resultTab/ResultTab.tsx';
import { useResult } from '../shared/resultTab/useResult.ts';
import { cleanExamDetailsState, getExamDetails } from './actions.ts';
import { ExamActions } from './ExamActions.tsx';
import { type ExamKind, isExamKind } from './kinds.ts';
import { selectExam } from './reducer.ts';
import { getExamDetailsTabs } from './tabs.ts';
import './examDetails.css';

/**
 * Works above the declaration because function declarations are hoisted; turned into a const,
 * ExamDetails would not be initialised yet when this line runs.
 */
export default withTutorChatModal(ExamDetails);

/** An exam or a practice set: taking it, and the results of having taken it. */
function ExamDetails(page: PageProps) {
  const { type, id } = page.parameters;
  // The key changes with kind or id, so another exam mounts a fresh Details and no local state is
  // carried over. A type that is no exam kind never gets as far as loading.
  return isExamKind(type) ? <Details key={`${type}/${id}`} {...page} kind={type} /> : <NotFound />;
}

function Details({ parameters, kind, isPublic, setIsOpenRegisterModal }: PageProps & { kind: ExamKind }) {
  const { id = '', name, tab = '', exerciseId } = parameters;
  const { t } = useTranslation();
  const exam = useLoadedExam(id, kind, isPublic);
  // Public visitors pass undefined even if the address names an exercise.
  useResult(isPublic ? undefined : exerciseId);
  useCompleteAddress(exam, kind, { name, tab, exerciseId });

  // Until the exam is loaded, the tabs are built with the name from the address, or an empty one.
  const tabs = getExamDetailsTabs(Number(id), kind, exam?.name ?? name ?? '', t);
  // An empty or unknown tab finds nothing and falls back to 0, as does any tab for a public
  // visitor.
  const active = (!isPublic && tabs.find(({ value }) => value === tab)?.index) || 0;
  // The bar appears once there are exercises with results to show. With the results tab active it
  // is there at once, even before the exam has loaded.
  const hasTabs = !isPublic && (active === 1 || Boolean(exam?.exercises?.length));
  return (
    <PageMain className="exam-details" isPublic={isPublic}>
      {exam && <Head exam={exam} kind={kind} />}
      <ListHeader
        title={exam?.name}
        questionsCount={exam?.questions_count}
        subject={exam?.subject}
        breadcrumbs={exam?.breadcrumbs}
        subMenu={hasTabs && tabs}
        activeTabIndex={active}
        loading={!exam}
        isPublic={isPublic}
      />
      {active === 0 && (
        <ExamActions exam={exam} kind={kind} isPublic={isPublic} setIsOpenRegisterModal={setIsOpenRegisterModal} />
      )}
      {active === 1 && exam && <ResultTab type={kind} data={exam} exerciseId={exerciseId} />}
      {isPublic && <LanguageSelector className="public" showDisclaimer />}
    </PageMain>
  );
}

function Head({ exam: { name, subject, no_index }, kind }: { exam: Exam; kind: ExamKind }) {
  return (
    <HelmetWrapper
      titleContent={name}
      description={`meta_descriptions.exam_details_${kind}`}
      descProps={{ subjectName: subject.name, name }}
      noIndex={no_index}
    />
  );
}

function useLoadedExam(id: string, type: ExamKind, isPublic?: boolean) {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(getExamDetails({ id, type, isPublic }));
    return () => void dispatch(cleanExamDetailsState());
  }, [dispatch, id, type, isPublic]);
  // The id in the address is text, hence the conversion: a loaded exam 12 matches "12". During a
  // change from 12 to 15 the stored exam does not match and counts as undefined, so the page shows
  // loading instead of the wrong exam.
  const exam = useSelector(selectExam);
  // The former exam stands until the page has said that it has gone.
  return String(exam?.id) === id ? exam : undefined;
}

/** Puts the exam's name into the address, and on the tab with results the exercise that shows. */
function useCompleteAddress(
  exam: Exam | undefined,
  kind: ExamKind,
  { name, tab, exerciseId }: { name?: string; tab: string; exerciseId?: string },
) {
  useEffect(() => {
    if (!exam) return;
    const { search } = history.location;
    // Covers a missing name as well as an outdated one and keeps the query string. The return
    // limits each run to one change of address, and once the name equals the slug this step no
    // longer applies.
    if (name !== getSlug(exam.name)) return navigateReplace(getExamPath(kind, exam.id, exam.name) + search);
    // The first exercise in the list stands in when the results tab is opened without one: with
    // ids 41 and 40, the address ends in results/41. An exerciseId already in the address is left
    // alone, which also keeps this from repeating.
    const latest = exam.exercises?.[0];
    if (tab === 'results' && latest && !exerciseId)
      navigateReplace(getExamPath(kind, exam.id, exam.name, `results/${latest.id}`));
  }, [exam, kind, name, tab, exerciseId]);
}
