import type { ReactNode } from 'react';
import { Spinner } from '../../ui/kit/base/Spinner.tsx';
import { LoginizationWrapper } from '../frame/LoginizationWrapper.tsx';
import './stepPage.css';

interface StepPageProps {
  image: string;
  /** Whether the user owes the step; undefined while nobody knows. */
  isOwed: boolean | undefined;
  /** Narrow screens show the picture above the content. */
  displayContentImage?: boolean;
  /** Stands above the spinner when it takes long to find out. */
  waitingTitle?: string;
  children: ReactNode;
}

/** A question that a new account still has to answer. Whoever owes it not is on the way elsewhere, and sees nothing. */
export function StepPage({ image, isOwed, displayContentImage = true, waitingTitle, children }: StepPageProps) {
  if (isOwed)
    return (
      <LoginizationWrapper image={image} displayContentImage={displayContentImage}>
        {children}
      </LoginizationWrapper>
    );
  return (
    isOwed === undefined && (
      <main className="step-waiting">
        {waitingTitle && <h1>{waitingTitle}</h1>}
        <Spinner classname="medium" />
      </main>
    )
  );
}
