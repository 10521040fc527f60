/*
 * Chooses what stands under the optional menu of a finished exercise: placeholders while it loads,
 * the results by paragraph, or the list of all questions. The choice compares `tab` with the
 * values of the first two menu items, so the order of those items carries meaning. Both views open
 * the same explanation panel, which is drawn once, after them.
 */
import { Submenu } from '../../../ui/buttons/Submenu.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import type { MenuItem } from '../../../ui/kit/overlays/tabs/SubmenuBase.tsx';
import type { AnsweredQuestion } from '../../resultTab/records.ts';
import { AnswerCards } from './AnswerCards.tsx';
import { AnswerCardsSkeleton } from './AnswerCardsSkeleton.tsx';
import { ParagraphResults } from './ParagraphResults.tsx';
import { useQuestionPanel } from './useQuestionPanel.tsx';
import './testResults.css';

interface TestResultsViewProps {
  /**
   * Serves the list of all questions only; the view by paragraph fetches its own data.
   */
  testResultsData?: readonly AnsweredQuestion[];
  loading?: boolean;
  /** Of a chapter's test: first the results by paragraph, then all questions. */
  menuItems?: readonly (MenuItem & { value: string })[];
  /**
   * Goes to the menu alone. The content follows `tab`, so the caller must keep the two in step.
   */
  activeTabIndex?: number;
  /** The value of the tab that the address names. */
  tab?: string;
  /** The exercise. */
  resultId?: number | string;
  isPublic?: boolean;
}

/** The answered questions of a finished exercise. */
export function TestResultsView(props: TestResultsViewProps) {
  const { testResultsData = [], loading, menuItems, activeTabIndex, tab, resultId = '', isPublic } = props;
  const { panel, openPanel } = useQuestionPanel({ exerciseId: resultId, source: 'topic_result' });
  // Without a menu both are undefined and the list of all questions shows, whatever `tab` is. With
  // two items, a `tab` that equals neither value leaves just the menu and the panel.
  const [byParagraph, allQuestions] = menuItems ?? [];
  return (
    <section className={joinClasses('test-results-wrap', menuItems && 'with-menu')}>
      {menuItems && <Submenu menuItems={menuItems} focusItemIndex={activeTabIndex} />}
      {loading ? (
        <AnswerCardsSkeleton />
      ) : byParagraph && tab === byParagraph.value ? (
        <ParagraphResults exerciseId={resultId} handleQuestionPanel={openPanel} isPublic={isPublic} />
      ) : (
        (!menuItems || tab === allQuestions?.value) && (
          <AnswerCards questions={testResultsData} handleQuestionPanel={openPanel} isQuizResult isPublic={isPublic} />
        )
      )}
      {panel}
    </section>
  );
}
