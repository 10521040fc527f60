import { useSelector } from 'react-redux';
import { IS_NATIVE } from '../../../core/device/native.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { selectIsTeacher } from '../../../core/user/selectors.ts';
import { Button } from '../../../ui/buttons/Button.tsx';
import type { PausedExercise } from '../../records.ts';
import { WordsBar } from '../../shared/wordRows/WordsBar.tsx';
import { ClassroomMenu } from './BattleMenus.tsx';
import { PractiseMenu, type PractiseMenuProps } from './PractiseMenu.tsx';
import { getWordViews, type WordView } from './wordViews.ts';

interface ActionBarProps extends PractiseMenuProps {
  view: WordView;
  onView: (view: WordView) => void;
  onClear: () => void;
}

/** The bar above the words: ways to practise, the selection, and the order. It stays in sight while they scroll. */
export function ActionBar({ view, onView, onClear, ...practice }: ActionBarProps) {
  const { list, selectedWords } = practice;
  const { t } = useTranslation();
  const isInClassroom = useSelector(selectIsTeacher) && !IS_NATIVE;
  const paused = !selectedWords.length && list.paused_exercise;
  return (
    <WordsBar
      className={isInClassroom ? 'in-classroom' : undefined}
      selectedCount={selectedWords.length}
      onClear={onClear}
      view={view}
      views={getWordViews(list.times_practiced ?? 0, t)}
      onView={onView}
    >
      {isInClassroom ? <ClassroomMenu {...practice} /> : <PractiseMenu {...practice} />}
      {paused && <ResumeButton {...paused} />}
      {isInClassroom && <PractiseMenu {...practice} isLink />}
    </WordsBar>
  );
}

function ResumeButton({ id, exercise_type, word_queue }: PausedExercise) {
  const { t } = useTranslation();
  const values = { type: exercise_type.name, percentage: word_queue?.progress_percentage ?? 0 };
  return (
    <Button
      type="link"
      className="hide-xs"
      iconName={exercise_type.icon_name}
      link={`/exercise/${id}`}
      tabIndex={0}
      title={t('list_details.resume_exercise_btn', values)}
    />
  );
}
