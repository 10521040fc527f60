/*
 * Shows the words of a result in the chosen order and lets them be marked for practising again.
 * The marking hook holds the arranged sections: the bar and the practise menu read the selected
 * words from it, and the sections report their marks back to it. A change of view arranges the
 * words anew and hands them to the hook. A public result has no bar and no song banner.
 */
import { EXERCISE_TYPE_CODES } from '../../../core/constants.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { ListSection } from '../../../lists/shared/ListSection.tsx';
import { countWords } from '../../../lists/shared/wordRows/markedWords.ts';
import { useMarkedWords } from '../../../lists/shared/wordRows/useMarkedWords.ts';
import { WordsBar } from '../../../lists/shared/wordRows/WordsBar.tsx';
import { StudySongBanner } from '../../../tutoring/shared/StudySongBanner.tsx';
import { SwitchedView } from '../../../ui/longLists/SwitchedView.tsx';
import type { ResultDetailsState } from '../reducer.ts';
import { arrangeResult, getResultViews, type ResultView } from '../resultViews.ts';
import { PractiseAgainMenu } from './PractiseAgainMenu.tsx';
import { ResultWordSection } from './ResultWordSection.tsx';

interface ResultWordsProps {
  result: ResultDetailsState;
  view: ResultView;
  onView: (view: ResultView) => void;
  isPublic?: boolean;
  setIsOpenRegisterModal?: (isOpen: boolean) => void;
}

/** The words of the practised lists. Those that are marked can be practised again. */
export function ResultWords({ result, view, onView, isPublic, setIsOpenRegisterModal }: ResultWordsProps) {
  const { t } = useTranslation();
  const words = useMarkedWords(() => arrangeResult(result, view));
  // One word with languages of its own is enough to drop the common language heading.
  const { locales, words_with_performance } = result;
  // Lists in several languages have no heading in common.
  const hasLanguages = !words_with_performance.some((word) => word.locales);
  // The parent learns of the new view and the hook gets the new sections in the same step. The
  // words are arranged by the chosen view, because the view in the props is still the old one
  // until the next draw.
  const showView = (chosen: ResultView) => {
    onView(chosen);
    words.show(arrangeResult(result, chosen));
  };
  const shared = {
    locales,
    isPublic,
    setIsOpenRegisterModal,
    onChange: words.markRow,
    handleSelectSection: words.markSection,
  };
  // A loading section stands in for as long as the result has no lists.
  return (
    <>
      {!isPublic && (
        <WordsBar
          className="list-actions"
          selectedCount={words.selectedWords.length}
          onClear={words.clear}
          view={view}
          views={getResultViews(t)}
          onView={showView}
        >
          <PractiseAgainMenu result={result} selectedWords={words.selectedWords} isWholeRun={view === 'this_result'} />
        </WordsBar>
      )}
      {result.can_generate_song && !isPublic && <StudySongBanner />}
      <div {...words.rangeProps}>
        <SwitchedView view={view}>
          {!result.lists && <ListSection loading locked={isPublic} />}
          {words.sections.map(({ id, title, group }, index) => {
            // Sections of 10, 20 and 5 words get 0, 10 and 30 words above them. Only the first
            // section can carry the language heading.
            const section = {
              ...shared,
              sectionId: id,
              title,
              words: group,
              wordsAbove: countWords(words.sections.slice(0, index)),
              showLanguageSection: hasLanguages && index === 0,
            };
            // Only the view by this run shows its answers, and not even then if the exercise was
            // done in mind. The other views use the ordinary list section: with the results of all
            // runs for "all_results", and with none for the original and alphabetical orders.
            return view === 'this_result' ? (
              <ResultWordSection
                key={id}
                {...section}
                section="count_per_word_in_result"
                orderedSections={result.orderedSections}
                showAnswerSection={result.exercise_type?.code !== EXERCISE_TYPE_CODES.IN_YOUR_MIND}
              />
            ) : (
              <ListSection
                key={id}
                {...section}
                section={view === 'all_results' ? 'all_results_performance' : undefined}
                locked={isPublic}
              />
            );
          })}
        </SwitchedView>
      </div>
    </>
  );
}
