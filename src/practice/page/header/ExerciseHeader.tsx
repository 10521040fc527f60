/*
 * Lays out the top of the practice page: the mode menu, the score and the settings button. The
 * score waits for an engine, while the button is there from the start and just sets the modal's
 * state in the store.
 */
import { useDispatch } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { toggleSettingsModal } from '../../actions.ts';
import { StageHeader } from '../../shared/stage/StageHeader.tsx';
import type { ExerciseHeaderProps } from '../parts.ts';
import { RestartAsMenu } from './RestartAsMenu.tsx';
import { RunScore } from './RunScore.tsx';

/**
 * `ExerciseDetails` wraps this in `memo`, so it is spared a redraw only as long as the engine
 * stays the same object.
 */
export function ExerciseHeader({ questionQueue }: ExerciseHeaderProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  return (
    <StageHeader>
      <RestartAsMenu />
      {questionQueue && <RunScore questionQueue={questionQueue} />}
      <Button
        type="link"
        btnType="button"
        className="settings-btn"
        iconName="tune"
        title={<span className="hide-xs">{t('general.settings')}</span>}
        aria-label={t('general.settings')}
        dataName="settings"
        tabIndex={0}
        onClick={() => dispatch(toggleSettingsModal({ open: true }))}
      />
    </StageHeader>
  );
}
