import type { ReactNode } from 'react';
import { Spinner } from '../../ui/kit/base/Spinner.tsx';
import { LoginizationWrapper } from '../frame/LoginizationWrapper.tsx';
import './stepPage.css';

interface StepPageProps {
  image: string;
  /** Whether the user still has to do this step; undefined until that is known. */
  isOwed: boolean | undefined;
  /** Narrow screens show the picture above the content. */
  displayContentImage?: boolean;
  /** Shown above the spinner if it takes long to find out. */
  waitingTitle?: string;
  children: ReactNode;
}

/**
 * A question that a new user still has to answer. Users who don't have to are redirected, and see nothing meanwhile.
 */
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
