/*
 * Shows the result of the exercise named in the address, with a dropdown for switching to another.
 * Choosing one does not change any state here: it navigates, and the new address comes back as a
 * new `exerciseId`, by which the store is read. Without an `exerciseId` there is either nothing to
 * show yet or an empty state.
 */
import { useDispatch, useSelector } from 'react-redux';
import { navigate } from '../../../core/addresses/navigation.ts';
import { TEST_TYPES } from '../../../core/constants.ts';
import { formatDay, formatTime } from '../../../core/dates/dates.ts';
import { getSlug } from '../../../core/text/titles.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { EmptyState } from '../../../ui/cards/EmptyState.tsx';
import { toggleShareModal } from '../../../ui/dialogs/share/actions.ts';
import { Dropdown } from '../../../ui/dropdowns/Dropdown.tsx';
import { ErrorDisplay } from '../../../ui/page/errors/ErrorDisplay.tsx';
import { noResultsIcon } from '../../../ui/pictures/illustrations.ts';
import type { FinishedExercise } from '../../records.ts';
import { selectResultTab } from '../../resultTab/selectors.ts';
import { TestResultsView } from '../testResults/TestResultsView.tsx';
import { QuestionsSummary } from './QuestionsSummary.tsx';
import './resultTab.css';

interface ResultTabProps {
  /** The page that it belongs to, as its address begins; "full" and "set" are exams. */
  type: 'topics' | 'quizzes' | 'full' | 'set';
  data: {
    /**
     * Undefined means that the topic, quiz or exam is not known yet, which holds back the message
     * that there are no results.
     */
    id?: number;
    title?: string;
    /**
     * Used for the address only when there is no `title`.
     */
    name?: string;
    /** The user's finished exercises. */
    exercises?: readonly FinishedExercise[];
  };
  /** The exercise that the address names. Its page loads the result. */
  exerciseId?: string;
}

/** The results of a topic, quiz or exam: one finished exercise, and the choice of another. */
export const ResultTab = (props: ResultTabProps) => (
  <ErrorDisplay errorType="content-blocking">
    <Results {...props} />
  </ErrorDisplay>
);

function Results({ type, data, exerciseId }: ResultTabProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // The selector is built for the id in the address, so summary and answers are read for that same
  // exercise. Each has its own loading flag, so one can show before the other.
  const { summaryData, summaryLoading, testResultsData, testResultsLoading } = useSelector(selectResultTab(exerciseId));
  const isExam = type === TEST_TYPES.EXAM || type === TEST_TYPES.SET;
  // The first part of the result's address: "full" becomes "exams/full", while "quizzes" stays as
  // it is.
  const section = isExam ? `exams/${type}` : type;
  // The dropdown shows `finished_at` as its option text, so the time is replaced by a readable day
  // and time here. An empty one stays empty instead of being formatted.
  const exercises = (data.exercises ?? []).map(({ id, finished_at }) => ({
    id,
    finished_at: finished_at && `${formatDay(finished_at, 'year')} · ${formatTime(finished_at)}`,
  }));
  // Encodes the address as a whole, which keeps its slashes and escapes such characters as spaces
  // or accented letters in the slug.
  const open = ({ id }: FinishedExercise) =>
    navigate(encodeURI(`/${section}/${data.id}/${getSlug(data.title ?? data.name)}/results/${id}`));
  // Offered for topics and quizzes only; the button is left out for exams.
  const share = (id: string) =>
    dispatch(toggleShareModal({ open: true, type: 'results', sharedObject: { id, subType: 'exercises' } }));

  // With results, the page is just about to put the latest one into its address. Without an id it still loads.
  if (!exerciseId)
    return exercises.length || data.id === undefined ? null : (
      <EmptyState image={noResultsIcon} title={t('general.no_results')} />
    );
  // From here on `exerciseId` is set. The address holds it as text, so the dropdown compares it
  // with `String(id)`; if the list lacks that exercise, no option is preselected, but the result
  // below still shows.
  return (
    <div className="result-tab">
      <div className="btn-group space-between select-exercise">
        {exercises.length > 0 && (
          <Dropdown
            type="simple"
            selected
            fitContent={false}
            menuHeight="400px"
            drawerTitle={t('group_details.drawer_title')}
            optionValueKey="id"
            optionTitleKey="finished_at"
            options={exercises}
            value={exercises.find(({ id }) => String(id) === exerciseId)}
            onChange={open}
          />
        )}
        {!isExam && (
          <Button
            type="link"
            btnType="button"
            color="purple"
            iconName="share"
            title={t('general.share')}
            tabIndex={0}
            onClick={() => share(exerciseId)}
          />
        )}
      </div>
      <QuestionsSummary loading={summaryLoading} summaryData={summaryData} />
      <TestResultsView loading={testResultsLoading} testResultsData={testResultsData} resultId={exerciseId} />
    </div>
  );
}
