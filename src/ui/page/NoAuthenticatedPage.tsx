import { type ComponentType, useState } from 'react';
import type { PageProps } from '../../core/routing.ts';

/** What a visitor sees of a public page. */
export function NoAuthenticatedPage({ component: Page, ...page }: PageProps & { component: ComponentType<PageProps> }) {
  const [, setIsOpenRegisterModal] = useState(false);
  return <Page {...page} isPublic setIsOpenRegisterModal={setIsOpenRegisterModal} />;
}
