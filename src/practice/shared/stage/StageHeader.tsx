import type { ReactNode } from 'react';
import { goBack } from '../../../core/addresses/navigation.ts';
import { Button } from '../../../ui/buttons/Button.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import './stageHeader.css';

/** The way back, and what the player says about itself. */
export const StageHeader = ({ className, children }: { className?: string; children: ReactNode }) => (
  <header className={joinClasses('exercise-header', className)}>
    <div className="container exercise-header-inner">
      <Button
        type="icon-link"
        btnType="button"
        iconName="arrow-back"
        dataName="back-btn"
        tabIndex={0}
        onClick={goBack}
      />
      {children}
    </div>
  </header>
);
