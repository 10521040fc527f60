import { useEffect, useLayoutEffect, useMemo } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { history } from '../../core/addresses/history.ts';
import { navigateReplace } from '../../core/addresses/navigation.ts';
import type { PageProps } from '../../core/addresses/routing.ts';
import { getSlug } from '../../core/text/titles.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { withTutorChatModal } from '../../tutoring/shared/withTutorChatModal.tsx';
import { ErrorDisplay } from '../../ui/page/errors/ErrorDisplay.tsx';
import { PageMain } from '../../ui/page/PageMain.tsx';
import type { Subject } from '../records.ts';
import { getSubjectPath } from '../shared/paths.ts';
import { cleanSubjectDetailsState, getSubjectDetails, setLoadingLists } from './actions.ts';
import { selectSubjectDetails } from './reducer.ts';
import { SubjectActions } from './SubjectActions.tsx';
import { SubjectHeader } from './SubjectHeader.tsx';
import { SubjectTab } from './SubjectTab.tsx';
import { getSubjectDetailsTabs, guessTab } from './tabs.ts';
import './subjectDetails.css';

export default withTutorChatModal(SubjectDetails);

/** A school subject: what the user does in it, its topics and its exams. Visitors see the last two. */
function SubjectDetails({ parameters, isPublic = false }: PageProps) {
  const { subjectId = '', subjectName, tab = '' } = parameters;
  const { t } = useTranslation();
  const subject = useLoadedSubject(subjectId);
  const tabs = useMemo(() => (subject ? getSubjectDetailsTabs(subject, isPublic, t) : []), [subject, isPublic, t]);
  // An address with a tab that the subject lacks shows the first one.
  const active = tabs.find(({ value }) => value === tab) ?? tabs[0];
  const shown = subject ? active?.value : guessTab(tab, isPublic);
  useCompleteAddress(subject, { subjectName, tab }, tab || (active?.value ?? ''));

  const dispatch = useDispatch();
  // Before the first drawing: a tab does not begin with what it held before.
  // biome-ignore lint/correctness/useExhaustiveDependencies: for every tab
  useLayoutEffect(() => {
    if (!isPublic) dispatch(setLoadingLists());
  }, [dispatch, tab, isPublic]);
  return (
    <PageMain className="subject-details" isPublic={isPublic}>
      <SubjectHeader
        name={subject?.name}
        logo={subject?.icon_url}
        loading={!subject}
        // The address of the open tab holds its filters.
        subMenu={tabs.map((item) => (item === active ? { ...item, link: '' } : item))}
        activeTabIndex={active?.index}
        actions={subject && <SubjectActions subject={subject} />}
        isPublic={isPublic}
      />
      {shown !== undefined && (
        <ErrorDisplay key={`${subjectId}/${shown}`} errorType="content-blocking">
          <SubjectTab name={shown} subjectId={Number(subjectId)} subject={subject} />
        </ErrorDisplay>
      )}
    </PageMain>
  );
}

function useLoadedSubject(subjectId: string) {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(getSubjectDetails({ subjectId }));
    return () => void dispatch(cleanSubjectDetailsState());
  }, [dispatch, subjectId]);
  const { subjectDetails } = useSelector(selectSubjectDetails);
  // The former subject stands until the page has said that it has gone.
  return subjectDetails?.id === Number(subjectId) ? subjectDetails : undefined;
}

/** Puts the subject's name into the address, and for visitors the first tab. */
function useCompleteAddress(
  subject: Subject | undefined,
  { subjectName, tab }: { subjectName?: string; tab: string },
  wantedTab: string,
) {
  useEffect(() => {
    if (subject && (subjectName !== getSlug(subject.name) || tab !== wantedTab))
      navigateReplace(getSubjectPath(subject.id, subject.name, wantedTab) + history.location.search);
  }, [subject, subjectName, tab, wantedTab]);
}
