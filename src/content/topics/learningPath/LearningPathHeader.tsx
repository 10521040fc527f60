/*
 * Draws the top of a learning path: title, description, time left and a progress bar. The wording
 * depends on `isPathFinished`, which asks the topics, while the bar and the minutes come from the
 * time fields of the path.
 */
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Label } from '../../../ui/kit/base/Label.tsx';
import { ProgressBar } from '../../../ui/kit/display/ProgressBar.tsx';
import { learningPathIcon } from '../../../ui/pictures/illustrations.ts';
import type { LearningPath } from '../../records.ts';
import { getPathProgress, isPathFinished } from './steps.ts';

/** What a path is for, and how much of it is left. */
export function LearningPathHeader({ path }: { path: LearningPath }) {
  const { t } = useTranslation();
  const { remaining_time_estimate_in_minutes: time } = path;
  const isFinished = isPathFinished(path);
  // Serves twice, as the visible heading and as the accessible name of the progress bar, so both
  // say the same. The minutes are needed only while the path is unfinished.
  const left = isFinished ? t('learning_path.time_estimate_finished') : t('learning_path.time_estimate', { time });
  return (
    <header className="learning-path-header">
      <img src={learningPathIcon} width="120" height="120" alt="" />
      <div>
        <h2>
          {t(isFinished ? 'learning_path.title_finished' : 'learning_path.title')}
          <Label title={t('general.beta')} color="blue" />
        </h2>
        <p>{t(isFinished ? 'learning_path.description_finished' : 'learning_path.description')}</p>
        <h3>{left}</h3>
        <ProgressBar value={getPathProgress(path)} lineSize="medium" aria-label={left} />
      </div>
    </header>
  );
}
