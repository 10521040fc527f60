/*
 * Draws the bar above a list's words and fills it according to who is looking. A teacher outside
 * the native app gets the classroom menu, with the practice menu as a link beside it; others get
 * the practice menu as the main button. The view and the selection come from the parent with the
 * callbacks that change them, so the bar holds no state of its own.
 */
import { useSelector } from 'react-redux';
import { IS_NATIVE } from '../../../core/device/native.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { selectIsTeacher } from '../../../core/user/selectors.ts';
import { Button, type ButtonProps } from '../../../ui/buttons/Button.tsx';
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
  // Any selection hides the link to resume, since a paused run has nothing to do with the words
  // just selected.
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
      {paused && <ResumeButton paused={paused} type="link" className="hide-xs" />}
      {isInClassroom && <PractiseMenu {...practice} isLink />}
    </WordsBar>
  );
}

/**
 * The caller may choose only the look. Icon, address and text follow from the paused run.
 */
interface ResumeButtonProps extends Pick<ButtonProps, 'type' | 'color' | 'className'> {
  paused: PausedExercise;
}

/** Continues a paused practice run. */
export function ResumeButton({ paused, ...look }: ResumeButtonProps) {
  const { t } = useTranslation();
  const { id, exercise_type, word_queue } = paused;
  // The run's own percentage comes first, then that of its word queue, then 0. Because of `??` a
  // real 0 counts: with 0 on the run and 40 on the queue, the text gets `0%`.
  const values = {
    type: exercise_type.name,
    percentage: `${paused.progress_percentage ?? word_queue?.progress_percentage ?? 0}%`,
  };
  // The value brings its own percent sign, so a text that has one too yields `40%%`, which becomes
  // `40%`.
  return (
    <Button
      {...look}
      iconName={exercise_type.icon_name}
      link={`/exercise/${id}`}
      tabIndex={0}
      // In some languages the text has the sign already.
      title={t('list_details.resume_exercise_btn', values).replace('%%', '%')}
    />
  );
}
