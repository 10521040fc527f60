import { useDispatch } from 'react-redux';
import { goBack } from '../../../core/addresses/navigation.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { toggleSettingsModal } from '../../actions.ts';
import type { ExerciseHeaderProps } from '../parts.ts';
import { RestartAsMenu } from './RestartAsMenu.tsx';
import { RunScore } from './RunScore.tsx';
import './exerciseHeader.css';

export function ExerciseHeader({ questionQueue }: ExerciseHeaderProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  return (
    <header className="exercise-header">
      <div className="container exercise-header-inner">
        <Button
          type="icon-link"
          btnType="button"
          iconName="arrow-back"
          dataName="back-btn"
          tabIndex={0}
          onClick={goBack}
        />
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
      </div>
    </header>
  );
}
