import { type ComponentType, useState } from 'react';
import type { PageProps } from '../../../core/addresses/routing.ts';
import { lazyExtra } from '../../../core/lazy.tsx';
import './publicPage.css';

const SignUpPrompt = lazyExtra(
  () => import('./SignUpPrompt.tsx'),
  ({ isLogInOpen }) => isLogInOpen,
);

/** What a visitor sees of a public page: the page itself, and the buttons for signing in and up. */
export function NoAuthenticatedPage({ component: Page, ...page }: PageProps & { component: ComponentType<PageProps> }) {
  const [isLogInOpen, setIsLogInOpen] = useState(false);
  return (
    <>
      <Page {...page} isPublic setIsOpenRegisterModal={setIsLogInOpen} />
      <SignUpPrompt isLogInOpen={isLogInOpen} onClose={() => setIsLogInOpen(false)} />
    </>
  );
}
