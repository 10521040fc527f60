/*
 * Loads the quiz named in the address and lays out its page: head, header with tabs and actions,
 * then either the results or the panel for playing. Two views of the same data run through it.
 * `quiz` is whatever the store holds for this id and fills the header at once, while `loaded` is
 * absent during a request and feeds the parts that depend on fresh data: actions, panel and
 * address. Once loaded, an outdated or incomplete address is replaced.
 */
import { useEffect, useLayoutEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { ResultTab } from '../../content/shared/resultTab/ResultTab.tsx';
import { useResult } from '../../content/shared/resultTab/useResult.ts';
import { navigateReplace } from '../../core/addresses/navigation.ts';
import type { PageProps } from '../../core/addresses/routing.ts';
import { BRAND_NAME } from '../../core/settings.ts';
import type { Translate } from '../../core/translation/keys.ts';
import { localizePath } from '../../core/translation/languages.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { ListHeader } from '../../lists/shared/ListHeader.tsx';
import { withTutorChatModal } from '../../tutoring/shared/withTutorChatModal.tsx';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { LanguageSelector } from '../../ui/page/languages/LanguageSelector.tsx';
import { PageMain } from '../../ui/page/PageMain.tsx';
import type { UserQuiz } from '../records.ts';
import { getQuizDetails } from './actions.ts';
import { QuizActions } from './QuizActions.tsx';
import { QuizDetailsPanel } from './QuizDetailsPanel.tsx';
import { getQuizPath, RESULTS_TAB, settleQuizAddress } from './quizAddress.ts';
import { isLocked } from './quizState.ts';
import { selectQuizDetails } from './reducer.ts';
import './quizDetails.css';

/**
 * This can stand above the component because function declarations are hoisted; a `const` would
 * throw here when the module loads.
 */
export default withTutorChatModal(QuizDetails);

/** The page of a quiz: to play it, to manage it, and to see the results. Visitors see it too. */
function QuizDetails({ parameters, isPublic, setIsOpenRegisterModal }: PageProps) {
  const { quizId = '', quizName, tab, exerciseId } = parameters;
  const { t } = useTranslation();
  const quiz = useHeldQuiz(quizId);
  // What was held before may lack the last title, run or change.
  const loaded = useSelector(selectQuizDetails).loading ? undefined : quiz;
  useResult(exerciseId);
  // Either the address to go to or undefined when the present one will do. For quiz 3, titled "The
  // Romans?", a `quizName` of "old" gives "/quizzes/3/the-romans".
  const settled = loaded && settleQuizAddress({ quizName, tab, exerciseId }, loaded);
  // The effect depends on a string, which compares by value, so renders that give the same address
  // do not navigate again. Replacing keeps the outdated address out of the history.
  useEffect(() => {
    if (settled) navigateReplace(settled);
  }, [settled]);

  // Passed on together to the header, the actions and the panel, which use them to ask visitors to
  // sign up.
  const view = { isPublic, setIsOpenRegisterModal };
  const isOnResults = tab === RESULTS_TAB;
  return (
    <PageMain className="quiz-details" isPublic={isPublic}>
      {quiz && <QuizHead quiz={quiz} isOnResults={isOnResults} />}
      <ListHeader
        title={quiz?.title}
        description={quiz?.description}
        questionsCount={quiz?.questions_count}
        creator={quiz?.creator}
        subject={quiz?.subject}
        breadcrumbs={quiz?.breadcrumbs}
        loading={!quiz}
        actions={loaded && !isLocked(loaded) && <QuizActions quiz={loaded} {...view} />}
        subMenu={quiz && (isOnResults || Boolean(quiz.exercises?.length)) && getQuizDetailsTabs(quiz, t)}
        activeTabIndex={isOnResults ? 1 : 0}
        {...view}
      />
      {isOnResults ? (
        <ResultTab type="quizzes" data={quiz ?? {}} exerciseId={exerciseId} />
      ) : (
        <QuizDetailsPanel quiz={loaded} {...view} />
      )}
      {isPublic && <LanguageSelector className="public" showDisclaimer />}
    </PageMain>
  );
}

/**
 * Requests the quiz whenever the id changes and returns the held one if it belongs to that id.
 */
function useHeldQuiz(quizId: string) {
  const dispatch = useDispatch();
  // Before the browser paints, since another state of the quiz may be held.
  useLayoutEffect(() => void dispatch(getQuizDetails({ id: quizId })), [dispatch, quizId]);
  // The id from the address is text and the quiz's id is a number, hence the conversion: a held id
  // of 3 matches "3". With nothing held or another quiz held, the result is undefined and the page
  // shows as loading.
  const { quizData } = useSelector(selectQuizDetails);
  // The quiz that was opened before stands until this one has loaded.
  return String(quizData?.id) === quizId ? (quizData ?? undefined) : undefined;
}

/**
 * The results tab has its own title and adds a description; the quiz tab passes none. `no_index`
 * of the quiz is handed on for both.
 */
const QuizHead = ({ quiz, isOnResults }: { quiz: UserQuiz; isOnResults: boolean }) => {
  const names = { quizTitle: quiz.title, brandName: BRAND_NAME };
  return (
    <HelmetWrapper
      title={isOnResults ? 'titles.quiz_results' : 'titles.quiz_details'}
      titleProps={names}
      description={isOnResults ? 'meta_descriptions.quiz_details' : undefined}
      descProps={names}
      noIndex={quiz.no_index}
    />
  );
};

/**
 * The `index` values must agree with `activeTabIndex` in the page, which is 1 for the results and
 * 0 otherwise.
 */
const getQuizDetailsTabs = (quiz: UserQuiz, t: Translate) => [
  { title: t('quiz_details.tabs.quiz'), value: '', link: localizePath(getQuizPath(quiz)), index: 0 },
  {
    title: t('quiz_details.tabs.results'),
    value: RESULTS_TAB,
    link: localizePath(getQuizPath(quiz, RESULTS_TAB)),
    index: 1,
  },
];
