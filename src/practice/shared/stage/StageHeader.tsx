import type { ReactNode } from 'react';
import { goBack } from '../../../core/addresses/navigation.ts';
import { Button } from '../../../ui/buttons/Button.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { standsAtTop } from '../../../ui/page/edges/edges.ts';
import './stageHeader.css';

interface StageHeaderProps {
  className?: string;
  /** The bare path that the arrow leads to, in place of the page before. */
  backLink?: string;
  children: ReactNode;
}

/** The way back, and what the player says about itself. */
export const StageHeader = ({ className, backLink, children }: StageHeaderProps) => (
  <header ref={standsAtTop} className={joinClasses('exercise-header', className)}>
    <div className="container exercise-header-inner">
      <Button
        type="icon-link"
        btnType="button"
        iconName="arrow-back"
        dataName="back-btn"
        tabIndex={0}
        link={backLink}
        onClick={backLink ? undefined : goBack}
      />
      {children}
    </div>
  </header>
);
