/*
 * Draws the frame of the community pages: the heading, the button for asking, the submenu and the
 * one tab that the route pattern names. The tabs share the community slice, so the cleanup of a
 * layout effect empties it whenever `pattern` changes or the page goes away. The tabs for the
 * user's own questions and answers connect their part of the slice to a shared list component,
 * whose requests they dispatch.
 */
import { useLayoutEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { PageProps } from '../../../core/addresses/routing.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Submenu } from '../../../ui/buttons/Submenu.tsx';
import { ErrorDisplay } from '../../../ui/page/errors/ErrorDisplay.tsx';
import { LanguageSelector } from '../../../ui/page/languages/LanguageSelector.tsx';
import { PageMain } from '../../../ui/page/PageMain.tsx';
import { setQuestionModal } from '../../actions.ts';
import { Answers } from '../../shared/answers/Answers.tsx';
import { Questions } from '../../shared/questions/Questions.tsx';
import { cleanQAState, getMyAnswers, getMyQuestions } from '../actions.ts';
import { selectCommunity } from '../reducer.ts';
import { QaHowItWorksTab } from './QaHowItWorksTab.tsx';
import { QaOverviewTab } from './QaOverviewTab.tsx';
import { getQaTabs } from './tabs.ts';
import './qaPage.css';

/** All questions, the user's own questions and answers, and how the community works. */
export function QaPage({ pattern, isPublic, setIsOpenRegisterModal }: PageProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // All tabs load into one slice. It is empty before the next tab is there.
  // biome-ignore lint/correctness/useExhaustiveDependencies: for every tab
  useLayoutEffect(() => () => void dispatch(cleanQAState()), [dispatch, pattern]);

  // Built while rendering, because both the titles and the localized links depend on the language.
  const tabs = getQaTabs(t);
  // The pattern '/questions/my-answers' ends with 'my-answers' and so selects that tab. No value
  // is the ending of another, so at most one fits; keep this so when adding a tab. If none fits,
  // `active` is undefined, no tab is drawn and no menu item gets the focus index.
  const active = tabs.find(({ value }) => pattern.endsWith(value));
  // A visitor is asked to register, if the parent has passed the setter. For a user, `open: true`
  // without further data makes the reducer drop the former question and preselected topic, so the
  // dialog starts with a new question.
  const ask = () => (isPublic ? setIsOpenRegisterModal?.(true) : dispatch(setQuestionModal({ open: true })));
  // Used by two buttons that are shown at different screen widths. The small one has no visible
  // title, so it carries this text as its `aria-label`.
  const askTitle = t('q_a.overview.ask_btn');
  // `ErrorDisplay` has the pattern as its key, so it mounts anew for each tab and keeps no state
  // from the former one.
  return (
    <PageMain className="qa-page" isPublic={isPublic}>
      <header>
        <h1>{t('q_a.overview.title')}</h1>
        <Button
          className="hide-xs"
          color="green"
          btnType="button"
          iconName="add"
          tabIndex={0}
          title={askTitle}
          onClick={ask}
        />
        <Button
          className="hide-s hide-m hide-l"
          color="green"
          btnType="button"
          iconName="add"
          tabIndex={0}
          aria-label={askTitle}
          onClick={ask}
        />
      </header>
      <Submenu className="header-submenu" menuItems={tabs} focusItemIndex={active?.index} />
      <ErrorDisplay key={pattern} errorType="content-blocking">
        {active?.value === 'overview' && <QaOverviewTab isPublic={isPublic} ask={ask} />}
        {active?.value === 'my-questions' && <MyQuestionsTab isPublic={isPublic} />}
        {active?.value === 'my-answers' && <MyAnswersTab isPublic={isPublic} />}
        {active?.value === 'how-it-works' && <QaHowItWorksTab />}
      </ErrorDisplay>
      {isPublic && <LanguageSelector className="public" showDisclaimer />}
    </PageMain>
  );
}

/**
 * Mounted only while its tab is active, so it selects from the slice and passes on requests only
 * then.
 */
function MyQuestionsTab({ isPublic }: { isPublic?: boolean }) {
  const dispatch = useDispatch();
  // `loadingMore` is the same flag that the other lists read. They can share it because only one
  // tab is mounted at a time.
  const { myQuestionsData, loadingMyQuestions, loadingMore } = useSelector(selectCommunity);
  return (
    <Questions
      data={myQuestionsData}
      loading={loadingMyQuestions}
      loadingMore={loadingMore}
      getQuestions={(query) => dispatch(getMyQuestions(query))}
      isPublic={isPublic}
    />
  );
}

/**
 * Works like `MyQuestionsTab`, with data and a first loading flag of its own but the shared
 * `loadingMore`.
 */
function MyAnswersTab({ isPublic }: { isPublic?: boolean }) {
  const dispatch = useDispatch();
  const { myAnswersData, loadingMyAnswers, loadingMore } = useSelector(selectCommunity);
  return (
    <Answers
      data={myAnswersData}
      loading={loadingMyAnswers}
      loadingMore={loadingMore}
      getAnswers={(query) => dispatch(getMyAnswers(query))}
      isPublic={isPublic}
    />
  );
}
